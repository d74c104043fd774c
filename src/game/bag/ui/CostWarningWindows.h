// The dialogs that ask before something is spent.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "framework/windows/WarningWindowArg.h"

namespace vextor {

/// Whether to pay, or to sell, so many of an item.
class WarningContainIconWindow : public EnforceWindowOf<WarningContainIconWindowArg> {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override;

  void Answer(Action call, MessageDefine event);
};

/// Whether the piece that is replaced is destroyed (confirm), or taken off at a price (cancel).
class WarningEquipReplaceWindow : public EnforceWindowOf<WarningContainIconWindowArg> {
  void OnInit() override;
  void Refresh() override;

  void Answer(Action call);
};

}  // namespace vextor
