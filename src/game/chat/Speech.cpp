#include "game/chat/Speech.h"

#include "framework/GameEngine.h"
#include "framework/tables/MaskWordDataSet.h"

namespace vextor {

bool HasForbiddenWord(std::string_view text) {
  return GameEngine::Instance().config.languageType != LocationType::Korea &&
         MaskWordDataSet::Instance().IsMaskWord(text);
}

}  // namespace vextor
