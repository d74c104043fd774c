#include "game/story/ui/ChapterPopups.h"

#include "engine/scene/Figure.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/bag/DropTables.h"
#include "game/bag/ItemTips.h"
#include "game/bag/ui/ClientRewardListTool.h"
#include "game/bag/ui/ItemIcons.h"
#include "game/common/CommonEnum.h"
#include "game/common/ui/UITool.h"
#include "game/hero/HeroTables.h"
#include "game/story/LevelTables.h"

namespace vextor {
namespace {

void ListWithTips(const Node& list, const auto& items, IconStyle style, void (*showTip)(const ClientItemData&)) {
  list.Rows(0, {});  // without any it says so
  auto views = ClientRewardListTool::GetShowItemList(items, list, style);
  list.Pick([showTip, views = std::move(views)](int i) { showTip(views[i]); });
}

void ShowTipOfDrop(const ClientItemData& item) {
  if (item.GetItemType() == CommonEnum::HeroCardType) return ShowHeroAndCardTip(item);
  ShowItemTip(item);
}

}  // namespace

void DropExplainWindow::OnInit() {
  for (const char* icons : {"UIRes/EquipIcon", "UIRes/MaterialIcon", "UIRes/HeroIcon"}) AddPackage(icons);
  Content("StoryMainWindow", "DropExplainWindow");
  ui["btnClose"].Click([this] { Close(); });
}

void DropExplainWindow::Refresh() {
  ListWithTips(ui["cmptExplainContent/suitList"], args.chapterData.dropsuitshow, {}, ShowItemTip);
  ListWithTips(ui["cmptExplainContent/itemList"], args.chapterData.dropitemshow, {}, ShowTipOfDrop);
}

void PassBoxShowWindow::OnInit() {
  for (const char* icons : {"UIRes/EquipIcon", "UIRes/MaterialIcon", "UIRes/HeroIcon"}) AddPackage(icons);
  Content("StoryMainWindow", "PassBoxShowWindow");
  ui["btnClose"].Click([this] { ui.Play("close", whileOpen.Guard([this] { Close(); })); });
}

void PassBoxShowWindow::Refresh() {
  enum Look { hero, equipment, items };
  constexpr int noText = -1;
  WhenClosed([] { PostEvent(MessageDefine::PassBoxShowClose); });
  ui.Rewind("close");

  const LevelChapterData& chapter = args.chapterData;
  const DropBoxTableData* box = Table<DropDataSet>().GetDropBoxData(args.dropId);
  const int* look = RowAt(chapter.boxshowType, args.difficulty);
  if (!box || !look) return;
  const auto line = [this](const std::vector<int>& texts) {
    const int* id = RowAt(texts, args.difficulty);
    return id && *id != noText ? LocalizedDataTool::GetString(*id) : "";
  };
  ui.Page("type", *look);
  ui["explain"].Text(LocalizedDataTool::GetStringWithFormat("LEVEL_PASS_BOX_EXPLAIN",
                                                            LocalizedDataTool::GetString(chapter.chapterName)));
  ui["des1"].Text(line(chapter.boxshowdes1));
  ui["des2"].Text(line(chapter.boxshowdes2));
  const std::vector<BoxShowItem> contents = box->Preview();
  if (contents.empty()) return;

  ui["effectPos"].Effect("ui_jiesuanjiemian_texiao_2");
  if (*look == hero) ShowHero(contents.front().showItem);
  if (*look == equipment) ShowEquipment(contents);
  if (*look == items) ListWithTips(ui["itemList"], contents, {.shownum = true}, ShowItemTip);
}

void PassBoxShowWindow::ShowHero(int cardId) const {
  constexpr float size = 0.7f;
  const HeroCardTableData* card = Table<HeroDataSet>().GetHeroCardData(cardId);
  const HeroMainTableData* hero = card ? Table<HeroDataSet>().GetHeroData(card->heroID) : nullptr;
  if (!hero) return;
  ui.Page("star", card->bornStar).Page("awake", hero->beforechange != 0 ? 1 : 0);
  ui["name"].Text(LocalizedDataTool::GetString(hero->name));
  ui["cmptSpine/spine"].Host(UITool::CreateSpine(hero->animID, 0)).Scale({size, size});
}

/// On as many cards as the layout has.
void PassBoxShowWindow::ShowEquipment(const std::vector<BoxShowItem>& pieces) const {
  for (size_t i = 0;; ++i) {
    const std::string name = Format("equip{0}", i + 1);
    const Node card = !ui.Supplied() && i < pieces.size() ? ui[name] : ui.Find(name);
    if (!card) return;
    if (!card.Show(i < pieces.size()).Shown()) continue;
    const ClientItemData piece = ClientRewardListTool::ViewOf(pieces[i].showItem);
    card.As<IconEquipCard>().Init(piece);
    card.Click([piece] { ShowItemTip(piece); });
  }
}

}  // namespace vextor
