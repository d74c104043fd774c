// The pieces of heroes: their list, the hero that the chosen ones make, and the making itself.
#pragma once

#include "game/hero/HeroPieces.h"
#include "game/hero/ui/develop/DevelopPanel.h"

namespace vextor {

class PiecesPanel : public DevelopPanel {
 public:
  /// `page` is the whole page. `welcomed` is called when the player has seen a new hero, who is then the current one.
  PiecesPanel(const Node& page, HeroDevelopDataMange& state, Action welcomed);

  /// The pieces of that tab's quality, with the first of them chosen.
  void ShowPieceList(int tab = 0);
  /// The pieces as they are now, with the same one chosen if it is still there.
  void Refresh();
  void Close();
  void ShowNewHero(const NormalHero& hero);

  /// Closes the panel of a new hero; false if it is not up.
  bool OnBackKey() const;

 private:
  void SetHeroPieceInfo(const Node& row, const HeroPiece& piece) const;
  void ChoicePieceShow(int index);
  void CreatePieceHero(const HeroMainTableData& hero);
  void OnClickHeroCombineButton();
  Routine HeroPieceCombine(int pieceId);
  void ShowReadiness() const;
  Node Tabs() const { return bag_["ScreenBarPieceClass/ScreenBarClassList"]; }

  const Node bag_, info_, result_;
  const Vec2 holderPos_;
  int tab_ = 0;
  std::vector<HeroPiece> pieces_;
  std::optional<HeroPiece> chosen_;
  std::string curSkrName_;  // of the figure that stands there
  Lifetime combining_;
};

}  // namespace vextor
