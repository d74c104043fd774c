#include "game/hero/ui/archive/HeroAchivesWindow.h"

#include "framework/GameEngine.h"
#include "framework/audio/AudioManager.h"
#include "framework/windows/UIManager.h"
#include "framework/windows/WindowTargets.h"
#include "game/common/ui/UITool.h"
#include "game/hero/Archive.h"
#include "game/hero/HeroArchiveTables.h"
#include "game/hero/HeroTables.h"
#include "game/mission/ServerMissionDataList.h"
#include "game/player/ServerDataManager.h"
#include "game/unit/ServerHeroData.h"

namespace vextor {

void ShowArchiveBackground(const Node& loader) {
  loader.Icon(Windows().textureManager.GetTexture(UITextureManager::HeroPhotoBackground, "UIBack"));
}

Node RarityTab(const Node& page, int quality) { return page[Format("btn{0}", RarityName(quality))]; }

void HeroAchivesWindow::OnInit() {
  Content("HeroAchives", "AchivesWindow", "AchivesWindow_Fit");
  for (const HeroQuality quality : archivedQualities)
    RarityTab(ui, quality).Click([this, quality] { ReFreshCardList(quality); });
  if (GameEngine::Instance().config.spTest) RarityTab(ui, HQ_UR).Text("UR/XR");
  ui["btnPhoto"].Click([this] {
    Windows().GoToPage(WindowPage::HeroAchiecsPhotoWindow, HeroAchivesRankArgs{.heroQuality = HeroQuality{quality_}});
  });
  ui["btnReturn"].Click([this] {
    const bool drawsWait = fromDraws_ && Windows().CheckBackWindowPage();
    if (drawsWait) {
      Close();
    } else {
      Windows().GoToPage(WindowPage::GachaMainWindow);
    }
    AudioManager::Instance().StopVoice();
  });
}

void HeroAchivesWindow::OnShown() {
  using enum NoticeEnum;
  ShowArchiveBackground(pane["backLoader"]);
  AddBackwardCallEventStackByBtn(ui["btnReturn"]);

  for (const HeroQuality quality : archivedQualities) {
    const Node tab = RarityTab(ui, quality);
    for (const char* mark : {"redDot", "new01"}) tab[mark].Hide();
    RegNotice([tab](bool lit) { tab.Page("new", lit ? "new" : "no"); }, LDotHeroAchivesClass, {quality});
  }
  for (const HeroAchivesTableData& entry : Mirror<ServerHeroData>().GetDisplayHero()) {
    const int group = entry.id;
    const auto complete = [this, group](bool lit) {
      MarkMissions(group, "redDot", lit && Mirror<ServerMissionDataList>().CheckHeroAchiveMissionComplete(group));
    };
    const auto begun = [this, group](bool lit) {
      MarkMissions(group, "new01", lit && Mirror<ServerMissionDataList>().CheckHeroAchiveMissionNew(group));
    };
    RegNotice(complete, LDotHeroAchivesMission, {group});
    RegNotice(begun, LNewHeroAchivesMission, {group});
    RegNotice([this, group](bool lit) { CardOf(group).Page("new", lit ? "new" : "no"); }, LDotHeroAchives, {group});
  }
  SetUpdateNotice();
}

void HeroAchivesWindow::InitData(const EventArgs& args) {
  if (!OnPage(WindowPage::HeroAchivesWindow)) fromDraws_ = OnPage(WindowPage::GachaMainWindow);
  const auto* tab = args.As<HeroAchivesPageArgs>();
  const bool known = tab && tab->rankType >= 0 && tab->rankType < std::ssize(archivedQualities);
  ReFreshCardList(known ? archivedQualities[tab->rankType] : HQ_N);
}

void HeroAchivesWindow::ReFreshCardList(int quality) {
  quality_ = quality;
  heroList_ = ArchiveHeroes(quality);
  ui.Page("rank", RarityName(quality));
  const auto draw = [this](int index, Node card) { DrawCard(card, *heroList_[index]); };
  ui["AchivesPage/cardList"].Rows(heroList_.size(), draw).ScrollTo(0);
  SetUpdateNotice();
}

void HeroAchivesWindow::DrawCard(const Node& card, const HeroMainTableData& hero) {
  const HeroAchivesTableData* entry = Table<HeroAchivesDataSet>().GetHeroAchivesData(hero.idgroup);
  const bool collected = Mirror<ServerHeroData>().HasNormalHero(hero.idgroup);
  card["name"].Text(LocalizedDataTool::GetDescriptById(hero.name));
  card["job"].Text(entry ? LocalizedDataTool::GetDescriptById(entry->job) : "");
  card["draw"].Icon(UITool::GetHeroAchiveIcon(ValueOf(entry, &HeroAchivesTableData::charIcon)));
  card.Page("color", hero.colorQuality).Page("Own", collected ? "Own" : "Not");
  card.Page("plot", collected && StoryIsOpen(hero.idgroup) ? 1 : 0).Page("new", "no");
  for (const char* mark : {"redDot", "new01"}) card[mark].Hide();
  card.Click([this, &hero] {
    Mirror<ServerHeroData>().RemoveNewHeroGroup(hero.idgroup);
    SetUpdateNotice();
    HeroAchivesWinPageArgs shown{hero.id};
    for (const HeroMainTableData* row : heroList_) shown.heroIds.push_back(row->id);
    Windows().GoToPage(WindowPage::HeroAchiveRecordWindow, std::move(shown));
  });
}

Node HeroAchivesWindow::CardOf(int group) const {
  const auto hero = std::ranges::find(heroList_, group, &HeroMainTableData::idgroup);
  return hero == heroList_.end() ? Node() : ui["AchivesPage/cardList"][static_cast<int>(hero - heroList_.begin())];
}

void HeroAchivesWindow::MarkMissions(int group, const char* mark, bool due) const {
  CardOf(group)[mark].Show(due);
  const auto* hero = Table<HeroDataSet>().GetHeroDataByGroupId(group);
  if (due && hero && hero->colorQuality >= HQ_N && hero->colorQuality <= HQ_UR)
    RarityTab(ui, hero->colorQuality)[mark].Show();
}

}  // namespace vextor
