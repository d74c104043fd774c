#include "framework/windows/EnforceWindow.h"

#include "framework/windows/UIManager.h"

namespace vextor {

void EnforceWindow::Close() { Windows().CloseEnforceWindow(*this); }

void FreeWindow::Close() { Windows().CloseLuaWindow(*this); }

}  // namespace vextor
