// The board in the city on which the pictures of the announcements take turns. An entry whose picture has not come is
// passed over.
#pragma once

#include "engine/ui/Node.h"
#include "game/activity/Announcements.h"

namespace vextor {

class NewsBoard {
 public:
  NewsBoard();

 private:
  void OnShowNews(const Node& city);
  /// To the next entry that has a picture, forwards (1) or backwards (-1).
  void Turn(int direction);
  bool TryShow(int place);
  /// As if a finger had turned the board.
  void Press(std::string_view animation) const;
  void OnShowNoPic();
  void OnOpenNews() const;
  Routine TurnByItself();

  Node ui_;
  Announcements::List news_;
  int version_ = 0;
  std::optional<int> shown_;  // a place in news_
  float sinceTurn_ = 0;
  Lifetime whileInCity_, life_;
};

}  // namespace vextor
