#include "game/hero/Skins.h"

#include "engine/Text.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/time/TimeDataTool.h"
#include "game/bag/ItemTexts.h"
#include "game/hero/HeroBase.h"
#include "game/hero/HeroFashionTables.h"
#include "game/hero/HeroTables.h"
#include "game/hero/ServerHeroSkinData.h"
#include "game/player/ServerDataManager.h"

namespace vextor {
namespace {

bool IsOnDisplay(const HeroFashionMainTableData& skin) {
  const auto* period = Table<HeroFashionDataSet>().GetHeroFashionDisplayData(skin.id);
  const DateTime now = TimeDataTool::GetCurrentTime();
  return !period || ((period->starttime.empty() || now > TimeDataTool::TransfromStr(period->starttime)) &&
                     (period->endtime.empty() || now < TimeDataTool::TransfromStr(period->endtime)));
}

bool IsOwned(const HeroFashionMainTableData& skin) { return Mirror<ServerHeroSkinData>().HaveFashion(skin.id); }

}  // namespace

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

std::vector<SkinCard> WardrobeOf(const HeroBase& unit) {
  using enum SkinCard::State;
  std::vector<SkinCard> cards;
  if (!unit.heroMain) return cards;
  for (const HeroFashionMainTableData& skin : Table<HeroFashionDataSet>().HeroFashionMainList) {
    if (skin.herogroupid != unit.heroMain->idgroup || !(IsOwned(skin) || IsOnDisplay(skin))) continue;
    const bool wearable = IsOwned(skin) && (skin.isAwake != 1 || unit.heroMain->beforechange >= 1);
    cards.push_back({&skin, unit.GetFashionId() == skin.id ? Wear : wearable ? Normal : Lock});
  }
  return cards;
}

std::vector<SkinCard> SkinsOnDisplay(int group) {
  using enum SkinCard::State;
  std::vector<SkinCard> cards;
  for (const HeroFashionMainTableData& skin : Table<HeroFashionDataSet>().HeroFashionMainList) {
    if (skin.herogroupid == group && IsOnDisplay(skin)) cards.push_back({&skin, IsOwned(skin) ? Have : Normal});
  }
  return cards;
}

int FirstSkinCard(const std::vector<SkinCard>& cards, int wanted) {
  const auto found = std::ranges::find_if(cards, [wanted](const SkinCard& card) {
    return wanted == 0 ? card.state == SkinCard::State::Wear : card.row->id == wanted;
  });
  if (found != cards.end()) return static_cast<int>(found - cards.begin());
  return cards.size() > 1 ? 1 : 0;
}

SkinSource WayToGet(const HeroFashionMainTableData& skin) {
  if (HeroFashionGetWayEnum{skin.obtin} != HeroFashionGetWayEnum::Normal) return SkinSource::Of(skin);
  const auto text = ParseNumber<int>(skin.parameter);
  return {.text = text ? LocalizedDataTool::GetDescriptById(*text) : ""};
}

const HeroMainTableData* ModelOf(int group) { return Table<HeroDataSet>().GetHeroData(CombinedKey({{group, 10}})); }

}  // namespace vextor
