#include "game/instance/activity/ActivityInstanceWindow.h"

#include "engine/ui/Scrolling.h"
#include "framework/audio/AudioManager.h"
#include "framework/time/FollowClock.h"
#include "framework/windows/UIManager.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/bag/Shortage.h"
#include "game/bag/ui/ResourceBar.h"
#include "game/common/CommonEnum.h"
#include "game/common/Help.h"
#include "game/story/LevelTables.h"
#include "game/team/LevelTeamArgs.h"

namespace vextor {
namespace {

std::vector<const ActivityInstanceTableData*> OpenOnes() {
  std::vector<const ActivityInstanceTableData*> open;
  for (const ActivityInstanceData& instance : ActivityInstanceData::Listed()) {
    if (instance.IsOpen()) open.push_back(instance.tableData);
  }
  return open;
}

Refusal WhyClosed(const ActivityInstanceData& instance) {
  if (instance.IsNotShow()) return "ACTIVITY_INSTANCE_CLOSE";
  return instance.IsOpen() ? instance.WhyTooLow() : "ACTIVITYINSTANCE_ONLY_DISPLAY";
}

}  // namespace

void ActivityInstanceWindow::OnInit() {
  for (const char* icons : {"UIRes/MaterialIcon", "UIRes/HeroIcon", "UIRes/EquipIcon"}) AddPackage(icons);
  Content("ActivityInstanceWindow", "ChooseWindow", "ChooseWindow_Fit");
  ui["FanhuiFanhui"].Click([this] { OnClickBackButton(); });
  ui["helpBtn"].Click([] { OpenHelpWindow("adventureWelfare"); });
  Listen(MessageDefine::OnBuyStaminaRET, &ActivityInstanceWindow::UpdateData);
  Listen(MessageDefine::OnPlotInfoRet, [this] {
    if (OpenedCard()) OpenedCard()->UpdateBiographyData();
  });
}

void ActivityInstanceWindow::InitData(const EventArgs& args) {
  BuildList();
  ui.Play("t0");
  again_ = args.As<IntArg>() ? Table<LevelDataSet>().GetLevelInfo(args.As<IntArg>()->intValue) : nullptr;

  const int wanted = ValueOf(args.As<ActivityInstanceWindowArgs>(), &ActivityInstanceWindowArgs::instanceId);
  const CmptInstance* named = FindEntry([wanted](const ActivityInstanceData& instance) {
    return wanted != 0 && wanted == (instance.IsPlot() ? instance.tableData->id : instance.tableData->levelgroup);
  });
  if (named) OpenItem(*named);
}

/// Also where the instance has ended meanwhile, and may not be listed any more.
void ActivityInstanceWindow::AfterInitEnd() {
  const LevelInfoData* level = std::exchange(again_, nullptr);
  const auto* row = ActivityInstanceData::WithLevel(level).tableData;
  if (!row) return;
  const bool fights = OnClickFight(*row, *level);
  const CmptInstance* entry = FindEntry([row](const ActivityInstanceData& one) { return one.tableData == row; });
  if (!entry || Refused(WhyClosed(entry->instanceData))) return;
  ShowOpened(entry->ui);
  if (!fights && OpenedCard()) OpenedCard()->FirstOpenCheck();
}

void ActivityInstanceWindow::UpdateData() {
  ShowResources();
  if (!opened_) return;
  for (const CmptInstance* entry : Entries()) entry->DeepInit();
  if (!opened_.As<CmptInstance>().instanceData.IsOpen()) {
    ShowOpened({});
    return OnClickBackButton();
  }
  if (OpenedCard()) OpenedCard()->FirstOpenCheck();
}

void ActivityInstanceWindow::OnClickBackButton() {
  if (opened_) return ShowOpened({});
  HideSpine();
  PageWindow::Close();
}

void ActivityInstanceWindow::HideSpine() const {
  for (CmptInstance* entry : Entries()) entry->Hide();
}

void ActivityInstanceWindow::ShowResources() const {
  auto& bar = ui["resBar"].As<ResourceBar>();
  bar.Clear();
  bar.Add(CommonEnum::Currency1Id);
  bar.AddStamina();
}

void ActivityInstanceWindow::BuildList() {
  const CardActions actions{.fight = [this](auto& instance, auto& level) { OnClickFight(instance, level); },
                            .launch = [this](auto& plot) { launcher_.Launch(plot); }};
  const Node list = ui["listChoose"].Clear();
  for (const ActivityInstanceData& instance : ActivityInstanceData::Listed()) {
    CmptInstance& entry = list.Add<CmptInstance>();
    entry.InitData(instance, actions);
    entry.InitSpine();
    entry.ui.Click([this, &entry] { OpenItem(entry); });
  }
  ShowOpened({});

  // Behind an opened card the list stays until the player is back.
  const auto inView = [this] { return IsShowing() && !opened_; };
  const auto rebuild = [this] { BuildList(); };
  openings_.Restart(life, FollowClock(OpenOnes, rebuild, inView));
}

std::vector<CmptInstance*> ActivityInstanceWindow::Entries() const {
  std::vector<CmptInstance*> entries;
  const Node list = ui["listChoose"];
  for (int index = 0; index < list.Count(); ++index) entries.push_back(&list[index].As<CmptInstance>());
  return entries;
}

CmptInstance* ActivityInstanceWindow::FindEntry(const std::function<bool(const ActivityInstanceData&)>& test) const {
  CmptInstance* found = nullptr;
  for (CmptInstance* entry : Entries()) {
    if (entry->instanceData.tableData && test(entry->instanceData)) found = entry;
  }
  return found;
}

void ActivityInstanceWindow::OpenItem(const CmptInstance& entry) {
  if (entry.ui == opened_ || Refused(WhyClosed(entry.instanceData))) return;
  entry.DeepInit();  // its time may have come while the page was showing
  ShowOpened(entry.ui);
  AudioManager::Instance().PlayUIEffectVoic("openMap");
  if (entry.card) entry.card->FirstOpenCheck();
}

void ActivityInstanceWindow::ShowOpened(const Node& entry) {
  opened_ = entry;
  for (const CmptInstance* each : Entries())
    each->ui.Page("state", each->ui == entry ? 1 : 0).Show(!entry || each->ui == entry);
  LetFingersScroll(ui["listChoose"].ScrollOffset({}), !entry);
}

bool ActivityInstanceWindow::OnClickFight(const ActivityInstanceTableData& instance, const LevelInfoData& level) const {
  if (level.consumeProp1 != 0 && !CheckMaterialIsFull(level.consumeProp1, 1)) return false;
  if (ItemSetMsgCtrl::GetItemNumById(CommonEnum::StaminaId) < 1) {
    Windows().ShowPopWarningByIndex("PHYSICAL_SHORT");
    return false;
  }
  const SceneTypeEnum type{instance.instancetype};
  if (type == SCENE_TYPE_ACTIVITYEXP || type == SCENE_TYPE_ACTIVITYGOLD || type == SCENE_TYPE_ACTIVITYFASHIONHERO) {
    Windows().GoToPage(WindowPage::ActivityInstancePVETeamWindow,
                       LevelTeamArgs{.sceneId = level.id, .sceneType = type, .instanceId = instance.id});
  }
  Windows().CloseEnforceWindow(EnforceWindowPage::PopWarningWindow);
  return true;
}

}  // namespace vextor
