/*
 * Turns pages by finger or by call. Both ways lead through StartTurn to the routine Turn, which
 * photographs the current page, has the window manager begin the turn, covers the screen with the
 * book and photographs the neighbour before a leaf moves. The book then reports the turn as
 * flipped or cancelled, and either way HideBook removes the cover. turning_ admits one turn at a
 * time.
 */
#include "game/common/ui/BookControl.h"

#include "engine/device/Display.h"
#include "engine/ui/Stage.h"
#include "framework/GameEngine.h"
#include "framework/windows/UIManager.h"

namespace vextor {

BookControl::BookControl(SceneObject& object, BookSetup setup) : SceneComponent(object), setup_(setup) {
  const auto heard = [this] { return this->object.ActiveInScene() && UIManager::Find(); };
  life_.Keep(Input::Instance().pointer.Connect([=, this](const PointerEvent& event) {
    if (heard()) OnPointer(event);
  }));
  life_.Keep(Input::Instance().key.Connect([heard](const KeyEvent& event) {
    if (!heard() || !GameEngine::Instance().useDebugConsole) return;
    if (event.key == Key{'q'} && event.down && !event.repeated && !Stage::Instance().Focused())
      Windows().OpenEnforceWindow(EnforceWindowPage::DebugEnforceWindow);
  }));
  life_.Keep(book_->flipped.Connect([this] {
    // Finishing comes first, since HideBook cancels a turn that is still unfinished.
    if (UIManager* windows = UIManager::Find()) windows->FinishTurn();
    HideBook();
  }));
  life_.Keep(book_->flipCancelled.Connect([this] { HideBook(); }));
}

BookControl::~BookControl() { HideBook(); }

void BookControl::OnPointer(const PointerEvent& event) {
  // Every event updates finger_, so that a move is measured from the event just before it.
  const float moved = event.position.x - std::exchange(finger_, event.position).x;
  if (event.phase == PointerPhase::Down) {
    touched_ = event.position.x < Display::Instance().Size().x / 2 ? Book::Side::Left : Book::Side::Right;
    dragBeginPos_.reset();
  } else if (event.phase != PointerPhase::Move) {
    touched_.reset();
    OnMouseRelease();
  } else if (touched_ && Windows().EnableDrag() && !book_->Flipping()) {
    OnMouseDrag(event.position, moved);
  }
}

void BookControl::OnMouseDrag(Vec2 position, float moved) {
  // The book counts in stage units from the middle of the screen, so pixels are converted and half
  // the stage is taken off.
  if (flipDragValid_) return book_->DragTo(position / Stage::PixelsPerUnit() - Stage::Size() / 2);
  const float inwards = *touched_ == Book::Side::Left ? 1 : -1;
  if (moved * inwards <= 0) return;
  // The distance counts from the first inward move, not from the touch: from the left with 20
  // pixels, a start at x = 100 takes effect at 120.
  if (!dragBeginPos_) dragBeginPos_ = position.x;
  if ((position.x - *dragBeginPos_) * inwards < setup_.DRAG_VALID_PIXEL) return;
  // Set before the turn starts, because Turn reads it to learn whether the finger still holds the
  // leaf.
  flipDragValid_ = true;
  StartTurn(*touched_, Mover::Finger);
}

void BookControl::OnMouseRelease() {
  if (!Windows().EnableDrag() || !std::exchange(flipDragValid_, false)) return;
  book_->ReleasePage();
  book_->interactable = false;
}

void BookControl::StartTurn(Book::Side side, Mover mover) {
  const WindowPage neighbour = side == Book::Side::Right ? Windows().NextWindow() : Windows().PreWindow();
  // The flag is only raised once a neighbour is known; otherwise it would stay up and block later
  // turns.
  if (neighbour == WindowPage::Null || std::exchange(turning_, true)) return;
  InvokeEvent(MessageDefine::ShowUIRTTCamera);
  life_.Run(Turn(neighbour, side, mover));
}

Routine BookControl::Turn(WindowPage neighbour, Book::Side side, Mover mover) {
  co_await EndOfFrame();
  // The manager may have gone during the wait.
  const PageWindow* current = UIManager::Find() ? Windows().GetCurPageWindow() : nullptr;
  if (!current) co_return HideBook();
  UpdatePageSprite(CurPage, current->frame);
  const PageWindow* next = Windows().BeginTurn(neighbour);
  if (!next) co_return HideBook();
  ShowBook();

  const Node nextFrame = next->frame;
  // The new page needs a frame to be drawn before it can be photographed.
  co_await NextFrame();
  co_await EndOfFrame();
  UpdatePageSprite(side == Book::Side::Right ? NextPage : PrePage, nextFrame);
  if (mover == Mover::Itself) co_return book_->AutoFlip(side);
  book_->interactable = flipDragValid_;
  book_->StartDrag(side);
  if (!flipDragValid_) book_->ReleasePage();  // the finger has left meanwhile
}

// Fills two neighbouring book pages with the halves of one photograph: CurPage puts the left half
// in 3 and the right in 4.
void BookControl::UpdatePageSprite(Slot slot, const Node& page) const {
  constexpr float photographWidth = 640;
  const Bitmap photograph = page.Photograph(photographWidth / Stage::Size().x);
  const Rect half{0, 0, photographWidth / 2, photograph.Size().y};
  book_->pages[slot] = photograph.Cropped(half);
  book_->pages[slot + 1] = photograph.Cropped(half.Moved({half.width, 0}));
}

void BookControl::ShowBook() {
  book_->size = Stage::Size();
  cover_ = Stage::Root().Put(Node::Create());
  cover_.FullScreen().Pivot({0.5f, 0.5f}).Order(1).Opaque(true).Host(book_);
}

void BookControl::HideBook() {
  if (UIManager* windows = UIManager::Find(); windows && turning_) windows->CancelTurn();  // unless it is finished
  turning_ = false;
  cover_.Dispose();
  // Back to 4, the current page's right half, ready for a turn either way.
  book_->currentPage = CurPage + 1;
}

}  // namespace vextor
