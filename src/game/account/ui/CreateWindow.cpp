#include "game/account/ui/CreateWindow.h"

#include "engine/LogSystem.h"
#include "engine/ui/Packages.h"
#include "framework/GameEngine.h"
#include "framework/network/Send.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/tables/MaskWordDataSet.h"
#include "framework/windows/UIManager.h"
#include "game/account/AccountMessages.h"
#include "game/account/LoginMessages.h"
#include "game/account/RoleName.h"

namespace vextor {
namespace {

constexpr int firstPortrait = 1001;

}  // namespace

void CreateWindow::OnInit() {
  Content("LoginWindow", "CreateWindow");
  isProtectWindow = true;
  ui["text"].Text(LocalizedDataTool::GetString("CREATING_PLAYER"));
  ui["textEnter"].Input().On(NodeEvent::Submit, [this] { ui["btnOk"].Focus(); });
  ui["btnRandom"].Click([this] {
    if (const auto name = RandomRoleName()) ui["textEnter"].Text(*name);
  });
  ui["btnOk"].Click([this] { Commit(); });
  ui["btnClose"].Click([] { GameEngine::Instance().Restart(); });
  ListenWhileOpen(MessageDefine::OnLoginCreateRole, &CreateWindow::AskForName);
}

void CreateWindow::AskForName() {
  ui["textEnter"].Text("");
  ui.Page("state", "normal");
}

void CreateWindow::Commit() {
  const std::string name = ui["textEnter"].Text();
  if (name.empty()) return Windows().ShowPopWarningByIndex("COMMENT_INPUT_EMPERTY");
  if (!IsWellFormedRoleName(name)) {
    Windows().ShowPopWarningByIndex("LOGIN_NAME_ILLEGAL");
    return AskForName();
  }
  if (MaskWordDataSet::Instance().IsMaskWord(name)) return Windows().ShowPopWarningByIndex("COMMENT_SENSITIVE_CONTENT");

  LogSystem::Debug("SendCreateSummoner:{0}", name);
  Send(GameMessage_CGCreateSummoner{.portrait = firstPortrait, .summonername = name});
  ui.Page("state", "wait");
}

}  // namespace vextor
