// The archive: a card for every hero of the game, collected or not, by rarity.
#pragma once

#include "framework/windows/PageWindow.h"

namespace vextor {

struct HeroMainTableData;

/// The background that the archive's pages share.
void ShowArchiveBackground(const Node& loader);

/// The button "btnN" to "btnUR" of a page.
Node RarityTab(const Node& page, int quality);

class HeroAchivesWindow : public PageWindow {
  void OnInit() override;
  void OnShown() override;
  void InitData(const EventArgs& args) override;

  void ReFreshCardList(int quality);
  void DrawCard(const Node& card, const HeroMainTableData& hero);
  /// An empty handle for a hero of another tab.
  Node CardOf(int group) const;
  /// `mark` is the name of the mark on cards and tabs.
  void MarkMissions(int group, const char* mark, bool due) const;

  int quality_ = 0;
  bool fromDraws_ = false;  // their page waits as the player has left it
  std::vector<const HeroMainTableData*> heroList_;
};

}  // namespace vextor
