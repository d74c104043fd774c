// The page of the guardian beasts. One selection drives all that it shows, and all that it spends.
#pragma once

#include "framework/windows/PageWindow.h"
#include "game/beast/BeastGrowth.h"
#include "game/beast/ui/BeastShowcase.h"

namespace vextor {

class SpiritAnimalNewMainWindow : public PageWindow {
  enum class View { Initial, Feeding, Part, Cores };

  void OnInit() override;
  void OnShown() override;
  void OnHide() override;
  void InitData(const EventArgs& args) override;
  void Refresh() override;

  /// Null for a player who has none.
  std::shared_ptr<GodBeast> Selected() const;
  Node BeastList() const { return ui["SpiritAnimalSelectionList/FixList"]; }

  // The list
  void RunActive();
  void ListBeasts();
  void OnClickGodBeastList(const BeastEntry& entry, const Node& item);
  void ChangeChoiceGodBeast(int64_t guid);
  void MarkSelected() const;
  void OnScrollGodList() const;

  // The views
  void ShowView(View view, int slot = 0);
  void RefreashGodBeastUI();
  void SetCoreIcon(const GodBeast& beast);
  void BindDots();
  void OnReturnButton();

  // Growing
  void OneKey() const;
  void OnPartsRisen();
  void OnFed(const EventArgs& fed);
  void Celebrate(const std::string& news);
  void OnGodBeastCoreUnlock(const GodBeast& beast, int slot);

  std::vector<BeastEntry> roster_;
  View view_ = View::Initial;
  int openSlot_ = 0;              // in the view of a part
  std::vector<int> drawnLevels_;  // of the parts, to tell which have risen
  std::vector<Node> overlays_;
  BeastShowcase showcase_;
};

}  // namespace vextor
