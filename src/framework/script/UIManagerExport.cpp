#include "framework/script/UIManagerExport.h"

#include "engine/LogSystem.h"
#include "engine/draw/Picture.h"
#include "engine/lua/LuaClass.h"
#include "engine/ui/Stage.h"
#include "framework/GameEngine.h"
#include "framework/audio/AudioManager.h"
#include "framework/script/LuaWindow.h"
#include "framework/script/NamedWindow.h"
#include "framework/script/ScriptedWindows.h"
#include "framework/tables/InterfaceTables.h"
#include "framework/windows/LoadingManager.h"
#include "framework/windows/UIManager.h"
#include "framework/windows/WindowTargets.h"

namespace vextor {
namespace {

using Manager = UIManager;
using Flag = std::optional<bool>;  // a script may leave it out

History HistoryOf(Flag next) { return next.value_or(true) ? History::Keep : History::Restart; }

/// The window that a script has opened, as it keeps it.
auto Opened(Manager& manager, const SmartResWindow* window, const EventArgs& args) {
  const bool scripted = dynamic_cast<const LuaPageWindow*>(window) || dynamic_cast<const LuaEnforceWindow*>(window);
  if (window && !scripted && args.As<LuaValue>())
    LogSystem::Error("{0} does not look into a plain table: it takes a record, as WarningWindowArg{{...}}",
                     window->Name());
  return manager.Watch(window);
}

void ExportPages(Client& client) {
  client.Export<Manager>()
      .Members<&Manager::BackMainCity, &Manager::CheckBackWindowPage, &Manager::ParamJumpFix, &Manager::BackupPage,
               &Manager::ClearBackupPage, &Manager::RecoverBackupPage, &Manager::NextWindow, &Manager::PreWindow>()
      .Function("GoToPage",
                [](Manager& manager, WindowPage page, const EventArgs& args, Flag next, Flag /*flip*/) {
                  return Opened(manager, manager.GoToPage(page, args, HistoryOf(next)), args);
                })
      .Function("ParamJump",
                [](Manager& manager, std::string_view jump, Flag next) { manager.ParamJump(jump, HistoryOf(next)); })
      .Function("OpenWindow",
                [](Manager& manager, WindowPage page, const EventArgs& args) {
                  return Opened(manager, manager.OpenWindow(page, args), args);
                })
      .Function("OpenWindow",
                [](Manager& manager, SmartResWindow& window) {  // the manager has it from its making
                  window.Show();
                  return manager.Watch(&window);
                })
      .Function("OpenBackWindowPage",
                [](Manager& manager, Flag /*flip*/, const LuaValue& /*page*/, Flag isStoryBack) {
                  return manager.OpenBackWindowPage(isStoryBack.value_or(false) ? 2 : 1);
                })
      .Function("GetCurPageWindow", [](Manager& manager) { return manager.Watch(manager.GetCurPageWindow()); })
      .Function("SetbackupPage", [](Manager& manager, SmartResWindow* window) {
        if (!window) return manager.ClearBackupPage();
        auto* const page = dynamic_cast<PageWindow*>(window);
        if (!page) throw LuaError("that is no page");
        manager.SetbackupPage(*page);
      });
}

void ExportPopups(Client& client) {
  const auto openLuaWindow = [](Manager& manager, const std::string& module, std::optional<LuaValues> param) {
    const auto* window = static_cast<LuaWindow*>(
        manager.OpenLuaWindow(module, param ? LuaEnforceWindowArgs{std::move(*param)} : EventArgs()));
    return window ? window->Self() : LuaValue();
  };
  client.Export<Manager>()
      .Members<&Manager::CloseAllEnforceWindow, &Manager::ClearAllEnforceWindow, &Manager::IsEnforceWindowOpen,
               &Manager::GetTopEnforceWindowSortingOrder, &Manager::CloseAllLuaWindow>()
      .Property("enableDrag", &Manager::EnableDrag)
      .Function("OpenEnforceWindow",
                [](Manager& manager, EnforceWindowPage popup, bool isSingle, const EventArgs& args) {
                  auto* const window =
                      isSingle ? manager.OpenSingleEnforceWindow(popup, args) : manager.OpenEnforceWindow(popup, args);
                  return Opened(manager, window, args);
                })
      .Function("OpenEnforceWindow",
                [](Manager& manager, EnforceWindowPage popup, const EventArgs& args) {
                  return Opened(manager, manager.OpenEnforceWindow(popup, args), args);
                })
      .Function("CloseEnforceWindow", [](Manager& manager) { manager.CloseEnforceWindow(); })
      .Function("CloseEnforceWindow",
                [](Manager& manager, EnforceWindowPage popup) { manager.CloseEnforceWindow(popup); })
      .Function("CloseEnforceWindow",
                [](Manager& manager, SmartResWindow& window) {
                  if (auto* popup = dynamic_cast<EnforceWindow*>(&window)) manager.CloseEnforceWindow(*popup);
                })
      .Function("OpenLuaWindow", openLuaWindow)
      .Function("CloseLuaWindow", [](Manager& manager, LuaWindow& window) { manager.CloseLuaWindow(window); });
}

/// What pages and popups of the client have done for them, or do for each other. Free windows may want it.
void ExportInside(Client& client) {
  client.Export<Manager>()
      .Function("PlayMusic",
                [](Manager&, const LuaValue& window) {
                  const std::string track = AskForWindow(
                      window, [](auto number) { return Table<WindowMusicDataSet>().GetWindowMusicData(number); });
                  if (!track.empty()) AudioManager::Instance().PlayMusic(track);
                })
      .Function("BackupEnforceWindowPage",
                [](Manager& manager, EnforceWindowPage popup) { manager.backuEenforceWindows = popup; })
      .Function("ClearBackupEnforceWindowPage",
                [](Manager& manager) { manager.backuEenforceWindows = EnforceWindowPage::Null; })
      // It leaves all texts as they are, like ChineseStringUtility.ToTraditional.
      .Function("CheckUIToTraditional", [](Manager&, const Node&) {})
      .Function("GetChildPos",
                [](Manager&, std::string_view window, std::string_view path, Flag isSoft) {
                  return GetChildPos(GetChildGObj(window, path),
                                     isSoft.value_or(false) ? GuideKind::Soft : GuideKind::Hard);
                })
      // Every window fits itself.
      .Function("SetWinContentScaler", [](Manager&, const std::optional<Node>&, const std::optional<Node>&) {});
}

void ExportDialogs(Client& client) {
  const auto ask = [](Manager& manager, std::string_view key, Action confirm, Action cancel, Flag haveTipFlag) {
    manager.ShowWarning({.text = LocalizedDataTool::GetString(key),
                         .style = WarningStyle::ConfirmCancel,
                         .confirmCall = std::move(confirm),
                         .cancelCall = std::move(cancel),
                         .haveTipFlag = haveTipFlag.value_or(false)});
  };
  const auto askWithBox = [](Manager& manager, std::string_view key, std::string_view tipKey, Action confirm,
                             Action notSelect, Action cancel, Flag saveSelect, Flag haveTipFlag) {
    manager.ShowWarning({.text = LocalizedDataTool::GetString(key),
                         .style = WarningStyle::ConfirmCancel,
                         .confirmCall = std::move(confirm),
                         .cancelCall = std::move(cancel),
                         .haveTipFlag = haveTipFlag.value_or(true),
                         .warningTipText = LocalizedDataTool::GetString(tipKey),
                         .notSelectCall = std::move(notSelect),
                         .save = saveSelect.value_or(true)});
  };
  client.Export<Manager>()
      .Members<&Manager::ShowComfirmWarning, &Manager::ShowComfirmWarningByIndex, &Manager::ShowComfirmWarningWithIcon,
               &Manager::ShowWarningWithIcon, &Manager::ShowPropsWarningWithIcon,
               &Manager::ShowReplaceWarningWithIcon>()
      .Function("ShowPopWarning", [](Manager& manager, int descriptionId) { manager.ShowPopWarning(descriptionId); })
      .Function("ShowPopWarning", [](Manager& manager, std::string text) { manager.ShowPopWarning(std::move(text)); })
      .Function("ShowPopWarningByIndex",
                [](Manager& manager, std::string_view key) { manager.ShowPopWarningByIndex(key); })
      .Function("ShowWarningByIndex", ask)
      .Function("ShowWarningBySelect", askWithBox)
      .Function("ShowWarningForLua",
                [](Manager& manager, const LuaTable& table, std::string text, LuaFunction confirm, LuaFunction cancel) {
                  manager.ShowWarning(
                      std::move(text), [=] { confirm(table); }, [=] { cancel(table); });
                })
      .Function("ShowWarning",
                [](Manager& manager, WarningWindowArg args, Flag isSingle) {
                  if (isSingle.value_or(false)) return manager.ShowSingleWarning(std::move(args));
                  manager.ShowWarning(std::move(args));
                })
      .Function("ShowWarning", [](Manager& manager, std::string text, Action confirm, Action cancel) {
        manager.ShowWarning(std::move(text), std::move(confirm), std::move(cancel));
      });
}

void ExportTextures(Client& client) {
  using T = UITextureManager;
  client.Export<T>()
      .Members<&T::GetLocalizationTexture, &T::UnloadPath, &T::UnloadAll, &T::FreeMemory, &T::HeroPath,
               &T::SecretAreaPath, &T::SecretAreaRoadPath, &T::StoryPath, &T::StoryCover, &T::Loading,
               &T::ChallengePath, &T::Guide, &T::SearchGods, &T::HeroPhotoBackground, &T::InfiniteTower, &T::PVP,
               &T::Gacha, &T::Plot>()
      .Function("GetTexture", [](T& textures, std::string_view folder, std::optional<std::string> name) {
        return textures.GetTexture(folder, name.value_or(""));
      });
  client.Export<Manager>().Members<&Manager::textureManager>();
  client.Export<Node>().Function("Icon",
                                 [](const Node& node, T::Texture texture) { return node.Icon(std::move(texture)); });
}

}  // namespace

void ExportUIManager(Client& client) {
  ExportPages(client);
  ExportPopups(client);
  ExportInside(client);
  ExportDialogs(client);
  ExportTextures(client);
  client.Export<Manager>()
      .Members<&Manager::GetTopWindowName, &Manager::OnClickMachineBack, &Manager::OnAndroidBack, &Manager::ClearAllUI,
               &Manager::FreeMemory, &Manager::FreeRecycle, &Manager::EnableGaussianBlur, &Manager::DisableGaussianBlur,
               &Manager::StartGaussianBlurEffect, &Manager::StopGaussianBlurEffect, &Manager::curFixRate>()
      .Property(
          "enableInput", [](Manager&) { return Stage::Instance().inputEnabled; },
          [](Manager&, bool on) { Stage::Instance().inputEnabled = on; })
      .Function("GetCurTopWindow", [](Manager& manager) { return manager.Watch(manager.GetCurTopWindow()); })
      .Function("GetWindowByName",
                [](Manager& manager, std::string_view name) { return manager.Watch(manager.GetWindowByName(name)); })
      .Function("RemoveWindow",
                [](Manager&, SmartResWindow* window) {
                  if (window) window->Dispose();
                })
      .Function("GetChildGObj",
                [](Manager&, std::string_view window, std::string_view path) { return GetChildGObj(window, path); });
  client.Export<LoadingManager>().Members<&LoadingManager::pvpLoadWin>();
  client.Export<GameEngine>()
      .Static("UIManager", Manager::Find)
      .Static("uiManager", Manager::Find)
      .Static("loadingMgr", LoadingManager::Find)
      .Function("OnQut", [](GameEngine&) {
        if (Manager* const manager = Manager::Find()) manager->AskToQuit();
      });
}

}  // namespace vextor
