// Picks what is handed in for a mission of the duty.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/guild/Donations.h"
#include "game/guild/GuildRequests.h"

namespace vextor {

class DonateWindow : public EnforceWindowOf<DonateData> {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override;

  // Each fills its list, and answers it.
  Node Offer(const DonateHero& wanted);
  Node Offer(const DonateEquip& wanted);
  Node Offer(const DonateMaterial& wanted);

  void RenderHero(const Node& row, const std::shared_ptr<NormalHero>& hero);
  bool IsPicked(int64_t guid) const { return std::ranges::count(picked_, guid) > 0; }
  /// Tells whether it is picked afterwards.
  bool Toggle(int64_t guid);
  void ShowCount() const;
  void ShowMaterial(int itemId);

  void OnSelectDonate();
  void HandIn(const Donation& donation);

  std::vector<int64_t> picked_;  // heroes or pieces
  int material_ = 0;
};

}  // namespace vextor
