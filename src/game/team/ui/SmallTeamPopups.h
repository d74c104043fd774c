// Renaming a team, and choosing the hero that friends may borrow.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/hero/ServerHeroData.h"
#include "game/team/TeamEvents.h"

namespace vextor {

/// Hands a name that passes to the editor, by OnEditName.
class EditNameWindow : public EnforceWindowOf<EditNameArgs> {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override { ui["teamName"].Text(args.text); }
  void Save();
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
