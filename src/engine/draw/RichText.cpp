#include "engine/draw/RichText.h"

#include "engine/Text.h"
#include "engine/Utf8.h"

namespace vextor {
namespace {

/// Tags also come from what other players type.
constexpr int largestSize = 200;

/// Finds the next end tag, and looks through the same text only once, however many tags ask for their end.
class EndTag {
 public:
  explicit EndTag(std::string_view tag) : tag_(tag) {}

  /// How much of `rest`, which ends where the text does, stands before it: all, if there is none.
  size_t In(std::string_view rest) {
    if (left_ > rest.size()) left_ = rest.size() - std::min(rest.find(tag_), rest.size());
    return rest.size() - left_;
  }

 private:
  std::string_view tag_;
  size_t left_ = std::string_view::npos;  // of the text, from the tag that was found last
};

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
    if (!runs_.empty() && runs_.back().letters.empty() && !runs_.back().picture) runs_.pop_back();
    runs_.push_back({.color = colors_.empty() ? style_.color : colors_.back(),
                     .size = sizes_.empty() ? style_.size : sizes_.back(),
                     .bold = style_.bold || bold_ > 0,
                     .underline = style_.underline || underline_ > 0,
                     .link = link_});
  }

  bool TakeTag() {
    const size_t close = text_.find_first_of("[]", 1);
    if (close == text_.npos || text_[close] == '[') return false;
    const std::string_view tag = text_.substr(1, close - 1);
    std::string_view rest = text_.substr(close + 1);
    if (tag == "img") {
      const size_t end = pictureEnd_.In(rest);
      if (end == rest.size()) return false;
      BeginRun();
      runs_.back().picture = rest.substr(0, end);
      rest.remove_prefix(end + std::string_view("[/img]").size());
    } else if (tag == "url") {
      link_ = rest.substr(0, linkEnd_.In(rest));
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
  std::optional<std::string_view> link_;
  EndTag linkEnd_{"[/url]"}, pictureEnd_{"[/img]"};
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
