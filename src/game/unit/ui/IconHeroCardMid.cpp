/*
 * Dresses a draw card from a hero's record and its table row, with a glow for the higher
 * qualities.
 */
#include "game/unit/ui/IconHeroCardMid.h"

#include "framework/tables/LocalizedDataTool.h"
#include "game/common/ui/UITool.h"
#include "game/hero/HeroEnums.h"
#include "game/hero/HeroTables.h"

namespace vextor {

void IconHeroCardMid::Init(const HeroInfo& hero, bool isNew) {
  // An id that the table lacks is drawn from this default row, so the steps below need no null
  // checks.
  static const HeroMainTableData unknown;
  const auto* found = Table<HeroDataSet>().GetHeroData(hero.config_id);
  const HeroMainTableData& row = found ? *found : unknown;

  ui.Page("colorQuality", row.colorQuality).Page("star", *hero.star_level).Page("awake", row.beforechange != 0 ? 1 : 0);
  if (ui.HasController("IsSpHero")) ui.Page("IsSpHero", row.issp == 1 ? "Yes" : "No");
  ui["icon"].Icon(UITool::GetHeroIconPVP(row.Icon));
  ui["heroName"].Text(LocalizedDataTool::GetDescriptById(row.name));
  ui["new"].Show(isNew);

  // Empties the node first, so a card that is used again does not keep the glow of its last hero.
  const Node glow = ui["effect"].Show(row.colorQuality >= HQ_SSR).Host(nullptr);
  if (row.colorQuality == HQ_SSR) glow.Effect("ui_chouka_ssrur");
  if (row.colorQuality == HQ_UR) glow.Effect("ui_chouka_ur");
}

}  // namespace vextor
