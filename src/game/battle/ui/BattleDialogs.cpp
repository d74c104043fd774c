#include "game/battle/ui/BattleDialogs.h"

#include "framework/audio/AudioManager.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/battle/BattleDialogTables.h"
#include "game/battle/field/Avatar.h"
#include "game/battle/mode/ModBattle.h"
#include "game/common/ui/UITool.h"
#include "game/hero/HeroTables.h"
#include "game/unit/Skills.h"

namespace vextor {

BattleDialogs::BattleDialogs(Node screen, ModBattle& battle) : ScreenPart(std::move(screen), battle) {
  ui["BattleDialog"].Hide();
}

std::optional<BattleDialogs::Turn> BattleDialogs::CurrentTurn() const {
  const auto* logic = mode.GetCurRoundLogic();
  if (!Actor() || !logic) return {};
  return Turn{Actor()->id, logic->skillId, logic->mainTargets.empty() ? 0 : logic->mainTargets.front()};
}

void BattleDialogs::CheckDialog(DialogCheckPoint checkPoint) {
  if (stopped_) return;
  if (checkPoint == DialogCheckPoint::RoundPlay) lastTurn_ = CurrentTurn();
  BattleDialogKey key{
      .config = mode.isIntroBattle ? 1 : mode.config_id, .checkPoint = checkPoint, .stage = mode.curStage};
  if (checkPoint != DialogCheckPoint::FirstRound) {
    const auto turn = checkPoint == DialogCheckPoint::RoundEnd ? CurrentTurn() : lastTurn_;
    if (!turn) return;
    key.heroId = turn->heroId;
    key.skillId = turn->skillId;
    if (const auto skill = GetISkillData(turn->skillId)) {
      const Avatar* target = mode.GetAvatarByPos(turn->targetPos);
      key.group = skill->skillGroup;
      key.targetId = target && target->tableData ? target->tableData->id : 0;
    }
  }
  if (const auto ids = BattleDiaLogCtrl::Instance().GetDiaLogID(key); !ids.empty()) Speak(ids);
}

void BattleDialogs::SetBattleDiaLogList(const std::vector<int>& ids) {
  forGuide_ = true;
  Speak(ids);
}

void BattleDialogs::Stop() {
  stopped_ = true;
  speaking_.Stop();
}

void BattleDialogs::Speak(const std::vector<int>& ids) {
  waiting_.assign(ids.begin(), ids.end());
  if (!stopped_ && !speaking_.Running()) speaking_.Restart(ui.Life(), SpeakAll());
}

Routine BattleDialogs::SpeakAll() {
  constexpr float secondsToRead = 2.5f;  // a line without a voice
  const Node box = ui["BattleDialog"];
  do {
    co_await NextFrame();
    while (!waiting_.empty()) {
      const auto* line = Table<BattleDialogDataSet>().GetBattleDialogTableDataById(waiting_.front());
      waiting_.pop_front();
      if (!line) continue;
      const auto* speaker = Table<HeroDataSet>().GetHeroData(line->heroid);
      box["icon"].Icon(speaker ? UITool::GetHeroIcon(speaker->Icon) : "");
      box.Show().Page("type", line->modetype)["title"].Text(LocalizedDataTool::GetString(line->dialog_des));
      const float spoken = AudioManager::Instance().PlayBattleChatVoice(line->voice);
      co_await Seconds(spoken > 0 ? spoken : secondsToRead, TimeBase::Real);
    }
    box.Hide();
    // The tutorial's next step may bring more lines.
    if (std::exchange(forGuide_, false)) InvokeEvent(OnGuideDialogsEnded);
  } while (forGuide_);
}

}  // namespace vextor
