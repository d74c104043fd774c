// The popup in which a team is renamed.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/team/TeamEvents.h"
#include "game/unit/ServerHeroData.h"

namespace vextor {

/// Hands a name that passes to the editor, by OnEditName.
class EditNameWindow : public EnforceWindowOf<EditNameArgs> {
 public:
  /// For a script that filters while the player types: takes back what may not be typed, and then answers false.
  bool IsMatch();

 private:
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override { ui["teamName"].Text(changeText_ = args.text); }
  void Save();

  std::string changeText_;  // the last that passed
};

}  // namespace vextor
