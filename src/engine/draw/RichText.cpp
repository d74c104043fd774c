#include "engine/draw/RichText.h"

#include "engine/Text.h"
#include "engine/Utf8.h"

namespace vextor {
namespace {

/// Tags also come from what other players type.
constexpr int largestSize = 200;

class RunReader {
 public:
  RunReader(std::string_view text, const TextStyle& style) : text_(text), style_(style) {}

  std::vector<TextRun> Read() && {
    BeginRun();
    while (!text_.empty()) {
      if (style_.tags && text_.starts_with("\\[")) {
        text_.remove_prefix(1);
      } else if (style_.tags && text_.starts_with('[') && TakeTag()) {
        BeginRun();
        continue;
      }
      if (const char32_t letter = TakeCodePoint(text_); letter != '\r') runs_.back().letters += letter;
    }
    return std::move(runs_);
  }

 private:
  void BeginRun() {
    runs_.push_back({.color = colors_.empty() ? style_.color : colors_.back(),
                     .size = sizes_.empty() ? style_.size : sizes_.back(),
                     .bold = style_.bold || bold_ > 0,
                     .underline = style_.underline || underline_ > 0,
                     .link = link_});
  }

  bool TakeTag() {
    const size_t close = text_.find(']');
    if (close == text_.npos) return false;
    const std::string_view tag = text_.substr(1, close - 1);
    std::string_view rest = text_.substr(close + 1);
    if (tag == "img") {
      constexpr std::string_view endTag = "[/img]";
      const size_t end = rest.find(endTag);
      if (end == rest.npos) return false;
      BeginRun();
      runs_.back().picture = rest.substr(0, end);
      rest.remove_prefix(end + endTag.size());
    } else if (tag == "url") {
      link_ = rest.substr(0, rest.find("[/url]"));
    } else if (!(tag.starts_with('/') ? Close(tag.substr(1)) : Open(tag))) {
      return false;
    }
    text_ = rest;
    return true;
  }

  bool Open(std::string_view tag) {
    const std::string_view value = tag.substr(tag.find('=') + 1);
    const int size = ParseNumber<int>(value).value_or(0);
    if (tag == "b" || tag == "u") {
      ++(tag == "b" ? bold_ : underline_);
    } else if (tag.starts_with("url=")) {
      link_ = value;
    } else if (tag.starts_with("color=") && ParseColor(value)) {
      colors_.push_back(*ParseColor(value));
    } else if (tag.starts_with("size=") && size > 0) {
      sizes_.push_back(std::min(size, largestSize));
    } else {
      return false;
    }
    return true;
  }

  bool Close(std::string_view name) {
    if (name == "b" || name == "u") {
      int& depth = name == "b" ? bold_ : underline_;
      depth = std::max(depth - 1, 0);
    } else if (name == "url") {
      link_.reset();
    } else if (name == "color") {
      if (!colors_.empty()) colors_.pop_back();
    } else if (name == "size") {
      if (!sizes_.empty()) sizes_.pop_back();
    } else {
      return false;
    }
    return true;
  }

  std::string_view text_;  // what is still to be read
  const TextStyle& style_;
  std::vector<TextRun> runs_;
  std::vector<Color> colors_;
  std::vector<float> sizes_;
  int bold_ = 0, underline_ = 0;
  std::optional<std::string> link_;
};

}  // namespace

std::vector<TextRun> ReadRuns(std::string_view text, const TextStyle& style) { return RunReader(text, style).Read(); }

std::string EscapeTags(std::string_view text) {
  std::string escaped = ReplaceAll(text, "[", "\\[");
  // A carriage return is never shown, and keeps a final backslash from cancelling the tag after it.
  if (escaped.ends_with('\\')) escaped += '\r';
  return escaped;
}

}  // namespace vextor
