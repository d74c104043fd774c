/*
 * Wires the console's input line, switches and command list together. A submitted line goes
 * through Execute to GMCommandUI, and its outcome is shown before the commands are listed anew; a
 * change of the input lists them too. The switches create and destroy the overlays held in
 * optionals, so a figure is painted just as long as its object exists.
 */
#include "game/debug/ui/DebugConsole.h"

#include "engine/Text.h"
#include "engine/draw/RichText.h"
#include "framework/windows/UIManager.h"
#include "game/debug/GMCommandUI.h"

namespace vextor {

DebugConsole::DebugConsole() : ToolWindow("DebugConsole") {
  const auto submit = [this] { Execute(ui["input"].Text()); };
  ui["input"].Input().On(NodeEvent::Submit, submit).On(NodeEvent::Change, [this] { ListCommands(); });
  ui["run"].Click(submit);
  ui["open"].Click([this] { OpenPanel(); });
  ui["close"].Click([this] { ClosePanel(); });
  BindSwitches();
  Show();
}

void DebugConsole::BindSwitches() {
  const auto bind = [this](std::string_view name, auto turn) {
    const Node box = ui[name].Toggles();
    box.Click([box, turn] { turn(box.Selected()); });
  };
  bind("fps", [this](bool on) {
    fps_.reset();
    if (on) fps_.emplace();
  });
  bind("memory", [this](bool on) {
    memory_.reset();
    if (on) memory_.emplace();
  });
  bind("record", [this](bool on) { attributes_.info.isUse = on; });

  ui["testBattle"].Click([this] {
    ClosePanel();
    Windows().GoToPage(WindowPage::BattleStartWindow);
  });
  // The popup is copied into the closure, since the pair it comes from is gone when the loop ends.
  for (const auto& [button, popup] : {std::pair("testPopup", EnforceWindowPage::TestEnforceWindow),
                                      std::pair("debugPopup", EnforceWindowPage::DebugEnforceWindow)})
    ui[button].Click([this, opened = popup] {
      ClosePanel();
      Windows().OpenEnforceWindow(opened);
    });
}

void DebugConsole::OpenPanel() {
  ui.Page("state", "open");
  ListCommands();
  Show();  // above the other tools
}

void DebugConsole::ClosePanel() { ui.Page("state", "closed").Focus(); }

bool DebugConsole::Execute(const std::string& line) {
  const Result<> done = GMCommandUI::Run(line);
  // The line is escaped because a tester may type brackets, which the rich text would take for
  // tags.
  ui["answer"].Text(EscapeTags(done ? "> " + line : done.error().reason));
  // A refused line stays in the input, so that it can be corrected.
  if (done) ui["input"].Text("");
  ListCommands();
  return done.has_value();
}

void DebugConsole::ListCommands() {
  const std::string typed = ToLower(ui["input"].Text());
  // The word is a view, so the lowered text is kept in a local that outlives it. An input of "Gold
  // 100" lists the commands whose lowered names contain "gold".
  const std::string_view word = Split(Trim(typed), ' ')[0];
  std::vector<const GMCommand*> listed;
  for (const GMCommand& command : GMCommandUI::Commands()) {
    if (ToLower(command.name).find(word) != std::string::npos) listed.push_back(&command);
  }
  // The list is captured by value because rows may be filled after this method has returned. It
  // holds pointers, so the commands themselves must stay where they are.
  ui["commands"].VirtualRows(listed.size(), [this, listed](int i, Node row) {
    const GMCommand& command = *listed[i];
    row["usage"].Text(Format("{0} {1}", command.name, command.parameters));
    row["help"].Text(command.help);
    // The space after the name lets the parameters be typed at once.
    row.Click([this, &command] { ui["input"].Text(Format("{0} ", command.name)).Focus(); });
  });
}

}  // namespace vextor
