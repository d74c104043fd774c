#include "game/hero/Skins.h"

#include "engine/Text.h"
#include "game/hero/HeroFashionTables.h"
#include "game/hero/HeroTables.h"

namespace vextor {

std::vector<std::string> VoicesOf(const HeroMainTableData& hero, const HeroFashionMainTableData* skin) {
  std::vector<std::string> voices = hero.voice;
  if (!skin) return voices;
  const bool replaces = !skin->replaceVoice.empty();
  if (replaces) voices.clear();
  for (const std::string_view name : Split(replaces ? skin->replaceVoice : skin->extraVoice, '|')) {
    if (!name.empty()) voices.emplace_back(name);
  }
  return voices;
}

}  // namespace vextor
