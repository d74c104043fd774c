// The bench with its three pages: for a level, for a star, and for skills.
#pragma once

#include "game/hero/ui/develop/DevelopPanel.h"

namespace vextor {

class HeroListPanel;

class BenchPanel : public DevelopPanel {
 public:
  /// `page` is the whole page. What the bench needs decides which heroes `list` shows.
  BenchPanel(const Node& page, HeroDevelopDataMange& state, HeroListPanel& list);

  /// With the current hero as its head.
  void Open();
  void Close();
  /// The mirror may have changed.
  void Refresh();
  void RefreshSelfGold() const;

  /// Puts the hero on the bench, or takes it off.
  void OnTap(const HeroPtr& hero);
  void SelectTab(BenchTab tab);

  /// Over each slot that is filled, and over the head.
  void CreatLightEffect(float seconds) const;
  /// The material is eaten; the hero who ate it stays.
  void OnFed(int64_t guid);

  /// The page's own small question, for those who would rather ask there than in a popup.
  void ShowConfirmWindow(Growth growth, Action confirm) const;
  /// Closes that question; false if it is not up.
  bool OnBackKey() const;
  /// Feeds behind the two plain questions, in place of the bench's own warning.
  void FeedAfterQuestions(Growth growth);

 private:
  void Place(const HeroPtr& hero);
  void CheckStarUpHead();
  void OnClickHeadHero();
  void RemoveMaterial(int slot);
  /// If the bench may be fed, notes what the head is like; if not, says why.
  bool BeginFeeding(Growth growth);
  void Feed(Growth growth);

  void Draw() const;
  void DrawHead() const;
  void DrawSlot(int index, const Node& slot) const;
  void RefreashLevelPanel(const NormalHero& head) const;
  void RefreashStartPanel(const NormalHero& head) const;
  void RefreshUpButonState() const;

  const Node page_;
  HeroListPanel& list_;
};

}  // namespace vextor
