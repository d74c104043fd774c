// What a chapter has to give: the drops of its levels, and the box for passing one.
#pragma once

#include "framework/tables/BoxShowItem.h"
#include "framework/windows/EnforceWindow.h"
#include "game/story/StoryWindowArgs.h"

namespace vextor {

class DropExplainWindow : public EnforceWindowOf<DropExplainWindowArgs> {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override;
};

class PassBoxShowWindow : public EnforceWindowOf<PassBoxShowWindowArgs> {
  void OnInit() override;
  void Refresh() override;
  void ShowHero(int cardId) const;
  void ShowEquipment(const std::vector<BoxShowItem>& pieces) const;
};

}  // namespace vextor
