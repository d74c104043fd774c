// Turns the current page like the leaf of a book, to the neighbour that UIManager::NextWindow or PreWindow names.
// The book shows photographs of both pages, and covers the real ones while it turns.
#pragma once

#include "engine/device/Input.h"
#include "engine/draw/Book.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Node.h"
#include "framework/windows/WindowPage.h"

namespace vextor {

struct BookSetup {
  int DRAG_VALID_PIXEL = 20;  ///< how far a finger must go sideways before a leaf follows it
};

/// It hears the finger by itself, while no popup is open. The Q key opens the developers' popup.
class BookControl : public SceneComponent {
 public:
  explicit BookControl(SceneObject& object, BookSetup setup = {});
  ~BookControl() override;

  /// Without a neighbour, or during a turn, nothing happens.
  void FlipNextPage() { StartTurn(Book::Side::Right, Mover::Itself); }
  void FlipPrePage() { StartTurn(Book::Side::Left, Mover::Itself); }

  bool Turning() const { return turning_; }

 private:
  enum class Mover { Itself, Finger };
  /// Where in the book a photograph's left half goes.
  enum Slot { PrePage = 1, CurPage = 3, NextPage = 5 };

  void OnPointer(const PointerEvent& event);
  void OnMouseDrag(Vec2 position, float moved);
  void OnMouseRelease();
  void StartTurn(Book::Side side, Mover mover);
  Routine Turn(WindowPage neighbour, Book::Side side, Mover mover);
  void UpdatePageSprite(Slot slot, const Node& page) const;
  void ShowBook();
  void HideBook();

  const BookSetup setup_;
  const std::shared_ptr<Book> book_ = std::make_shared<Book>();
  Node cover_;
  std::optional<Book::Side> touched_;  // where the finger came down
  std::optional<float> dragBeginPos_;  // pixels from the left
  Vec2 finger_;
  bool flipDragValid_ = false;  // the drag has gone far enough, and is taken until its release
  bool turning_ = false;
  Lifetime life_;
};

}  // namespace vextor
