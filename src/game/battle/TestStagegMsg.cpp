#include "game/battle/TestStagegMsg.h"

#include "framework/windows/PageWindow.h"

namespace vextor {

void TestStagegMsg::SetOfUIProcess(PageWindow& page) const {
  for (const std::string& name : btnsCall) page.ui[name].Press();
}

}  // namespace vextor
