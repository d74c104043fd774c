#include "framework/tables/MaskWordDataSet.h"

#include "engine/Text.h"
#include "framework/GameEngine.h"
#include "framework/tables/DataManager.h"
#include "framework/tables/LocalizedDataTool.h"

namespace vextor {
namespace {

size_t DigitsAtStart(std::string_view text) { return std::min(text.find_first_not_of("0123456789"), text.size()); }

}  // namespace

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
  if (wordByWord_) {
    // Until the end a word gives way to a byte that no text holds, so that the mask itself is never searched.
    constexpr std::string_view gap = "\xFF";
    std::string text(content);
    for (const std::string& word : words_) text = ReplaceAll(text, word, gap);
    return ReplaceAll(text, gap, mask_);
  }
  std::string masked;
  size_t from = 0;
  for (std::string_view word; !(word = NextWord(content, from)).empty();) {
    const size_t start = word.data() - content.data();
    masked.append(content.substr(from, start - from)).append(mask_);
    from = start + word.size();
  }
  return masked.append(content.substr(from));
}

std::string_view MaskWordDataSet::NextWord(std::string_view text, size_t from) const {
  for (text.remove_prefix(from); !text.empty();) {
    if (const size_t length = ShortestWordAtStart(text)) return text.substr(0, length);
    text.remove_prefix(std::max<size_t>(DigitsAtStart(text), 1));
  }
  return {};
}

size_t MaskWordDataSet::ShortestWordAtStart(std::string_view text) const {
  auto candidate = words_.begin();
  for (size_t length = 1; length <= text.size(); ++length) {
    const std::string_view start = text.substr(0, length);
    candidate = std::lower_bound(candidate, words_.end(), start);
    if (candidate == words_.end() || !candidate->starts_with(start)) break;
    const bool cutsNumber = DigitsAtStart(text) > length;
    if (candidate->size() == length && !cutsNumber) return length;
  }
  return 0;
}

}  // namespace vextor
