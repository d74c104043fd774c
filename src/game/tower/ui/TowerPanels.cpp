#include "game/tower/ui/TowerPanels.h"

#include "engine/Text.h"
#include "engine/scene/Figure.h"
#include "framework/audio/AudioManager.h"
#include "framework/windows/UIManager.h"
#include "game/bag/DropTables.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/bag/ui/ItemIcons.h"
#include "game/bag/ui/PriceLabels.h"
#include "game/common/CommonEnum.h"
#include "game/common/ui/UITool.h"
#include "game/hero/HeroTables.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/story/LevelTables.h"
#include "game/team/LevelTeamArgs.h"
#include "game/team/TeamRules.h"
#include "game/tower/ServerInfiniteTowerData.h"
#include "game/tower/TowerRules.h"
#include "game/tower/TowerTables.h"
#include "game/unit/ui/MonsterHead.h"

namespace vextor {
namespace {

constexpr struct FightBlock {
  std::string_view block, button;
  InfiniteTowerDifficulty difficulty;
} fightBlocks[] = {{"levelInfo_Guide", "startButton", ITD_EASY},
                   {"levelInfo_Normal", "challengBtn2", ITD_EASY},
                   {"levelInfo_Hard", "startButton", ITD_HARD}};

void FightTower(InfiniteTowerDifficulty difficulty) {
  ServerInfiniteTowerData& tower = Mirror<ServerInfiniteTowerData>();
  const LevelInfoData* level = tower.GetCurTowerLevelInfoData(difficulty);
  if (Refused(WhyNoFight(tower, difficulty)) || !level) return;
  if (Refused(Mirror<ServerPlayerData>().playerData.stamina < level->physical ? "PHYSICAL_SHORT" : "")) return;
  tower.CurSelectStageDif = difficulty;
  tower.IsHardTab = difficulty == ITD_HARD;
  Windows().GoToPage(WindowPage::NormalPVETeamWindow, LevelTeamArgs{.sceneType = SCENE_TYPE_INFINTERTOWER});
}

/// For a node with the controller "rewardType" and the child "itemIcon".
void ShowFloorReward(const Node& node, const DropBoxTableData* box) {
  node.Page("rewardType", box ? "reward" : "normal");
  if (box) node["itemIcon"].As<CommonIcon>().Init(box->showItem1, box->showNum1, {.shownum = true, .usetip = true});
}

}  // namespace

void TowerStageDetail::OnInit() {
  const auto stamina = ItemSetMsgCtrl::GetItemTableData(CommonEnum::StaminaId);
  for (const FightBlock& fight : fightBlocks) {
    const Node button = ui[fight.block][fight.button].Click([&fight] { FightTower(fight.difficulty); });
    button["energy"].Icon(UITool::GetResourceIcon(stamina ? stamina->icon : ""));
  }
  ui["levelInfo_Guide"].Page("onlysimple", "onlysimple");
  ui["spine1OnlaySimple"].Host(UITool::CreateSpine("UItowerBig"));
  ui["spine2Left"].Host(UITool::CreateSpine("UItowerLeft"));
  ui["spine3Right"].Host(UITool::CreateSpine("UItowerRight"));
}

void TowerStageDetail::RefreshStageDetail(const InfiniteTowerLevelData& floor) const {
  const ServerInfiniteTowerData& tower = Mirror<ServerInfiniteTowerData>();
  const int stage = floor.id;
  ShowFloorReward(ui, floor.RewardBox());
  ui["stageNum"].Show().Text(LocalizedDataTool::GetStringWithFormat("THE_NUMBER_OF_STAGE", stage));
  if (const auto state = tower.GetTowerStageState(stage); !state.empty()) ui.Page("state", state);
  ui["continueComponent"].Page("state", tower.GetTowerContinueStageState(stage));

  const bool twoSided = stage >= FirstHardStage();
  ui.Page("type", twoSided ? "common" : "onlysimple");
  if (twoSided && stage == tower.EasyStage) PlayChangeLayerAnim(ITD_EASY);
  if (twoSided && stage == tower.HardStage) PlayChangeLayerAnim(ITD_HARD);

  for (const FightBlock& fight : fightBlocks) {
    const Node block = ui[fight.block];
    const LevelInfoData* level = tower.GetTowerLevelInfoData(stage, fight.difficulty);
    block[fight.button]["num"].Text(level ? level->physical : 0);
    block["resourcesComponent"].As<ResourcesComponent>().Init(
        CommonEnum::TowerGold, fight.difficulty == ITD_HARD ? floor.rewardqty_hard : floor.rewardqty_easy);
  }
}

void TowerStageDetail::PlayChangeLayerAnim(InfiniteTowerDifficulty side) const {
  const bool left = side == ITD_EASY;
  if (const auto figure = std::dynamic_pointer_cast<Figure>(ui[left ? "spine2Left" : "spine3Right"].Hosted())) {
    figure->Play("start", Playback::Once);
    figure->Queue("a");
  }
  ui[left ? "effectLeft" : "effectRight"].Effect("ui_babieta_houjiao");
}

void TowerStageDetail::PlayCleared(std::string_view state) const {
  const bool wholly = state == "allpass";
  if (!wholly && state != "pass" && state != "passLock") return;
  ui.Play(wholly ? "allPass" : "normalPass");
  AudioManager::Instance().PlayUIEffectVoic(wholly ? "allClear" : "clear");
}

void TowerStageDetail::ClearEffects() const {
  for (const char* holder : {"effectLeft", "effectRight"}) ui[holder].Clear();
}

void TowerRewardPanel::RefreshTowerRewardsMsg() const {
  const auto floors = RowsWhere(Table<InfiniteTowerDataSet>().InfiniteTowerLevelList,
                                [](const InfiniteTowerLevelData& floor) { return floor.viplevel == 1; });
  const auto stateOf = [](const InfiniteTowerLevelData* floor) -> std::string_view {
    const ServerInfiniteTowerData& tower = Mirror<ServerInfiniteTowerData>();
    if (floor->id >= tower.EasyStage) return "notpass";
    return tower.GetTowerStageRewardStatus(floor->id) == "yes" ? "received" : "click";
  };
  const Node list = ui["rewardInfoList"].VirtualRows(floors.size(), [=](int index, Node row) {
    const InfiniteTowerLevelData* floor = floors[index];
    const DropBoxTableData* box = floor->RewardBox();
    const auto reward = box ? ItemSetMsgCtrl::GetItemTableData(box->showItem1) : std::nullopt;
    ShowFloorReward(row.Page("state", stateOf(floor)), box);
    row["levelName"].Text(floor->id);
    row["name"].Text(reward ? LocalizedDataTool::GetDescriptById(reward->name) : "");
    row["num"].Text(box ? Format("   X {0}", box->showNum1) : "");
    row["rewardButton"].Click([stage = floor->id] { SendMsgGetFightingTowerReward(stage); });
  });
  const auto toClaim = std::ranges::find(floors, "click", stateOf);
  if (toClaim == floors.end()) return;
  if (const auto row = RewardScrollRow(toClaim - floors.begin(), std::ssize(floors))) list.ScrollTo(*row);
}

void TowerStrategyPanel::OnInit() {
  const Node choice = ui["screenButton"];
  choice.On(NodeEvent::Change, [this, choice] {
    if (const auto stage = ParseNumber<int>(choice.Text())) AskFor(*stage);
  });
}

void TowerStrategyPanel::AskFor(int stage) {
  stage_ = std::min(stage, ServerInfiniteTowerData::MaxStageCount());
  SendMsgStrategyFightingTower(stage_);
}

void TowerStrategyPanel::RefreshStrategyInfiniteTower() const {
  RefreshEnemyInfo();
  RefreshStatisticsHeroes();
  ui.Show()["screenButton"].Index(-1).Text(stage_);
}

void TowerStrategyPanel::RefreshEnemyInfo() const {
  const Node list = ui["EnemyHeadList"].Clear();
  const auto* floor = RowAt(Table<InfiniteTowerDataSet>().InfiniteTowerLevelList, stage_ - 1);
  const auto waves = Table<LevelDataSet>().GetBattleGroup(floor ? floor->battlegroup_easy : 0);
  if (waves.empty()) return;
  for (const auto& [enemyId, propertyId] : waves.back()->Enemies()) {
    if (enemyId <= 0) continue;
    const auto* row = Table<HeroDataSet>().GetHeroData(enemyId);
    const auto* property = Table<LevelDataSet>().GetEnemyProperty(propertyId);
    if (row && property) {
      list.Add<MonsterHead>().Init(row, property).TapForTip();
    } else {
      LogSystem::Error("EnemyPropertyData {0} not exit", enemyId);
    }
  }
}

void TowerStrategyPanel::RefreshStatisticsHeroes() const {
  constexpr int ranks = 10, idsPerGroup = 10;
  const ServerInfiniteTowerData& tower = Mirror<ServerInfiniteTowerData>();
  const Node list = ui["allRank"].Rows(ranks, [&](int rank, Node row) {
    const useHero* use = RowAt(tower.StatisticsHeroes, rank);
    row.Page("rank", rank).Page("state", use ? "normal" : "emperty");
    for (const char* part : {"icon", "rankprogress"}) row[part].Show(use != nullptr);
    if (!use) return;
    const int64_t id = int64_t{*use->heroid} * idsPerGroup;
    const auto* hero = std::in_range<int>(id) ? Table<HeroDataSet>().GetHeroData(static_cast<int>(id)) : nullptr;
    row["icon"].Icon(UITool::GetHeroIcon(hero ? hero->Icon : ""));
    row["name"].Text(hero ? LocalizedDataTool::GetDescriptById(hero->name) : "");
    row["rankprogress"].Value(*use->usetimes, tower.TotalUseNum);
  });
  list.ScrollTo(0);
}

}  // namespace vextor
