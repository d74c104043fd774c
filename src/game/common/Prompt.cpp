/*
 * Fills the text of a key with the messages and opens the prompt window with it; if the result is
 * empty, it logs the key and opens nothing.
 */
#include "game/common/Prompt.h"

#include "engine/LogSystem.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/windows/UIManager.h"

namespace vextor {

void ShowPromptByDesId(std::string_view key, const std::vector<std::string>& msgs) {
  const std::string text =
      FormatList(LocalizedDataTool::GetString(key), std::vector<FormatArg>(msgs.begin(), msgs.end()));
  if (text.empty()) return LogSystem::Error("Des {0} is null", key);
  Windows().OpenEnforceWindow(EnforceWindowPage::PromptWindow, PromptWindowArgs{text});
}

}  // namespace vextor
