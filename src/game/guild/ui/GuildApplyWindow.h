// Those who want to join the player's guild. The guild's page beneath it sends the decisions.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/guild/GuildEvents.h"

namespace vextor {

class GuildApplyWindow : public EnforceWindow {
  /// The pages of a row's "Accept".
  enum class Deal { Undecided, Agreed, Refused, NoRight };

  /// The mirror drops an applicant at the decision; here they stay, marked, until the list is made anew.
  struct DealMember {
    guildmemberInfo member;
    Deal deal = Deal::Undecided;
  };

  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void SetData(const EventArgs&) override { InitUI(); }

  void InitUI();
  void FollowDecisions();
  void DrawRows();
  void FillRow(const Node& row, const DealMember& applicant) const;
  void OnDecided(const GuildUseArgs& reply);

  std::vector<DealMember> applys_;
};

}  // namespace vextor
