// Reads the tags of a text.
#pragma once

#include "engine/draw/TextLayout.h"

namespace vextor {

/// Letters that look alike, or one inline picture. Its addresses are parts of the text that was read.
struct TextRun {
  std::u32string letters;
  std::optional<std::string_view> picture;
  Color color;
  float size = 0;
  bool bold = false, underline = false;
  std::optional<std::string_view> link;
};

/// TextStyle::tags tells which tags there are. One that is never closed lasts to the end of the text.
std::vector<TextRun> ReadRuns(std::string_view text, const TextStyle& style);

/// For what other players wrote: it then shows letter for letter, also between tags. Apply it only when showing.
std::string EscapeTags(std::string_view text);

}  // namespace vextor
