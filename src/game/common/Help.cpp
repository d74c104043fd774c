#include "game/common/Help.h"

#include "framework/windows/UIManager.h"

namespace vextor {

void OpenHelpWindow(std::string page) {
  Windows().OpenEnforceWindow(EnforceWindowPage::HelpWindow, HelpWindowArgs{std::move(page)});
}

void ShowExplainWindow(std::string desId) {
  Windows().OpenEnforceWindow(EnforceWindowPage::ExplainTipWindow, ExplainTipWindowArg{std::move(desId)});
}

}  // namespace vextor
