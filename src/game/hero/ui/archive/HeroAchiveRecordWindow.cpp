#include "game/hero/ui/archive/HeroAchiveRecordWindow.h"

#include "engine/scene/Figure.h"
#include "framework/audio/AudioManager.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/windows/UIManager.h"
#include "framework/windows/WindowTargets.h"
#include "game/battle/BattleManager.h"
#include "game/biography/BiographyArgs.h"
#include "game/hero/HeroArchiveTables.h"
#include "game/hero/HeroTables.h"
#include "game/hero/HeroWindowArgs.h"
#include "game/hero/ui/archive/ArchiveTabs.h"
#include "game/hero/ui/archive/HeroAchivesWindow.h"
#include "game/mission/ServerMissionDataList.h"
#include "game/player/ServerDataManager.h"
#include "game/unit/ServerHeroData.h"

namespace vextor {

void HeroAchiveRecordWindow::OnInit() {
  Content("HeroAchives", "RecordWindow", "RecordWindow");
  stand_.Bind(ui["spine"]);
  ui["btnReturn"].Click([this] { OnCloseButton(); });
  ui["btnLeft"].Click([this] { Step(-1); });
  ui["btnRight"].Click([this] { Step(1); });
  for (const char* tab : {"btnInfoPage", "btnRewardPage"}) ui[tab].Click([this] { OnClickLockableTab(); });
  ui["btnSpine"].Click([this] {
    if (!isLock_) stand_.Gesture();
  });
  ui["btnComment"].Click([this] {
    if (Index() >= 0) GetHeroComment(hero_->id, nullptr, "");
  });
  ui["plotBtn"].Click([this] {
    if (hero_) Windows().GoToPage(WindowPage::BiographyListWindow, BiographyListWindowArgs{hero_->idgroup});
  });
  for (const MessageDefine event : {MessageDefine::OnCommitMissionRET, MessageDefine::OnPushMissionRET}) {
    Listen(event, [this](const UpdateMissionRETEventAgs& changes) {
      if (changes.achievsChanged && hero_) InitPageReward();
    });
  }
}

void HeroAchiveRecordWindow::OnShown() {
  AddBackwardCallEventStackByBtn(ui["btnReturn"]);
  const auto markWhen = [this](const char* mark, bool (ServerMissionDataList::*due)(int) const) {
    return [this, mark, due](bool lit) {
      ui["btnRewardPage"][mark].Show(lit && hero_ && (Mirror<ServerMissionDataList>().*due)(hero_->idgroup));
    };
  };
  RegNotice(markWhen("redDot", &ServerMissionDataList::CheckHeroAchiveMissionComplete),
            NoticeEnum::LDotAchivesRecordMission);
  RegNotice(markWhen("new", &ServerMissionDataList::CheckHeroAchiveMissionNew), NoticeEnum::LNewAchivesRecordMission);
  SetUpdateNotice();
}

void HeroAchiveRecordWindow::InitData(const EventArgs& args) {
  if (!OnPage(WindowPage::HeroAchiveRecordWindow)) fromArchive_ = OnPage(WindowPage::HeroAchivesWindow);
  ShowArchiveBackground(pane["backLoader"]);
  const auto& heroes = Table<HeroDataSet>();
  const auto* card = args.As<HeroAchivesWinPageArgs>();
  if (const auto* hero = card ? heroes.GetHeroData(card->heroId) : nullptr) {
    heroList_.clear();
    for (const int id : card->heroIds) {
      if (const auto* row = heroes.GetHeroData(id)) heroList_.push_back(row);
    }
    return RefeshHeroMsg(*hero);
  }
  const auto* trial = args.As<TestStagegMsg>();
  if (const auto* hero = trial ? heroes.GetHeroData(trial->heroConfig) : nullptr) {
    heroList_ = ArchiveHeroes(hero->colorQuality);
    RefeshHeroMsg(*hero);
  }
  BattleManager::Instance().curHeroMsg.reset();
}

// The hero's story may have fulfilled a mission while the page did not listen.
void HeroAchiveRecordWindow::Refresh() {
  if (hero_) InitPageReward();
}

int HeroAchiveRecordWindow::Index() const {
  const auto place = std::ranges::find(heroList_, hero_);
  return place == heroList_.end() ? -1 : static_cast<int>(place - heroList_.begin());
}

void HeroAchiveRecordWindow::Step(int by) {
  if (const int next = Index() + by; next >= 0 && next < std::ssize(heroList_)) RefeshHeroMsg(*heroList_[next]);
}

void HeroAchiveRecordWindow::RefeshHeroMsg(const HeroMainTableData& hero) {
  static const HeroAchivesTableData blank;
  const auto* found = Table<HeroAchivesDataSet>().GetHeroAchivesData(hero.idgroup);
  const HeroAchivesTableData& entry = found ? *found : blank;
  hero_ = &hero;
  isLock_ = !Mirror<ServerHeroData>().HasNormalHero(hero.idgroup);

  ui.Page("page", "ability").Page("heroRank", std::max<int>(hero.colorQuality, HQ_N) - HQ_N);
  if (ui.HasController("IsSpHero")) ui.Page("IsSpHero", hero.issp == 1 ? "Yes" : "No");
  ui["heroName"].Text(LocalizedDataTool::GetDescriptById(hero.name));
  ShowCredits(entry);
  ui.Page("lock", isLock_ ? "lock" : "own")["btnInfoPage"].Page("lock", isLock_ ? 1 : 0);
  ui.Page("plot", !isLock_ && StoryIsOpen(hero.idgroup) ? 1 : 0);
  ui["btnLeft"].Show(Index() > 0);
  ui["btnRight"].Show(Index() + 1 < std::ssize(heroList_));

  ShowFigure();
  ui["recordPage"].As<HeroAchivesRecordPage>().InitData(hero, entry, !isLock_, ui["pos"]);
  if (!isLock_) ui["infoPage"].As<HeroAchivesInfoPage>().InitData(hero, entry);
  InitPageReward();
}

void HeroAchiveRecordWindow::ShowCredits(const HeroAchivesTableData& entry) const {
  ui["job"].Text(LocalizedDataTool::GetDescriptById(entry.job));
  const std::string actor = VoiceActorOf(entry), painter = LocalizedDataTool::GetDescriptById(entry.drawer);
  const bool painted = entry.drawer != 0 && painter != "0";
  ui["CVName"].Show(!actor.empty()).Text(actor);
  ui["CVtag"].Show(!actor.empty());
  ui["drawerName"].Show(painted).Text(painter);
  ui["drawertag"].Show(painted);
}

void HeroAchiveRecordWindow::ShowFigure() {
  constexpr float seconds = 0.1f;
  const float from = ConstantDataTool::GetFloatVal("archives_spine_default");
  const float to = ConstantDataTool::GetFloatVal("archives_spine_final") * hero_->drawingScale;
  stand_.Show(*hero_);
  if (isLock_) stand_.Shown()->Play(ConstantDataTool::GetStrVal("hero_piece_spine"));
  stand_.Holder().Scale({from, from}).Zoom({to, to}, seconds);
}

void HeroAchiveRecordWindow::InitPageReward() const {
  const auto missions = ArchiveMissions(hero_->idgroup);
  ui.Page("reward", missions ? 1 : 0);
  ui["rewardPage"].As<HeroAchivesRewardPage>().InitData(missions.value_or(std::vector<MissionPtr>()));
  SetUpdateNotice();
}

/// The package has turned to the button's page, whatever it is called.
void HeroAchiveRecordWindow::OnClickLockableTab() const {
  if (!isLock_) return;
  ui.Page("page", "ability");
  Windows().ShowPopWarningByIndex("HERO_INFO_LOCK");
}

void HeroAchiveRecordWindow::OnCloseButton() {
  if (fromArchive_ && Windows().CheckBackWindowPage()) {
    Close();
  } else {
    Windows().GoToPage(WindowPage::HeroAchivesWindow, HeroAchivesPageArgs{hero_ ? hero_->colorQuality - HQ_N : 0});
  }
  AudioManager::Instance().StopVoice();
}

}  // namespace vextor
