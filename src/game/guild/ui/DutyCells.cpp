#include "game/guild/ui/DutyCells.h"

#include "engine/scene/Figure.h"
#include "framework/windows/UIManager.h"
#include "game/common/ui/UITool.h"
#include "game/guild/GuildEvents.h"
#include "game/guild/GuildRequests.h"
#include "game/guild/GuildTables.h"
#include "game/mission/ServerMissionDataList.h"
#include "game/player/ServerDataManager.h"
#include "game/player/UserClientData.h"
#include "game/rewards/RewardPopups.h"

namespace vextor {
namespace {

int PaperMark(const GuildMissionData& slot) { return slot.index + 1; }

bool PaperIsOpen(const GuildMissionData& slot, const std::string& sn) {
  return Mirror<UserClientData>().isGuildRecoverEffectRecovered(sn, PaperMark(slot));
}

/// A text of the clue's row, with the level that the clue names.
std::string ClueText(const GuildMissionData& slot, int textId) {
  const std::string text = LocalizedDataTool::GetString(textId);
  return slot.clueParam != 0 ? Format(text, LocalizedDataTool::GetString(slot.clueParam)) : text;
}

}  // namespace

std::string MissionGiverIcon(const GuildMissionData& slot) {
  return UITool::GetHeroIcon(Format("icon_{0}", slot.icon));
}

void BtnGuildMission::OnInit() {
  Face()["btnPaper"].Click([this] { OpenPaper(); });
  Face()["btnBoxDay"].Click([this] { OnClickBox(); });
}

void BtnGuildMission::Init(const GuildMissionData& slot, const std::string& sn) {
  slot_ = slot;
  sn_ = sn;
  const int needed = ValueOf(slot.dutyMain, &GuildDutyMainDataTable::count);
  const Node face = Face().Page("which", slot.index);
  if (slot.progress < needed) {
    face.Page("lock", "lock")["textDes"].Text(LocalizedDataTool::GetString(slot.dialog));
  } else {
    face.Page("lock", opening_ || PaperIsOpen(slot, sn) ? "unlock" : "light");
    face["textDes"].Text(slot.dutyClue ? ClueText(slot, slot.dutyClue->clueDes) : "clue = 0");
  }
  face["loaderHead"].Icon(MissionGiverIcon(slot));
  face["textNum"].Text(slot.progress);
  face["textTotal"].Text(needed);
  face.Page("wordColor", slot.progress > needed ? "special" : "normal");
  face.Page("redDot", slot.missionState == GuildMissionState::Complete ? "yes" : "no");
  face["btnBoxDay"].Page("state", static_cast<int>(slot.missionState));
}

void BtnGuildMission::OpenPaper() {
  if (std::exchange(opening_, true)) return;
  const auto paper = UITool::CreateSpine("UIHunter_Paper");
  Face().Page("lock", "unlock")["pos"].Host(paper);
  paper->Play("a", Playback::Once, Life().Guard([this] {
    Mirror<UserClientData>().UpdateGuildRecoverEffect(sn_, PaperMark(slot_));
    PostEvent(MessageDefine::OnRefreshGuildEffect, RefreshGuildEffect{slot_.index});
    StopEffect();
  }));
}

void BtnGuildMission::StopEffect() {
  opening_ = false;
  Face()["pos"].Clear();
}

void BtnGuildMission::OnClickBox() const {
  const MissionPtr mission = Mirror<ServerMissionDataList>().GetMission(slot_.missionid);
  if (slot_.missionState == GuildMissionState::Complete) {
    RequireGuildGetDutyReward(GetGuildDutyRewardType_Mission, mission ? mission->GetId() : -1);
  } else if (mission && mission->missionData) {
    Windows().OpenEnforceWindow(EnforceWindowPage::BoxShowWarningWindow,
                                BoxWarningWindowArgs{.rewardList = mission->missionData->rewardItem});
  }
}

void CmptKeyWord::Init(const GuildMissionData& slot, const std::string& sn, int dutyProgress) {
  const bool found = slot.clue >= 1;
  std::string word, tip;
  if (!found && slot.dutyMain) {
    tip = Format("{0}({1}/{2})", LocalizedDataTool::GetString(slot.dutyMain->unlocktip), slot.progress,
                 slot.dutyMain->count);
  } else if (found && slot.dutyClue) {
    word = ClueText(slot, slot.dutyClue->keyword);
    if (slot.dutyClue->block == DUTYCLUEBLOCK_C) word = Format(word, dutyProgress);
  }
  ui["des"].Text(word);
  ui["des2"].Text(tip);
  ui.Page("lock", found && PaperIsOpen(slot, sn) ? "unlock" : "lock").Page("which", slot.index);

  const Node box = ui["btnBoxKey"];
  if (slot.clueBoxSate >= BOX_STATUS_NONE && slot.clueBoxSate <= BOX_STATUS_ALREADY)
    box.Page("state", slot.clueBoxSate);
  box.Click([slot] {
    if (slot.clueBoxSate == BOX_STATUS_MAY)
      return RequireGuildGetDutyReward(GetGuildDutyRewardType_Classify, slot.classify);
    if (slot.dutyMain) ShowBoxReward(slot.dutyMain->unlockReward);
  });
}

Routine CmptKeyWord::ShowEffect() const {
  ui.Page("lock", "effect");
  co_await Played(ui, "fall");
  ui.Page("lock", "unlock");
}

}  // namespace vextor
