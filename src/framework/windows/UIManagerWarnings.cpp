// The manager's ways to open a dialog or a toast.
#include "engine/device/Device.h"
#include "framework/Client.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/windows/UIManager.h"

namespace vextor {

void UIManager::ShowPopWarning(std::string text) {
  if (EnforceWindow* toast = FindEnforceWindow(EnforceWindowPage::PopWarningWindow)) CloseEnforceWindow(*toast);
  OpenEnforceWindow(EnforceWindowPage::PopWarningWindow, WarningWindowArg{.text = std::move(text)});
}

void UIManager::ShowPopWarning(int descriptionId) { ShowPopWarning(LocalizedDataTool::GetString(descriptionId)); }

void UIManager::ShowPopWarningByIndex(std::string_view key) { ShowPopWarning(LocalizedDataTool::GetString(key)); }

void UIManager::ShowWarning(WarningWindowArg args) {
  OpenEnforceWindow(EnforceWindowPage::WarningWindow, std::move(args));
}

void UIManager::ShowWarning(std::string text, Action confirm, Action cancel) {
  ShowWarning({.text = std::move(text),
               .style = WarningStyle::ConfirmCancel,
               .confirmCall = std::move(confirm),
               .cancelCall = std::move(cancel)});
}

void UIManager::ShowWarningByIndex(std::string_view key, Action confirm, Action cancel) {
  ShowWarning(LocalizedDataTool::GetString(key), std::move(confirm), std::move(cancel));
}

void UIManager::ShowComfirmWarningByIndex(std::string_view key, Action confirm) {
  ShowWarning({.text = LocalizedDataTool::GetString(key), .confirmCall = std::move(confirm)});
}

void UIManager::ShowSingleWarning(WarningWindowArg args) {
  EnforceWindow* const before = FindEnforceWindow(EnforceWindowPage::WarningWindow);
  const Action end = before ? std::exchange(before->whenClosed_, nullptr) : nullptr;
  OpenSingleEnforceWindow(EnforceWindowPage::WarningWindow, std::move(args));
  if (end) end();
}

void UIManager::ShowComfirmWarning(std::string text, Action confirm) {
  ShowSingleWarning({.text = std::move(text), .confirmCall = std::move(confirm)});
}

void UIManager::ShowComfirmWarningWithIcon(std::string text, std::vector<int> items, std::vector<BoxShowItem> boxes,
                                           Action confirm) {
  ShowSingleWarning({.text = std::move(text),
                     .confirmCall = std::move(confirm),
                     .showitemList = std::move(items),
                     .showboxList = std::move(boxes)});
}

void UIManager::ShowWarningWithIcon(std::string text, std::vector<int> items, std::vector<BoxShowItem> boxes,
                                    Action confirm) {
  ShowSingleWarning({.text = std::move(text),
                     .style = WarningStyle::ConfirmCancel,
                     .confirmCall = std::move(confirm),
                     .showitemList = std::move(items),
                     .showboxList = std::move(boxes),
                     .haveTwoLineList = true});
}

void UIManager::ShowPropsWarningWithIcon(WarningContainIconWindowArg args) {
  CloseEnforceWindow(EnforceWindowPage::PropsConfirmationWindow);
  OpenEnforceWindow(EnforceWindowPage::PropsConfirmationWindow, std::move(args));
}

void UIManager::ShowReplaceWarningWithIcon(WarningContainIconWindowArg args) {
  CloseEnforceWindow(EnforceWindowPage::WarningEquipReplaceWindow);
  OpenEnforceWindow(EnforceWindowPage::WarningEquipReplaceWindow, std::move(args));
}

void UIManager::AskToQuit() {
  if (registry_.leaveByPublisher()) return;
  ShowWarningByIndex("LOGIN_SIGN_OUT", Device::Quit);
}

}  // namespace vextor
