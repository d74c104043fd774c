#include "game/common/ForbiddenWords.h"

#include "framework/LocalizationPath.h"
#include "framework/tables/MaskWordDataSet.h"

namespace vextor {

bool HasForbiddenWord(std::string_view text) {
  return !LocalizationPath::IsKorea() && MaskWordDataSet::Instance().IsMaskWord(text);
}

std::string MaskForbiddenWords(std::string_view text) {
  return HasForbiddenWord(text) ? MaskWordDataSet::Instance().FilterMaskWorld(text) : std::string(text);
}

}  // namespace vextor
