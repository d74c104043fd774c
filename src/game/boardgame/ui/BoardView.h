// The board as it is drawn: its blocks, the piece, the landmarks and the box. It has the cells as far as the walk has
// shown them; the mirror is ahead of it.
#pragma once

#include "engine/time/Lifetime.h"
#include "engine/ui/Node.h"
#include "game/boardgame/ServerMonopolyData.h"

namespace vextor {

class BoardView {
 public:
  static constexpr int BROCKMAX = 100;

  enum class Gate { BlackHole, Event };
  enum class Mood { Gained, EmptyHanded };

  /// `page` is the page's content.
  void Bind(const Node& page);
  /// False, and an empty board, for a record without a board or without cells.
  bool Build(const MonopolyDataArgs& data);
  /// Clears away what a walk that is cut short leaves behind.
  void ResetEffects();

  int Count() const { return static_cast<int>(blocks_.size()); }
  /// The position to which so many steps from 0 lead, forward or back.
  int Wrap(int64_t position) const { return (position % Count() + Count()) % Count(); }
  /// An empty row for a cell that the table lacks.
  const RichManCellTableData& RowAt(int position) const;

  // The piece
  int Position() const { return frontCurrentIndex_; }
  void StandOn(int position, Scrolling camera = Scrolling::Smoothly);
  Routine Hop(int to);
  void Settle() const { piece_.Play("t0"); }
  Routine Transfer(int to, Gate gate);
  void ShowExpression(Mood mood);

  // The cells
  void CountTouch(int position);
  bool IsUnlitLandmark(int position) const;
  /// What has been used up loses its icon.
  void RefreshCell(int position) const;
  /// Its light rises from the piece and flies to the list.
  Routine LightLandmark(int position);

  /// Counts the lit landmarks; with all of them the box may be opened.
  void RefreshBox();
  int boxState = 0;  ///< BoxStatus

 private:
  struct LandMarkPoint {
    Node mark;
    bool isLight = false;
  };

  void SetUpCell(int position);
  bool IsUsedUp(int position) const;
  void ShowItemOf(int position) const;
  void SetLandMark(int position, bool lit);
  Routine FlyLight(Vec2 from, Vec2 to);

  Node page_, disc_, piece_, light_;
  std::vector<MonopolyData> cells_;
  std::vector<Node> blocks_;
  std::map<int, LandMarkPoint> landmarks_;  // by position
  int frontCurrentIndex_ = 0;
  Lifetime expression_;
};

}  // namespace vextor
