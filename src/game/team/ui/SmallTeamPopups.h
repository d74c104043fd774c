// Renaming a team, and choosing the hero that friends may borrow.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/hero/ServerHeroData.h"
#include "game/team/TeamEvents.h"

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

class SelectAssistWindow : public EnforceWindow {
 public:
  void SetData(const EventArgs&) override;

 private:
  void OnInit() override;
  void Refresh();

  std::vector<HeroPtr> heroDataList_;
  int64_t selected_ = 0;
};

}  // namespace vextor
