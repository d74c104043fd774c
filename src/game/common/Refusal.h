// Why the player may not do something. A rule answers with it, and whoever has asked the rule tells the player:
//
//   Refusal WhyLocked(WindowPage page);
//   if (Refused(WhyLocked(page))) return;
#pragma once

#include <concepts>

#include "framework/tables/LocalizedDataTool.h"

namespace vextor {

/// Like an error, it is true when there is something to object.
class Refusal {
 public:
  Refusal() = default;

  /// The key of the text that says why, and what that is filled with; or a ready text. An empty one is no objection.
  template <std::convertible_to<std::string_view> Key, class... Words>
  Refusal(const Key& key, const Words&... words) : refused_(!std::string_view(key).empty()), text_(key) {
    if constexpr (sizeof...(words) > 0) text_ = LocalizedDataTool::GetStringWithFormat(text_, words...);
  }

  /// An objection in any case, and a silent one where a table's row names no text for it.
  static Refusal Because(std::string_view key) {
    Refusal refusal(key);
    refusal.refused_ = true;
    return refusal;
  }
  static Refusal Silently() { return Because(""); }

  explicit operator bool() const { return refused_; }
  /// Empty for a silent one.
  std::string Text() const { return text_.empty() ? "" : LocalizedDataTool::GetString(text_); }

  std::string ToScript() const { return text_; }
  void FromScript(const std::string& text) { *this = text; }

  bool operator==(const Refusal&) const = default;

 private:
  bool refused_ = false;
  std::string text_;  // or its key
};

/// Tells the player, and whether there was anything to object.
bool Refused(const Refusal& refusal);
/// The same for scripts, which say whether the player is told.
bool Refused(const Refusal& refusal, bool show);

}  // namespace vextor
