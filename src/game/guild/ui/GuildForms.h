// The popups that found a guild, rename it, and set who may join.
#pragma once

#include "framework/windows/EnforceWindow.h"

namespace vextor {

/// Whether the player can pay for a new name; if not, they are told.
bool CanPayGuildRename();

class CreateGuildWindow : public EnforceWindow {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void SetData(const EventArgs&) override;

  void OnSelectIcon(int iconId);
  /// Tells whether the declaration fits; if not, the player is told too.
  bool CountDeclaration() const;
  void OnClickCreateGuild();

  int selectIconId_ = 1;  // stays for the next opening
};

class EditGuildName : public EnforceWindow {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void SetData(const EventArgs&) override;

  void Confirm();
};

/// The conditions of joining the player's guild.
class ApplyRqstWindow : public EnforceWindow {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void SetData(const EventArgs&) override;

  void Confirm();

  std::vector<int> tiers_;  // of the entries of the second drop-down
};

}  // namespace vextor
