// The login page: the announcement, signing in, the chosen server and the button that starts the game.
#pragma once

#include "framework/windows/PageWindow.h"
#include "framework/windows/ScreenFit.h"
#include "game/account/AccountEvents.h"
#include "game/account/ServerListDataAgs.h"

namespace vextor {

class LoginWindow : public PageWindow {
 public:
  /// For scripts, and a package that has no anchors.
  void ChangeUIFix() const { ChangeLoginUIFix(ui); }

 private:
  /// The pages of the controller "loginstate".
  enum class EWndState { Notice, SDKLogin, ServerList, YYB };

  void OnInit() override;
  void OnShown() override;
  void BindButtons();
  void ListenToLogin();
  void ChangeWindowState(EWndState state);

  /// `ask` sends a request. The connection may have idled away while the player was reading; then there is a new one.
  void AskLoginServer(Action ask);
  void AskForAnnouncement();
  /// Until the login server has answered once, no way of signing in is open: a tap asks it again.
  bool Announced();
  void OnGetAnnouncement(const EventArgs& args);
  void SetFirstState();
  void OpenAnnouncement();

  /// False while the last attempt to sign in, or to hear the announcement, is under way.
  bool BeginAttempt();
  /// Not every service tells how its attempt has ended. After a while it is over all the same, unless a server is at
  /// it.
  Routine Attempt();
  void AwaitServerList();
  void Continue();
  void DevelopmentLogin();
  void OnLoginFail(const EventArgs& args);
  /// Ends the attempt. As long as there is no list of servers, the page goes back to where signing in begins.
  void OfferLogin();

  void OnGetServerList(const ServerListDataAgs& list);
  void SetDefaultServer(const serverinfo* server);
  void OnClickStartGame();

  EventArgs announcement_;
  ServerListDataAgs serverList_;
  std::optional<serverinfo> choosedServer_;
  Action question_;  // to the login server, once it is connected
  RoutineHandle attempt_;
  bool startGameClicked_ = false;
};

}  // namespace vextor
