#include "practice/Visitor.h"

#include "engine/ui/Stage.h"
#include "framework/GameEngine.h"
#include "framework/network/NetworkSystem.h"
#include "framework/windows/UIManager.h"
#include "game/player/ServerDataManager.h"

namespace vextor::practice {
namespace {

// Seconds.
constexpr double patience = 180;
constexpr double betweenTaps = 0.25;

Node Find(std::string_view window, std::string_view path) {
  const auto node = Stage::Instance().FindNode(window, path);
  return node ? *node : Node();
}

bool Tap(std::string_view window, std::string_view path) {
  return Stage::Instance().Tap(Find(window, path)).has_value();
}

bool Type(std::string_view window, std::string_view path, std::string_view text) {
  return Stage::Instance().Type(Find(window, path), text).has_value();
}

}  // namespace

Result<> Visitor::GoToCity() { return GoUntil(InCity); }

Result<> Visitor::GoUntil(const std::function<bool()>& arrived) {
  for (double waited = 0; waited < patience; waited += betweenTaps) {
    if (Pause(arrived)) return {};
    Act();
  }
  const std::vector<Window*> windows = Stage::Instance().Windows();
  return Fail("stuck before {0}", windows.empty() ? "an empty screen" : windows.back()->Name());
}

bool Visitor::Pause(const std::function<bool()>& arrived) const {
  Loop& loop = Loop::Instance();
  if (!hurry) return loop.AdvanceUntil(arrived, betweenTaps);
  if (loop.AdvanceUntil(arrived, Loop::simulatedFrame)) return true;  // such a frame waits for background work
  loop.Step(betweenTaps - Loop::simulatedFrame);
  return arrived();
}

bool Visitor::InCity() {
  const Stage& stage = Stage::Instance();
  return GameEngine::Instance().IsInMainCity() && NetworkSystem::Instance().IsConnected() && Mirror().bLoadFinish &&
         stage.inputEnabled && Windows().GetCurPageWindow() &&
         std::ranges::none_of(std::array{"LoadingWindow", "TurningWaitWindow", "WarningWindow"},
                              [&](const char* cover) { return stage.FindWindow(cover); });
}

bool Visitor::Act() {
  return Confirm("WarningWindow", "Des", "OKButton1") || Confirm("WarningWindow", "Des", "OKButton2") ||
         Confirm("ResUpdateWindow", "WarningWindow/textNum", "WarningWindow/btnOk") ||
         Tap("AnnouncementWindow", "btnClose") || NameRole() || Tap("ServerChooseWindow", "listServerChoose/0") ||
         Tap("ServerChooseWindow", "btnClose") || Tap("AgreementWindow", "btnAgree") ||
         (Type("LoginWindow", "NameInput", account_) && Tap("LoginWindow", "neginButton")) ||
         (Find("LoginWindow", "btnDistrict").PageName("Circumstance") == "offline" &&
          Tap("LoginWindow", "btnDistrict")) ||
         (!Find("LoginWindow", "selectButton").Selected() && Tap("LoginWindow", "selectButton")) ||
         Tap("LoginWindow", "beginButton") || Tap("LoginWindow", "QQLoginBtn") || Tap("LoginWindow", "btnNullbutton") ||
         Tap("TipItemWindow", "bgBlack");  // it lies above the dialogs
}

bool Visitor::NameRole() {
  if (!Type("CreateWindow", "textEnter", roleName_) || !Tap("CreateWindow", "btnOk")) return false;
  roleName_ += 'a';  // for another try, should somebody have that name
  return true;
}

bool Visitor::Confirm(std::string_view window, std::string_view text, std::string_view button) {
  std::string question = Find(window, text).Text();
  if (!Tap(window, button)) return false;
  questions.push_back(std::move(question));
  return true;
}

}  // namespace vextor::practice
