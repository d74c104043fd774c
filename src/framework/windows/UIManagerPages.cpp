// The manager's pages: forward, back, and set aside across a battle.
#include "engine/LogSystem.h"
#include "engine/draw/Picture.h"
#include "engine/lua/Override.h"
#include "engine/ui/Stage.h"
#include "framework/Client.h"
#include "framework/audio/AudioManager.h"
#include "framework/tables/InterfaceTables.h"
#include "framework/windows/ScreenFit.h"
#include "framework/windows/UIManager.h"

namespace vextor {
namespace {

/// A page without a track leaves the music playing, and the city does not start its own over.
void PlayMusic(WindowPage page) {
  const auto& tracks = Table<WindowMusicDataSet>();
  AudioManager& audio = AudioManager::Instance();
  const bool cityIsPlaying = audio.Music().Playing() && tracks.IsMainCityMusic(audio.GetCurMusicName());
  if (page == WindowPage::MainCityWindow && cityIsPlaying) return;
  if (const std::string track = tracks.GetWindowMusicData(page); !track.empty()) audio.PlayMusic(track);
}

}  // namespace

PageWindow* UIManager::GoToPage(WindowPage number, const EventArgs& args, History history) {
  if (PageWindow* current = curPage_; current && current->SelfPage() == number) {
    current->InitData(args);
    return current;
  }

  PageWindow* page = pagePool_.Take(number, &PageWindow::SelfPage);
  if (!page) {
    page = NewPage(number);
    if (!page) return nullptr;
    page->Show();  // InitData needs the content
  }
  page->SetState(SmartResWindow::State::Open);
  if (!page->IsDisposed()) page->InitData(args);
  if (page->IsDisposed()) return nullptr;
  CheckScreenWidth(page->ui);

  if (history == History::Restart) {
    ClearBackPageList();
  } else {
    PageWindow* left = backPages_.emplace_back(std::exchange(curPage_, nullptr));
    if (left) left->HideImmediately();
  }
  SetCurWindow(*page);
  if (history == History::Keep && curPage_ == page) page->AfterInitEnd();
  return page;
}

PageWindow* UIManager::OpenWindow(WindowPage number, const EventArgs& args) {
  PageWindow* page = pagePool_.Take(number, &PageWindow::SelfPage);
  if (!page) page = NewPage(number);
  if (!page) return nullptr;
  PageWindow* const left = curPage_;
  SetCurWindow(*page);
  if (page->IsDisposed()) {
    if (left && !curPage_ && pagePool_.Take(left->SelfPage(), &PageWindow::SelfPage)) SetCurWindow(*left);
    return nullptr;
  }
  if (curPage_ == page) page->InitData(args);
  CheckScreenWidth(page->ui);
  return page;
}

bool UIManager::OpenBackWindowPage(int steps) {
  for (; steps > 1; --steps) AddRecylePage(PopBackPageList());
  PageWindow* page = PopBackPageList();
  if (!page) {
    BackMainCity();
    return false;
  }
  SetCurWindow(*page);
  if (curPage_ == page) page->Refresh();
  return true;
}

void UIManager::BackMainCity() {
  ClearBackupPage();
  ClearBackPageList();
  OpenWindow(WindowPage::MainCityWindow);
}

void UIManager::ParamJump(std::string_view jump, History history) const {
  if (!ParamJumpFix(jump, history == History::Keep)) registry_.paramJump(jump, history);
}

bool UIManager::ParamJumpFix(std::string_view jump, bool next) const {
  return Overridden<&UIManager::ParamJumpFix>(this, jump, next).value_or(false);
}

WindowPage UIManager::NextWindow() const { return Overridden<&UIManager::NextWindow>(this).value_or(WindowPage::Null); }

WindowPage UIManager::PreWindow() const { return Overridden<&UIManager::PreWindow>(this).value_or(WindowPage::Null); }

PageWindow* UIManager::BeginTurn(WindowPage number) {
  CancelTurn();
  if (!curPage_ || curPage_->SelfPage() == number) return nullptr;
  turningTo_ = pagePool_.Take(number, &PageWindow::SelfPage);
  if (!turningTo_) turningTo_ = NewPage(number);
  if (!turningTo_) return nullptr;
  curPage_->HideImmediately();
  turningTo_->SetState(SmartResWindow::State::Open);
  turningTo_->Show();
  if (turningTo_) turningTo_->InitData({});
  if (!turningTo_ && curPage_) curPage_->Show();  // the other has failed
  return turningTo_;
}

void UIManager::FinishTurn() {
  if (PageWindow* page = std::exchange(turningTo_, nullptr)) SetCurWindow(*page);
}

void UIManager::CancelTurn() {
  if (!turningTo_) return;
  AddRecylePage(std::exchange(turningTo_, nullptr));
  if (curPage_) curPage_->Show();
}

void UIManager::BackupPage() {
  PageWindow* page = std::exchange(curPage_, nullptr);
  if (!page) return LogSystem::Error("curPageWindow is null");  // an earlier one stays set aside
  LeaveBehind();
  ClearBackupPage();
  backupPage_ = page;
  while (backupPage_ && !backupPage_->ReturnsAfterBattle()) backupPage_ = PopBackPageList();
  if (page != backupPage_) page->Dispose();
  if (!backupPage_) return;
  backupPage_->SetState(SmartResWindow::State::Closed);
  backupPage_->HideImmediately();
  if (page == backupPage_) page->DisposeData();
}

/// Without the dialogs, toasts and waiting screens above the windows: what they say is over. The wheel tells those who
/// wait for a slow room that the picture is one.
void UIManager::LeaveBehind() {
  constexpr double untilWheel = 1;
  std::vector<Node> above;
  for (const Window* window : Stage::Instance().Windows()) {
    if (window->frame.Order() > SortingOrder::cover && window->frame.Shown()) above.push_back(window->frame.Hide());
  }
  const auto picture = std::make_shared<Picture>(Stage::Root().Photograph());
  for (const Node& frame : above) frame.Show();
  leftBehind_.Dispose();
  leftBehind_ = Stage::Root().Put(Node::Create(), 0);
  leftBehind_.FullScreen().Icon(picture);
  leftBehind_.Life().Run([this]() -> Routine {
    co_await Seconds(untilWheel, TimeBase::Real);
    co_await Until([this] { return stack_.empty(); });  // a popup may say what is awaited
    leftBehind_.Put(Node::Create("ui://ModalWaiting/GlobalModalWaiting")).Center();
  });
}

void UIManager::SetbackupPage(PageWindow& page) {
  if (page.IsDisposed() || backupPage_ == &page) return;
  ClearBackupPage();
  Forget(page);
  page.SetState(SmartResWindow::State::Closed);
  page.HideImmediately();
  backupPage_ = &page;
}

bool UIManager::RecoverBackupPage(FightEndParam param) {
  PageWindow* page = std::exchange(backupPage_, nullptr);
  if (!page) return false;
  SetCurWindow(*page);
  if (curPage_ == page) page->RecoverBackup(param);
  OpenEnforceWindow(std::exchange(backuEenforceWindows, EnforceWindowPage::Null));
  return true;
}

void UIManager::ClearBackupPage() {
  if (!backupPage_) return;
  backupPage_->Dispose();
  backuEenforceWindows = EnforceWindowPage::Null;
}

PageWindow* UIManager::NewPage(WindowPage number) {
  const auto known = registry_.pages.find(number);
  const auto made = known == registry_.pages.end() ? nullptr : known->second();
  if (!made) {
    LogSystem::Error("pageWin is null: {0} {1}", number, NameOf(number));
    return nullptr;
  }
  PageWindow* page = Adopt(made);
  page->selfPage_ = number;
  page->SetName(std::string(NameOf(number)));
  return page;
}

PageWindow* UIManager::PopBackPageList() {
  if (backPages_.empty()) return nullptr;
  PageWindow* page = backPages_.back();
  backPages_.pop_back();
  return page;
}

void UIManager::ClearBackPageList() {
  for (PageWindow* page : std::exchange(backPages_, {})) AddRecylePage(page);
}

void UIManager::AddRecylePage(PageWindow* page) {
  if (!page) return;
  page->SetState(SmartResWindow::State::Closed);
  page->HideImmediately();
  pagePool_.Add(*page);
}

// Any hook may go on to another page, so callers look whether `page` is still the current one afterwards.
void UIManager::SetCurWindow(PageWindow& page) {
  if (page.IsDisposed()) return;
  leftBehind_.Dispose();
  AddRecylePage(std::exchange(curPage_, &page));
  if (curPage_ != &page) return;
  page.SetState(SmartResWindow::State::Open);
  page.Show();
  if (curPage_ != &page) return page.HideImmediately();
  PlayMusic(page.SelfPage());
}

}  // namespace vextor
