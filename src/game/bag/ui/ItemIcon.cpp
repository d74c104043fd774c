#include "game/bag/ui/ItemIcon.h"

#include "engine/Format.h"
#include "game/bag/BagEnums.h"
#include "game/bag/ClientItemData.h"
#include "game/bag/ui/ItemPicture.h"
#include "game/bag/ui/ItemTip.h"
#include "game/common/ui/UITool.h"
#include "game/hero/HeroEnums.h"
#include "game/unit/Skills.h"

namespace vextor {

ItemIcon& ItemIcon::Init(int itemId) {
  const ClientItemData data({.itemId = itemId});
  if (!data.GetItem()) return *this;
  row = data.GetItem();
  ui.Icon(PictureOfItem(data));
  if (ui.HasController("colorQuality") && row->quality < ui.PageCount("colorQuality")) {
    ui.Page("colorQuality", row->quality);
  }
  if (ui.HasController("ShowPre")) ui.Page("ShowPre", "Hide");
  ui["num"].Hide();
  ui["PieceProgress"].Hide();
  return *this;
}

ItemIcon& ItemIcon::Init(int itemId, int64_t showNum, int64_t needNum, bool needBar) {
  const ClientItemData data({.itemId = itemId});
  if (!data.GetItem()) return *this;
  Init(itemId);
  if (data.GetItemType() == ITEM_TYPE_HERO_CARD || data.GetItemType() == ITEM_TYPE_HERO_FRAGMENT) {
    ui.Icon(UITool::GetHeroIcon(row->icon));
    // A layout with few pages has them for the rarities of heroes only.
    if (ui.HasController("colorQuality") && row->quality >= ui.PageCount("colorQuality")) {
      ui.Page("colorQuality", row->quality - HQ_N);
    }
  }
  if (needBar) {
    ShowProgress(showNum, needNum);
  } else {
    ui["num"].Show().Text(needNum > 0 ? needNum : showNum);
  }
  return *this;
}

void ItemIcon::ShowProgress(int64_t held, int64_t needed) const {
  ui["PieceProgress"].Show().Value(static_cast<double>(held), static_cast<double>(needed));
  if (!ui.HasController("ShowPre") || (ui.Supplied() && !(ui.Find("curNum") && ui.Find("aimNum")))) return;
  ui.Page("ShowPre", "Show");
  ui["aimNum"].Text(needed);
  ui["curNum"].Text(held).Tint(held < needed ? Color::Rgb(0xFF0000) : ui["aimNum"].Tint());
  ui.Page("GroUp", held < needed && IsMadeOfLesser(row->itemId) ? "Show" : "Null");
}

void ItemIcon::ShowItemMessage(const Node& host) const {
  if (row) ItemTip::Open(FloatingPanel::HostFor(ui, host)).Init(row->itemId, /*isShowNum=*/false);
}

void ItemIcon::TapForTip() {
  ui.Click([this] { ShowItemMessage(); });
}

void ItemBless::Init(int skillId) {
  skill = GetISkillData(skillId);
  skillCat = GetSkillCatalogTableDataById(skillId);
  if (!skill) return;
  curLV = skill->id % skillIdsInGroup;
  ui["iconBless"].Icon(UITool::GetSkillIcon(skill->icon));
  ui["textLevel"].Text(Format(" + {0}", curLV));
  if (skillCat) ui.Page("state", skillCat->maxLevel == curLV + 1 ? "max" : "normal");
}

}  // namespace vextor
