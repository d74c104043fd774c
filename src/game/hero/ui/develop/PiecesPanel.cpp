#include "game/hero/ui/develop/PiecesPanel.h"

#include "engine/scene/Figure.h"
#include "engine/ui/InputPause.h"
#include "framework/audio/AudioManager.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/bag/ui/ItemIcons.h"
#include "game/common/ui/UITool.h"
#include "game/gacha/ui/DrawShow.h"
#include "game/hero/HeroRequests.h"
#include "game/rewards/BagRoom.h"

namespace vextor {
namespace {

/// If there is none, it says so.
bool HasRoomForAHero() {
  const bool full = CheckHeroesBag();
  if (full) Windows().ShowPopWarningByIndex("HERO_BAG_FULL");
  return !full;
}

}  // namespace

PiecesPanel::PiecesPanel(const Node& page, HeroDevelopDataMange& state, Action welcomed)
    : DevelopPanel(page, state),
      bag_(page["HeroBagCompone"]),
      info_(page["HeroInfoComponent"]),
      result_(page["SuccessfulSynthesis"]),
      holderPos_(info_["PieceSpine"].Position()) {
  Tabs().Pick([this](int tab) { ShowPieceList(tab); });
  bag_["HeroPieceList"].Pick([this](int index) { ChoicePieceShow(index); });
  for (const Node& button : {ui["SyntheticButton"].Hide(), info_["BtnSynthesis"]})
    button.Click([this] { OnClickHeroCombineButton(); });
  result_.Order(SortingOrder::cover)["n2/n1"].Click(std::move(welcomed));
  Close();
}

void PiecesPanel::Close() {
  combining_.End();
  chosen_.reset();
  ShowReadiness();
  result_.Hide();
  for (const char* holder : {"Spine", "effectPos"}) result_[holder].Host(nullptr);
}

bool PiecesPanel::OnBackKey() const {
  if (!result_.Shown()) return false;
  result_["n2/n1"].Fire();
  return true;
}

void PiecesPanel::ShowPieceList(int tab) {
  tab_ = tab;
  chosen_.reset();
  Refresh();
}

void PiecesPanel::Refresh() {
  Tabs().Index(tab_);
  pieces_ = ListHeroPieces(QualityOfTab(tab_));
  bag_.Page("emptyBag", pieces_.empty() ? 1 : 0);
  bag_["HeroPieceList"].Rows(pieces_.size(), [this](int index, Node row) { SetHeroPieceInfo(row, pieces_[index]); });
  const auto still = std::ranges::find(pieces_, chosen_ ? chosen_->row : nullptr, &HeroPiece::row);
  ChoicePieceShow(still == pieces_.end() ? 0 : static_cast<int>(still - pieces_.begin()));
}

void PiecesPanel::SetHeroPieceInfo(const Node& row, const HeroPiece& piece) const {
  row["Icon"].Icon(UITool::GetItemIcon(piece.item.icon));
  row.Page("state", piece.Enough() ? 1 : 0)["Synthetic"].Show(piece.Enough());
  row["pieceIcon"].As<IconHeroPieceBeast>().Init(piece.row->id, piece.held);
  row["PieceProgress"].Value(piece.held, piece.row->needNum);
}

void PiecesPanel::ChoicePieceShow(int index) {
  const HeroPiece* piece = RowAt(pieces_, index);
  chosen_ = piece ? std::optional(*piece) : std::nullopt;
  ShowReadiness();
  const auto& tables = Table<HeroDataSet>();
  ListStars(info_["Star_p"], piece ? tables.GetHeroCardInitLvByPieceId(piece->row->id) : 0);
  if (!piece) return;

  bag_["HeroPieceList"].Index(index);
  info_["HeroName_p"].Text(tables.GetHeroNameLvByPieceId(piece->row->id));
  info_["Silhouette"].Icon(
      Windows().textureManager.GetLocalizationTexture(UITextureManager::HeroPath, piece->item.pieceIcon));
  const HeroMainTableData* hero = tables.GetHeroData(piece->item.heroId);
  if (!hero) return;
  ShowRarityIndex(info_, *hero);
  if (std::exchange(curSkrName_, hero->animID) != hero->animID) CreatePieceHero(*hero);
}

void PiecesPanel::ShowReadiness() const {
  info_.Page("Fragment", !chosen_ ? "normal" : chosen_->Enough() ? "Enough" : "notEnough");
}

void PiecesPanel::CreatePieceHero(const HeroMainTableData& hero) {
  constexpr float seconds = 0.5f;
  const auto figure = UITool::CreateSpine(hero.animID, 0);
  figure->Play(ConstantDataTool::GetStrVal("hero_piece_spine"), Playback::Once);
  const Node holder = info_["PieceSpine"].Host(figure).Position(holderPos_ + DrawingOffsetOf(hero));
  holder.Scale({0, 0}).Zoom(Vec2{1, 1} * DrawingScaleOf(hero), seconds);
}

void PiecesPanel::OnClickHeroCombineButton() {
  if (chosen_ && HasRoomForAHero()) combining_.Run(HeroPieceCombine(chosen_->row->id));
}

Routine PiecesPanel::HeroPieceCombine(int pieceId) {
  constexpr float seconds = 1;
  const InputPause pause;
  info_.Page("Fragment", "normal")["effect_Synthesis"].Effect("ui_hecheng", seconds);
  AudioManager::Instance().PlayUIEffectVoic("heroChip");
  co_await Seconds(seconds);
  ShowReadiness();  // for another try, should this one be refused
  if (HasRoomForAHero()) SendMsgHeroPieceCombine(pieceId);
}

void PiecesPanel::ShowNewHero(const NormalHero& hero) {
  const HeroMainTableData& row = *hero.heroMain;
  data.heroes.curHeroGUID = hero.GetGUID();
  result_.Show().Page("star", hero.GetStar())["Spine"].Host(UITool::CreateSpine(row.animID, 0));
  result_["HeroName"].Text(LocalizedDataTool::GetDescriptById(row.name));
  ShowRarityIndex(result_, row);
  ShowQualityEffect(result_["effectPos"], row.colorQuality);
}

}  // namespace vextor
