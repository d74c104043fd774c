// The expedition's buffs: one on offer, and all that the player holds.
#pragma once

#include "engine/ui/Widget.h"

namespace vextor {

struct AnabasisInstanceBuffStaus;
struct SecretareaItemTableData;
class SmartResWindow;

class BuffCardConmponent : public Widget {
 public:
  static constexpr std::string_view item = "ui://ExpeditionWindow/BuffCardConmponent";

  /// A tap takes the buff and calls `taken`, without waiting for the reply.
  void Init(const AnabasisInstanceBuffStaus& offer, int islanId, Action taken) const;

  /// An item of the secret area; the tap is left to the window.
  void Init(const SecretareaItemTableData& offer) const;
};

/// Floats over a window until the next tap, wherever that is.
class BuffListComponent : public Widget {
 public:
  static constexpr std::string_view item = "ui://ExpeditionWindow/BuffListComponent";

  /// The newest, which is the last, comes first.
  void Init(const std::vector<int>& buffIds);

  /// Covers `host` with what takes that tap.
  void CreateTriggerBtn(const Node& host);
  void Close();

  Action closed;

 private:
  Node triggerBtn_;
};

/// The buffs that the player holds, over a window at its child "tipPos". The back key closes them too, and so does the
/// window when it hides.
class BuffPanel {
 public:
  explicit BuffPanel(SmartResWindow& window) : window_(window) {}

  void AnabasisShowBuff();
  void Close();

 private:
  SmartResWindow& window_;
  Node list_;
};

}  // namespace vextor
