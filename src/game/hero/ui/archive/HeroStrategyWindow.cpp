#include "game/hero/ui/archive/HeroStrategyWindow.h"

#include "engine/Text.h"
#include "engine/device/Device.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/tables/ConstantTables.h"
#include "framework/windows/UIManager.h"
#include "game/bag/ItemTips.h"
#include "game/bag/ui/CommonItemList.h"
#include "game/battle/BattleManager.h"
#include "game/beast/ui/GodbeastHead.h"
#include "game/common/ui/UITool.h"
#include "game/hero/HeroArchiveTables.h"
#include "game/hero/HeroFashionTables.h"
#include "game/hero/HeroTables.h"
#include "game/leader/ui/LeaderHead.h"
#include "game/unit/ui/HeroHead.h"

namespace vextor {
namespace {

/// As it is when fully grown.
void AddRecommendedHero(const Node& list, const HeroCardTableData& card) {
  ItemBriefInfo grown = ItemBriefInfo::Create(card.id, 1);
  grown.starLevel = ConstantDataTool::GetIntVal("hero_star_max");
  grown.level = grown.levelMax = Table<ConstantDataSet>().GetConststar_limit(grown.starLevel);
  auto& head = list.Add<HeroHead>();
  head.Init(Table<HeroDataSet>().GetHeroData(card.heroID), grown.level, grown.starLevel);
  head.ui.Click([grown] { ShowHeroAndCardTip(ClientItemData(grown)); });
}

template <class Head>
void ShowCompanion(const Node& head, const HeroMainTableData* unit) {
  head.Show(unit != nullptr).As<Head>().Init(unit, std::nullopt);
  head["levelBar"].Hide();
}

}  // namespace

void HeroStrategyWindow::Init(const HeroStrategyArgs& args) {
  args_ = args;
  const Node lineUp = ui["cmptRecommend"].Page("play", args.from.empty() ? 0 : 1);
  const auto& advice = Table<StrategyDataSet>();
  const auto* hero = Table<HeroDataSet>().GetHeroData(args.heroID);
  const auto* strategy = hero ? advice.GetHeroStrategyData(hero->id) : nullptr;
  ui.Page("state", strategy ? "normal" : "noStrategy");
  if (!strategy) return;

  ShowHero(*hero);
  ShowAdvice(*strategy);
  lineUp["btnRecommend"].Hide();
  lineUp["btnMore"].Click([strategy] {
    if (const auto opened = Device::OpenUrl(strategy->more); !opened) LogSystem::Warn("{0}", opened.error().reason);
  });

  const auto battles = RowsWhere(advice.RecBattleList,
                                 [&](const RecBattleTableData& row) { return row.formation == strategy->formation; });
  const Node buttons = ui["btnList"].Rows(battles.size(), [&](int index, Node button) {
    button["title"].Text(LocalizedDataTool::GetDescriptById(battles[index]->battleName));
    button.Click([this, battle = battles[index]] { ShowLineUp(*battle); });
  });
  ui.Page("noFormation", battles.empty() ? 0 : 1);
  if (battles.empty()) return;
  buttons.Index(0);
  ShowLineUp(*battles.front());
}

void HeroStrategyWindow::ShowHero(const HeroMainTableData& hero) const {
  const auto* skin = Table<HeroFashionDataSet>().GetHeroFashionMainData(hero.fashionId);
  ui["loader"].Icon(skin ? UITool::GetFashionPic(skin->picname) : UITool::GetHeroIcon(hero.Icon));
  ui["heroName"].Text(LocalizedDataTool::GetDescriptById(hero.name));
  ui.Page("quality", std::max<int>(hero.colorQuality, HQ_N) - HQ_N).Page("IsSpHero", hero.issp == 1 ? "Yes" : "No");
}

void HeroStrategyWindow::ShowAdvice(const HeroStrategyTableData& strategy) const {
  struct HeroScore {
    int score, des;
  };
  const HeroScore scores[] = {{strategy.attackScore, strategy.attackDes},
                              {strategy.viabilityScore, strategy.viabilityDes},
                              {strategy.skillScore, strategy.skillDes}};
  ui["listAbility"].Rows(std::size(scores), [&](int index, Node row) {
    row.Page("title", index)["num"].Text(scores[index].score);
    row["des"].Text(LocalizedDataTool::GetDescriptById(scores[index].des));
  });

  std::vector<int> equipList{strategy.equip1, strategy.equip2, strategy.equip3, strategy.equip4};
  std::erase(equipList, 0);
  ui["listSuit"].As<CommonItemList>().Init(equipList);
}

void HeroStrategyWindow::ShowLineUp(const RecBattleTableData& battle) const {
  const Node lineUp = ui["cmptRecommend"];
  lineUp["skillDes"].Text(LocalizedDataTool::GetDescriptById(battle.battleDes));
  lineUp["btnPlay"].Click([this, &battle] { StartTrial(battle.testBattle); });

  const auto& units = Table<HeroDataSet>();
  const Node heroes = lineUp["listHero"].Clear();
  std::vector<const HeroMainTableData*> companions;  // the leader, then the beast
  for (const int id : battle.battleHero) {
    if (const auto* unit = units.GetHeroData(id)) {
      companions.push_back(unit);
    } else if (const auto* card = units.GetHeroCardData(id)) {
      AddRecommendedHero(heroes, *card);
    }
  }
  companions.resize(2);
  ShowCompanion<LeaderHead>(lineUp["leaderHead"], companions[0]);
  ShowCompanion<GodbeastHead>(lineUp["godbeast"], companions[1]);
}

void HeroStrategyWindow::StartTrial(const std::string& testBattle) const {
  const PageWindow* page = Windows().GetCurPageWindow();
  if (testBattle.empty() || !page) return;
  TestStagegMsg wayBack{.Form = page->SelfPage(),
                        .heroGuid = args_.heroBase ? args_.heroBase->GetGUID() : 0,
                        .heroConfig = args_.heroID,
                        .isImmediate = !args_.heroBase};
  if (const std::string path = page->ui.HasController("path") ? page->ui.PageName("path") : ""; !path.empty()) {
    for (const std::string_view button : Split(path, ',')) wayBack.btnsCall.emplace_back(button);
  }
  BattleManager::Instance().NewTestStagMsg(testBattle, std::move(wayBack));
}

}  // namespace vextor
