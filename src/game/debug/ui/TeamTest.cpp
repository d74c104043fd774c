/*
 * Posts the events that change and submit the team, and listens to the keyboard for as long as the
 * window exists, so that Home can bring it back while it is hidden.
 */
#include "game/debug/ui/TeamTest.h"

#include "engine/LogSystem.h"
#include "engine/device/Input.h"
#include "engine/ui/Stage.h"
#include "framework/windows/UIManager.h"

namespace vextor {

TeamTest::TeamTest()
    : ToolWindow("TeamTest"), keys_(Input::Instance().key.Connect(std::bind_front(&TeamTest::OnKey, this))) {
  constexpr int teams = 4;
  for (int team = 1; team <= teams; ++team) {
    ui[Format("team{0}", team)].Text(Format("TEAM {0} : ", team)).Click([team] {
      LogSystem::Debug("Change to team {0} : ", team);
      PostEvent(MessageDefine::OnChangeMainTeam, IntArg{team});
    });
  }
  ui["submit"].Text("Submit").Click([] {
    LogSystem::Debug("Submit");
    PostEvent(MessageDefine::OnSubmitEditorTeam);
  });
}

void TeamTest::OnKey(const KeyEvent& event) {
  // Repeats are dropped, or holding Home down would show and hide the window in turn. While
  // something has the focus the keys belong to it, so a b typed into an input does not go back.
  if (!event.down || event.repeated || Stage::Instance().Focused()) return;
  if (event.key == Key{'b'}) Windows().OnClickMachineBack();
  if (event.key != Key::Home) return;
  if (IsShowing()) {
    Hide();
  } else {
    Show();
  }
  LogSystem::Debug("isOpenTeamEditor : {0}", IsShowing());
}

}  // namespace vextor
