// The artifact's talents as buttons joined by lines, and the card on which the selected one is lit.
#pragma once

#include "engine/ui/Node.h"

namespace vextor {

class TalentGraph;
struct Talent;

class TalentPanel {
 public:
  explicit TalentPanel(const Node& view);
  TalentPanel(const TalentPanel&) = delete;

  /// Of the leader in office, with the selected talent's card open.
  void Refresh();
  /// The same, but a card that the player has closed stays closed.
  void Renew();
  /// The start talent is selected next.
  void Unselect() { selectedId_ = 0; }

 private:
  void ShowButton(const Node& button, const Talent& talent);
  void ShowLines(const TalentGraph& graph, const Talent& talent) const;
  void ShowCard(const Talent& talent, int64_t cost) const;
  void ShowLevels(const Talent& talent) const;
  void OnClickOpenLight() const;

  Node ui_, card_;
  int selectedId_ = 0;
};

}  // namespace vextor
