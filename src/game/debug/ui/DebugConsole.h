// The testers' console: a tab at the screen's edge opens the game master's commands and the switches of the other
// tools. It owns them all, and exists only with GameEngine's useDebugConsole.
#pragma once

#include "game/debug/ui/AttTestWindow.h"
#include "game/debug/ui/Overlays.h"
#include "game/debug/ui/TeamTest.h"

namespace vextor {

class DebugConsole : public ToolWindow, public Single<DebugConsole> {
 public:
  DebugConsole();

  /// As if the line had been typed; tells whether it was a command.
  bool Execute(const std::string& line);

 private:
  void BindSwitches();
  void OpenPanel();
  void ClosePanel();
  /// Those whose name holds the first word of the input.
  void ListCommands();

  AttTestWindow attributes_;
  TeamTest teamTest_;
  std::optional<Fps> fps_;
  std::optional<MemoryDebug> memory_;
};

}  // namespace vextor
