// Emoji travel in two ways: as letters of a private range, each a picture of the package "ChatEmoji" that is named by
// the letter's number, and as fourteen tags such as "[:cool]".
#pragma once

#include <set>
#include <string>
#include <vector>

#include "engine/Single.h"

namespace vextor {

struct EmojiTableData;

/// The first letter of a group.
char32_t EmojiBase(int group);
std::string EmojiAddress(char32_t letter);

/// The pages of the picker now, in the order of their tabs; none if there is only the default one.
std::vector<const EmojiTableData*> OfferedEmojiPages(int channelId);
/// Null if the table has none.
const EmojiTableData* DefaultEmojiPage();
/// Up to where the group's next page begins.
std::u32string EmojisOf(const EmojiTableData& page);

class EmojiParser : public Single<EmojiParser> {
 public:
  /// Learns the letters of all groups, offered or not.
  EmojiParser();

  /// Turns the emoji of a text into pictures. It may have been escaped, and its other tags stay as they are.
  std::string Parse(std::string_view text) const;

 private:
  std::set<char32_t> letters_;
};

}  // namespace vextor
