#include "game/team/ui/EditNameWindow.h"

#include "engine/Utf8.h"
#include "game/common/ForbiddenWords.h"
#include "game/team/TeamRules.h"

namespace vextor {

void EditNameWindow::OnInit() {
  Content("TeamManagerWindow", "ChangeNameWindow");
  ui["OKButton2"].Click([this] { Save(); });
  ui["CancelButton"].Click([this] { Close(); });
}

bool EditNameWindow::IsMatch() {
  const std::string typed = ui["teamName"].Text();
  const bool passes = MayBeTyped(typed);
  if (passes) {
    changeText_ = typed;
  } else {
    ui["teamName"].Text(changeText_);
  }
  return passes;
}

void EditNameWindow::Save() {
  const Node input = ui["teamName"];
  const std::string name = input.Text();
  if (name == args.text) return Close();

  const bool blank = ToCodePoints(name).find_first_not_of(U" \t\n\v\f\r\u00A0\u3000") == std::u32string::npos;
  if (!blank && HasForbiddenWord(name)) {
    Refused("COMMENT_SENSITIVE_CONTENT");
    return;
  }
  if (Refused(blank ? "COMMENT_INPUT_EMPERTY" : !IsTeamName(name) ? "HERO_TEAM_NAME_TOOLONG" : "")) {
    input.Text("");
    return;
  }

  PostEvent(MessageDefine::OnEditName, EditNameArgs{name});
  Close();
}

}  // namespace vextor
