// The words that players may not write: names with one are refused, and chat lines are sent with them masked.
#pragma once

#include <string>
#include <vector>

#include "engine/Single.h"

namespace vextor {

/// A text is read from its start, and at each place the shortest word decides. None begins inside a number, and one of
/// digits alone is no part of a longer number; but a digit behind any other word does not hide it. A device that is low
/// on memory looks instead for each word in turn, anywhere. Letter case counts.
class MaskWordDataSet : public Single<MaskWordDataSet> {
 public:
  /// Reads "maskword.txt" and "maskwordextra.txt" of the edition: words between commas.
  MaskWordDataSet();

  bool IsMaskWord(std::string_view content) const;

  /// With the text "CHAT_MASKWORD" in place of every word.
  std::string FilterMaskWorld(std::string_view content) const;

 private:
  /// The first word at or after `from`, as a part of `text`; empty when there is none.
  std::string_view NextWord(std::string_view text, size_t from) const;
  size_t ShortestWordAtStart(std::string_view text) const;

  bool wordByWord_;
  std::vector<std::string> words_;  ///< in the order of the files when wordByWord_, else sorted
  std::string mask_;
};

}  // namespace vextor
