#include "game/team/ui/GuestHeads.h"

#include "framework/tables/LocalizedDataTool.h"
#include "game/bag/ui/PriceLabels.h"
#include "game/common/CommonEnum.h"
#include "game/common/ShownLine.h"
#include "game/hero/HeroTables.h"
#include "game/player/ServerDataManager.h"
#include "game/story/LevelTables.h"
#include "game/team/ui/TeamStage.h"
#include "game/tower/TowerTables.h"
#include "game/tower/TowerTeam.h"
#include "game/unit/ui/HeroHead.h"
#include "game/unit/ui/MonsterHead.h"

namespace vextor {
namespace {

MonsterHead& ShowHire(const Node& head, const InfiniteTowerHeroData& hire) {
  const auto* row = Table<HeroDataSet>().GetHeroData(hire.id);
  if (!row) row = Table<HeroDataSet>().GetHeroData(hire.assistantid);
  return head.As<MonsterHead>().Init(row, Table<LevelDataSet>().GetEnemyProperty(hire.assistantvalueid),
                                     hire.assistantstar, hire.assistantlevel);
}

void ShowGuestMarks(const Node& row, GuestMarks marks) {
  row.Page("choose", marks.placed ? 1 : 0).Gray(marks.excluded);
  row["down"].Show(marks.picked);
}

}  // namespace

void TeamEditHelpHeroHead::Init(const ServerFriendData& lender, GuestMarks marks) const {
  ui["friendName"].Text(ShownLine(lender.name()));
  ui["heroCard"].As<HeroHead>().Init(lender.hero);
  ui.Page("type", lender.AssistedToday() ? 1 : 0);
  ShowGuestMarks(ui, marks);
  HoldForTipOf(ui, ui["heroCard"]);
}

void TeamEditHiredHeroHead::Init(const HireOffer& offer, GuestMarks marks) const {
  ShowHire(ui["heroCard"], *offer.row);
  ui["surplusTimes"].Text(LocalizedDataTool::GetStringWithFormat("TOWER_REMAINING_TIMES", offer.left));
  ui["costRes"].As<ResourcesComponent>().Init(CommonEnum::TowerGold, offer.row->assistantprice);
  ui.Page("type", offer.left > 0 ? 0 : 1);
  ShowGuestMarks(ui, marks);
}

void TeamFriendHeroHead::Init(const ServerFriendData& lender, bool placed) const {
  ui["friendname"].Text(ShownLine(lender.name()));
  ui["heroHead"].As<HeroHead>().Init(lender.hero).MultSelect(placed);
  ui.Gray(lender.AssistedToday())["hired"].Show(lender.AssistedToday());
  HoldForTipOf(ui, ui["heroHead"]);
}

void TeamHiredHeroHead::Init(const HireOffer& offer, bool placed) const {
  ShowHire(ui["heroHead"].Gray(offer.left < 1 || !offer.Affordable()), *offer.row).MultSelect(placed);
  ui.Page("hired", offer.left > 0 ? 0 : 1)["remainTime"].Text(offer.left);
  ui["consume"].As<ResourcesComponent>().InitCompared(CommonEnum::TowerGold, offer.row->assistantprice);
  HoldForTipOf(ui, ui["heroHead"]);
}

}  // namespace vextor
