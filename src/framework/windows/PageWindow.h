// A full-screen page. One is current at a time; those left forward wait in the back list.
#pragma once

#include "framework/windows/SmartResWindow.h"
#include "framework/windows/WindowPage.h"

namespace vextor {

/// What the player chose on the result screen of a battle.
enum class FightEndParam { WIN, LOSE, AGAIN, NEXT, EXIT, ENTER_OTHERSYS, PARAMJUMP };

class PageWindow : public SmartResWindow {
 public:
  /// The number it was opened by.
  WindowPage SelfPage() const { return selfPage_; }

  /// One step back, if it is the current page.
  void Close() override;
  bool IsOpaqueFullScreen() override { return true; }
  void ShowAgain() override;

  /// At every entry by number, with what the opener gave.
  virtual void InitData(const EventArgs&) {}

  /// At the very end of an entry that keeps the way back.
  virtual void AfterInitEnd() {}

  /// The player is back: from a later page, an opaque popup or a battle. It brings the page to rest from the mirror,
  /// whatever was under way and whichever popup is gone.
  virtual void Refresh() {}

  /// A transition that turned to it like a leaf has ended.
  virtual void OnCurrent() {}

  /// For whoever drags the page like a leaf, and lets go of it.
  virtual void OnCancelDrag() {}

  /// The player is back from a battle. For pages that go on from its result.
  virtual void RecoverBackup(FightEndParam) { Refresh(); }

  /// False for the pages on which a team is chosen or a result shown: the battle returns to the page below them.
  virtual bool ReturnsAfterBattle() const { return true; }

  /// The connection is back; what the page has sent may have been lost. After the whole state has been fetched anew the
  /// client goes to the city, and then calls OnReconnect, unless this answers true.
  virtual bool OnReconnectFinish() { return false; }
  virtual void OnReconnect() {}

 protected:
  /// Tells the tutorials.
  void Announce() override;

 private:
  friend class UIManager;

  WindowPage selfPage_ = WindowPage::Null;
};

}  // namespace vextor
