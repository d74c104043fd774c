#include "game/instance/ui/ChallengeInstanceWindow.h"

#include "framework/windows/UIManager.h"
#include "game/instance/ChallengeInstanceDataManage.h"

namespace vextor {
namespace {

Refusal WhyClosed(const InstanceUnlockTableData& rule) {
  if (Refusal refusal = WhyTooLow(rule)) return refusal;
  if (!CanUnLockByLevel(rule)) return Refusal::Because(rule.lockprompt);
  return rule.oddevenopen <= 2 ? WhyNotToday(rule) : Refusal();
}

}  // namespace

ChallengeInstanceWindow::ChallengeInstanceWindow()
    : InstancePage(ChallengeInstanceDataManage::Instance().backEnforceWindowsType) {}

void ChallengeInstanceWindow::OnInit() {
  Content("ChallengeInstanceWindow", "ChallengeInstanceWindow", "ChallengeInstanceWindow");
  BindPage("adventureChallenge");
  using enum InstanceLevel::Company;
  for (const auto& [button, company] : {std::pair{"startOne", Alone}, {"startMultiple", TeamRoom}}) {
    ui[button].Click([this, company = company] {
      if (chosen_) OnClickRequestEnterChallengrRoom(*chosen_, company);
    });
  }
}

void ChallengeInstanceWindow::InitData(const EventArgs& args) {
  InstancePage::InitData(args);
  if (Windows().GetCurPageWindow() == this) AfterInitEnd();
}

// Only a page that is current can be come back to from the team page.
void ChallengeInstanceWindow::AfterInitEnd() {
  if (const auto level = TakeLevelToRepeat()) OnClickRequestEnterChallengrRoom(*level, InstanceLevel::Company::Alone);
}

std::vector<InstancePage::Type> ChallengeInstanceWindow::Types() const {
  constexpr int rowsLookedAt = 4;
  std::vector<Type> types;
  for (int place = 0; place < rowsLookedAt; ++place) {
    const auto* row = RowAt(Table<ChallengeInstanceDataSet>().ChallengeInstanceList, place);
    if (row && row->instancetype == SCENE_TYPE_CHANLLENGE) types.push_back({row, ChallengeOpening(UnlockRuleOf(*row))});
  }
  return types;
}

void ChallengeInstanceWindow::DrawType(int index, const Node& entry, const Type& type) {
  const int days = UnlockRuleOf(*type.row).oddevenopen;
  entry.Page("openUpTime", !type.opening.open && (days == 1 || days == 2) ? days : 0);
  entry.Click([this, index] { OnClickChallengeType(index); });
}

void ChallengeInstanceWindow::OnClickChallengeLock(const ChallengeInstanceTableData& instance) {
  Refused(WhyClosed(UnlockRuleOf(instance)));
}

void ChallengeInstanceWindow::OnLevelChosen(const InstanceLevel& level) {
  ui.Page("player", level.MeantFor() == InstanceLevel::Company::Alone ? "one" : "Multiple");
}

}  // namespace vextor
