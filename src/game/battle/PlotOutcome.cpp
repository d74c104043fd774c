#include "game/battle/PlotOutcome.h"

#include "engine/LogSystem.h"
#include "engine/Text.h"
#include "engine/lua/Override.h"
#include "game/battle/BattleRoom.h"
#include "game/biography/PlotTables.h"
#include "game/hero/HeroTables.h"
#include "game/story/StoryEnums.h"

namespace vextor {
namespace {

/// "result", "result;groups" or "result;star;groups", with commas between the groups.
struct OptionTerms {
  int lost = 0;
  std::optional<int> star;
  std::vector<int> groups;
};

std::optional<OptionTerms> ParseOptionTerms(std::string_view param, size_t parts) {
  const auto pieces = Split(param, ';');
  const auto lost = ParseNumber<int>(pieces.front());
  if (pieces.size() != parts || !lost) return {};

  OptionTerms terms{.lost = *lost};
  if (parts == 3 && !(terms.star = ParseNumber<int>(pieces[1]))) return {};
  if (parts == 1) return terms;
  for (const std::string_view piece : Split(pieces.back(), ',')) {
    const auto group = ParseNumber<int>(piece);
    if (!group) return {};
    terms.groups.push_back(*group);
  }
  return terms;
}

bool Fought(const BattleRoom& battle, int group, std::optional<int> star) {
  return std::ranges::any_of(battle.initMsg.heros, [&](const BattleHeroInfo& hero) {
    const HeroMainTableData* row = Table<HeroDataSet>().GetHeroData(hero.id);
    return row && row->idgroup == group && (!star || *star == hero.star);
  });
}

}  // namespace

bool CheckOption(const BattleRoom& battle, const PlotPointConectDataTable& link, int index) {
  if (const auto answer = Overridden<"ModBattle_Plot.CheckOption", bool>(&battle, link, index)) return *answer;
  if (index < 0 || index >= std::ssize(link.optionList)) return false;
  const PlotPointOptionData& option = link.optionList[index];
  const auto matches = [&](size_t parts) {
    const auto terms = ParseOptionTerms(option.param, parts);
    if (!terms) LogSystem::Error("剧情连接表{0}的第{1}个选项参数解析失败", link.id, index + 1);
    return terms && terms->lost == (battle.isWin ? 0 : 1) &&
           std::ranges::all_of(terms->groups, [&](int group) { return Fought(battle, group, terms->star); });
  };

  switch (option.vectortype) {
    case PLOTINSTANCEVECTORTYPE_NORMAL:
    case PLOTINSTANCEVECTORTYPE_PLOT:
    case PLOTINSTANCEVECTORTYPE_MULITPLOT:
      LogSystem::Error("剧情连接表{0}的第{1}个选项类型不应该存在", link.id, index + 1);
      return false;
    case PLOTINSTANCEVECTORTYPE_BATTLE: return matches(1);
    case PLOTINSTANCEVECTORTYPE_HEROBATTLE: return matches(2);
    case PLOTINSTANCEVECTORTYPE_STARBATTLE: return matches(3);
    default: return option.vectortype == PLOTINSTANCEVECTORTYPE_DIRECT;
  }
}

}  // namespace vextor
