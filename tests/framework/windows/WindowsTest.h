// The fixture for tests of the window manager: every number opens a window that writes down what happens to it.
#pragma once

#include "engine/ui/Stage.h"
#include "framework/windows/UIManager.h"
#include "tests/support/FrameworkTest.h"

namespace vextor {

using Lines = std::vector<std::string>;

class WindowsTest : public FrameworkTest {
 protected:
  template <class Kind>
  class Probe : public Kind {
   public:
    explicit Probe(Lines& journal) : journal_(journal) {}

    void OnInit() override {
      this->Content("Probe");
      Note("OnInit");
    }
    void OnShown() override { Note("OnShown"); }
    void OnHide() override { Note("OnHide"); }
    void DisposeData() override { Note("DisposeData"); }

    using Kind::life, Kind::whileOpen, Kind::whileShown;

   protected:
    void Note(std::string_view what) { journal_.push_back(Format("{0} {1}", this->Name(), what)); }

   private:
    Lines& journal_;
  };

  struct Page : Probe<PageWindow> {
    using Probe::Probe;
    void InitData(const EventArgs&) override { Note("InitData"); }
    void AfterInitEnd() override { Note("AfterInitEnd"); }
    void Refresh() override { Note("Refresh"); }
    void RecoverBackup(FightEndParam param) override { Note(Format("RecoverBackup {0}", param)); }
    bool ReturnsAfterBattle() const override { return SelfPage() != WindowPage::NormalPVETeamWindow; }
  };

  struct Popup : Probe<EnforceWindow> {
    using Probe::Probe;
    void SetData(const EventArgs&) override { Note("SetData"); }
    bool IsOpaqueFullScreen() override { return SelfPage() == EnforceWindowPage::TeamSelectionWindow; }
  };

  WindowsTest() {
    for (WindowPage page{}; page != WindowPage::Length; page = WindowPage{static_cast<int>(page) + 1}) {
      if (IsWindow(page)) client.windows.pages[page] = [this] { return std::make_shared<Page>(journal); };
    }
    for (EnforceWindowPage popup{}; popup != EnforceWindowPage::Length;
         popup = EnforceWindowPage{static_cast<int>(popup) + 1}) {
      if (IsWindow(popup)) client.windows.popups[popup] = [this] { return std::make_shared<Popup>(journal); };
    }
    client.windows.loggedIn = [this] { return loggedIn; };
    Start();
  }
  ~WindowsTest() override { engine.reset(); }

  static Page& Enter(WindowPage page) { return dynamic_cast<Page&>(*Windows().GoToPage(page)); }
  static Popup& Open(EnforceWindowPage popup) { return dynamic_cast<Popup&>(*Windows().OpenEnforceWindow(popup)); }

  /// What has happened since the last call.
  Lines Happened() { return std::exchange(journal, {}); }

  /// The windows that show, the topmost last.
  static Lines Showing() {
    Lines names;
    for (const Window* window : Stage::Instance().Windows()) names.push_back(window->Name());
    return names;
  }

  Lines journal;
  bool loggedIn = false;
};

}  // namespace vextor
