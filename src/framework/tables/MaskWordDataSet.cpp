#include "framework/tables/MaskWordDataSet.h"

#include "engine/Text.h"
#include "framework/GameEngine.h"
#include "framework/tables/DataManager.h"
#include "framework/tables/LocalizedDataTool.h"

namespace vextor {

MaskWordDataSet::MaskWordDataSet()
    : wordByWord_(GameEngine::Instance().lowMemory), mask_(LocalizedDataTool::GetString("CHAT_MASKWORD")) {
  for (const char* file : {"maskword.txt", "maskwordextra.txt"}) {
    const std::string text = DataManager::ReadRegionFile(file).value_or("");
    for (const std::string_view word : Split(text, ',')) {
      if (!word.empty()) words_.emplace_back(word);
    }
  }
  if (!wordByWord_) std::ranges::sort(words_);
}

bool MaskWordDataSet::IsMaskWord(std::string_view content) const {
  if (!wordByWord_) return !NextWord(content, 0).empty();
  return std::ranges::any_of(words_, [&](const std::string& word) { return content.find(word) != content.npos; });
}

std::string MaskWordDataSet::FilterMaskWorld(std::string_view content) const {
  // Until the end a word gives way to a byte that no text holds, so that the mask itself is never searched.
  constexpr std::string_view gap = "\xFF";
  std::string text(content);
  if (wordByWord_) {
    for (const std::string& word : words_) text = ReplaceAll(text, word, gap);
  } else {
    size_t from = 0;
    for (std::string_view word; !(word = NextWord(text, from)).empty();) {
      const std::string_view all = text;
      const size_t start = word.data() - all.data();
      const std::string head = ReplaceAll(all.substr(0, start), word, gap).append(gap);
      text = head + ReplaceAll(all.substr(start + word.size()), word, gap);
      from = head.size();
    }
  }
  return ReplaceAll(text, gap, mask_);
}

std::string_view MaskWordDataSet::NextWord(std::string_view text, size_t from) const {
  for (text.remove_prefix(from); !text.empty();) {
    const size_t digits = std::min(text.find_first_not_of("0123456789"), text.size());
    const size_t length = ShortestWordAtStart(text);
    if (length > 0 && (digits == 0 || digits == length)) return text.substr(0, length);
    text.remove_prefix(std::max<size_t>(digits, 1));
  }
  return {};
}

size_t MaskWordDataSet::ShortestWordAtStart(std::string_view text) const {
  auto candidate = words_.begin();
  for (size_t length = 1; length <= text.size(); ++length) {
    const std::string_view start = text.substr(0, length);
    candidate = std::lower_bound(candidate, words_.end(), start);
    if (candidate == words_.end() || !candidate->starts_with(start)) break;
    if (candidate->size() == length) return length;
  }
  return 0;
}

}  // namespace vextor
