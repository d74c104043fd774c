// Where the player feeds equipment to the artifact: the bag, what the choice would bring, and what it has brought.
#pragma once

#include "engine/ui/Node.h"
#include "game/bag/ServerEquipData.h"

namespace vextor {

class EquipSellBag;
struct LeaderFabaoProperty;
struct LeaderInfo;

class SacrificePanel {
 public:
  /// `grown` lets the rest of the page follow, when the result is shown.
  SacrificePanel(const Node& page, Action grown);

  void Enter();
  /// Drops the choice.
  void Leave();
  void Refresh() const;
  void CloseTip() const;

  /// The result follows after an effect.
  void OnAccepted();
  /// Also one that is still to come.
  void DropResult();

 private:
  /// The artifact and the purse before a request.
  struct FaBaoPro {
    const LeaderFabaoProperty* row = nullptr;
    int64_t exp = 0, lightPoints = 0;
  };

  std::vector<EquipPtr> Chosen() const;
  void OnClickEquip(const EquipPtr& piece, bool chosen);

  void OnClickSacrifice();
  void CheckEquip();
  void ConfirmSacrifice();

  void RefreshShow();
  void ShowResult(const LeaderInfo& leader, const LeaderFabaoProperty& now) const;

  Node page_, ui_, result_, tipCatcher_;
  Node bag_, tip_;  // made when they are first needed
  Action grown_;
  FaBaoPro before_;
  Lifetime effect_;
};

}  // namespace vextor
