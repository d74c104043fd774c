#include "game/tower/ui/StageButtons.h"

#include "engine/scene/Figure.h"
#include "framework/audio/AudioManager.h"
#include "game/bag/DropTables.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/common/CommonEnum.h"
#include "game/common/ui/UITool.h"
#include "game/player/ServerDataManager.h"
#include "game/tower/ServerInfiniteTowerData.h"
#include "game/tower/TowerRules.h"
#include "game/tower/TowerTables.h"

namespace vextor {

void StageBtnComponent::OnInit() {
  Life().Keep(RegisterEvent(MessageDefine::Play_Unlock_Anim, [this] {
    ServerInfiniteTowerData& tower = Mirror<ServerInfiniteTowerData>();
    if (stageNum_ != tower.EasyStage) {
      Button()["effect"].Clear();
      return;
    }
    // A row that waits in the list's pool may still have the same number.
    if (ui.OnScreen() && std::exchange(tower.IsShowStageUnlock, false)) PlayUnlockAnimNew();
  }));
}

void StageBtnComponent::SetInfo(int stageNum, bool isSelected, const StageAction& onClick) {
  const ServerInfiniteTowerData& tower = Mirror<ServerInfiniteTowerData>();
  stageNum_ = stageNum;
  const Node button = Button().Click([=] { onClick(stageNum); });
  button["title"].Text(stageNum);
  button.Page("stagetype", stageNum < FirstHardStage() ? "easy" : "hard").Page("anim", "hide");
  button.Page("click", isSelected ? "down" : "up");
  button.Page("current", stageNum == NextStage(tower, tower.IsHardTab ? ITD_HARD : ITD_EASY) ? "cur" : "notcur");
  ui["btnClick"].Click([=] {
    SendMsgGetFightingTowerReward(stageNum);
    onClick(stageNum);
  });
  SetState();
  SetReward();
}

void StageBtnComponent::SetState() const {
  const ServerInfiniteTowerData& tower = Mirror<ServerInfiniteTowerData>();
  std::string_view state = tower.GetTowerStageState(stageNum_);
  if (state == "passLock") state = "pass";
  if (state == "onlySimple") state = "notpass";
  if (state.empty() || (stageNum_ == tower.EasyStage && tower.IsShowStageUnlock)) state = "lock";
  Button().Page("state", state);
  ui.Page("received", tower.GetTowerStageRewardStatus(stageNum_));
}

void StageBtnComponent::SetReward() const {
  const InfiniteTowerLevelData* floor = Mirror<ServerInfiniteTowerData>().GetTowerLevelData(stageNum_);
  const DropBoxTableData* box = floor && floor->viplevel == 1 ? floor->RewardBox() : nullptr;
  ui.Page("rewardPos", floor ? floor->showtype : 0).Page("type", box ? "reward" : "normal");
  if (!box) return;
  const auto reward = ItemSetMsgCtrl::GetItemTableData(box->showItem1);
  const int type = ItemSetMsgCtrl::GetItemType(box->showItem1);
  const bool ofHero = type == CommonEnum::HeroCardType || type == CommonEnum::HeroPieceType;
  const std::string_view icon = reward ? reward->icon : "";
  ui["n3"].Icon(ofHero ? UITool::GetHeroIcon(icon) : UITool::GetResourceIcon(icon));
  ui["num"].Text(box->showNum1);
}

void StageBtnComponent::PlayUnlockAnimNew() {
  constexpr float effectSeconds = 1.5f;
  if (Button()["spine"].Hosted()) return;
  for (const char* part : {"animlockBack", "animlock"}) Button()[part].Alpha(1);
  Button().Page("anim", "hide");
  SetState();
  Button()["effect"].Effect("ui_babieta_jiesuo", effectSeconds);
  AudioManager::Instance().PlayUIEffectVoic("unlock");
  Life().Run(ShowPassCloseEffect());
}

Routine StageBtnComponent::ShowPassCloseEffect() {
  const auto lock = UITool::CreateSpine("UITowerLock");
  if (lock->IsStandIn()) co_return;
  const Node holder = Button()["spine"].Host(lock);
  lock->Play("a", Playback::Once);
  co_await Seconds(1);
  lock->Play("b", Playback::Once);
  co_await Seconds(0.2);
  holder.Clear();
}

void StageListComponent::ShowLayer(int layer, const StageAction& onClick) const {
  const ServerInfiniteTowerData& tower = Mirror<ServerInfiniteTowerData>();
  int stage = (layer - 1) * OneLayerStageCount;
  for (const Node& button : ui.Family("stage{0}", OneLayerStageCount)) {
    button.Show(++stage <= tower.MaxStageCount());
    if (button.Shown()) button.As<StageBtnComponent>().SetInfo(stage, stage == tower.CurSelectStage, onClick);
  }
}

}  // namespace vextor
