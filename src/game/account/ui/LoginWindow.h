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

  void OnGetAnnouncement(const EventArgs& args);
  void SetFirstState();
  void OpenAnnouncement();

  /// Whether the publisher's service may be asked to sign in now; if so, that counts as an attempt.
  bool BeginAttempt();
  void Continue();
  void DevelopmentLogin();
  void OnLoginFail(const EventArgs& args);
  /// After a failure: to where signing in begins.
  void OfferLogin();

  void OnGetServerList(const ServerListDataAgs& list);
  void SetDefaultServer(const serverinfo* server);
  void OnClickStartGame();

  EventArgs announcement_;
  ServerListDataAgs serverList_;
  std::optional<serverinfo> choosedServer_;
  std::optional<double> attemptBegan_;  // real time; none when no attempt is under way
  bool startGameClicked_ = false;
};

}  // namespace vextor
