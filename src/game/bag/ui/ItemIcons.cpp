#include "game/bag/ui/ItemIcons.h"

#include "framework/tables/LocalizedDataTool.h"
#include "game/bag/BagEnums.h"
#include "game/bag/DropTables.h"
#include "game/bag/ItemTips.h"
#include "game/bag/ui/ItemPicture.h"
#include "game/common/ui/UITool.h"
#include "game/equipment/EquipmentTables.h"
#include "game/hero/HeroFashionTables.h"
#include "game/unit/ui/UnitHead.h"

namespace vextor {
namespace {

void FrameByQuality(const Node& icon, int quality) {
  if (icon.HasController("colorQuality")) icon.Page("colorQuality", quality)["frame"].Icon(QualityFrame(quality));
}

}  // namespace

void IconItem::Fill(const ClientItemData& data, IconStyle style) {
  ui.Icon(PictureOfItem(data));
  FrameByQuality(ui, data.GetQuality());
  ui["num"].Show(style.shownum).Text(data.GetCount());
  ui["title"].Show(data.GetShowName() != 0).Text(LocalizedDataTool::GetDescriptById(data.GetShowName()));
}

void IconFashion::Fill(const ClientItemData& data, IconStyle) {
  const auto* card = Table<HeroFashionDataSet>().GetHeroFashionCardData(data.GetItemId());
  ui.Icon(card ? UITool::GetAchivesHeroIcon(std::to_string(card->icon)) : "");
  FrameByQuality(ui, data.GetQuality());
  ui["num"].Hide();
}

void IconEquipCard::Fill(const ClientItemData& data, IconStyle) {
  const auto* card = Table<EquipDataSet>().GetEquipCard(data.GetItemId());
  ui["equiTips"].Icon(card ? SuitBadge(card->suitid) : "");
  ui.Icon(UITool::GetEquipIcon(data.GetIcon()))
      .Page("colorQuality", data.GetQuality())
      .Page("star", data.GetStarLevel());
  ui["level"].Show(data.GetLevel() != 0).Text(data.GetLevel());
}

void IconHeroCard::Fill(const ClientItemData& data, IconStyle style) {
  ShowUnitLook(ui, {.picture = data.GetIcon(),
                    .quality = data.GetQuality(),
                    .star = data.GetStarLevel(),
                    .level = data.GetLevel(),
                    .awake = data.GetIsAwaken() != 0});
  ui["max"].Show(data.GetIsLevelMax());
  ui["num"].Show(style.shownum && data.GetCount() >= 2).Text(data.GetCount());
}

void IconHeroPieceBeast::Fill(const ClientItemData& data, IconStyle style) {
  ui.Icon(UITool::GetHeroIcon(data.GetIcon())).Page("colorQuality", data.GetQuality());
  ui.Page("type", data.GetItemType() == ITEM_TYPE_GODBEAST_CARD ? 1 : 0);
  ui["level"].Text(data.GetCount());
  ui["num"].Show(style.shownum).Text(data.GetCount());
}

void IconBuff::Fill(const ClientItemData& data, IconStyle) {
  const auto* buff = Table<DropBuffDataSet>().GetDropBuffByID(data.GetItemId());
  ui.Icon(UITool::GetPublicRes(data.GetIcon())).Page("type", 1).Page("colorQuality", data.GetQuality());
  ui["corner"].Icon(buff ? UITool::GetPublicRes(buff->pic2) : "");
}

void CommonIcon::Init(const ClientItemData& data, IconStyle style) {
  const auto show = [&](const char* page, IconBase& icon, void (*tip)(const ClientItemData&)) {
    ui.Page("type", page);
    icon.Init(data, {.shownum = style.shownum});
    if (style.usetip) icon.ui.Click([data, tip] { tip(data); });
  };
  switch (data.GetItemType()) {
    case ITEM_TYPE_HERO_CARD: return show("hero", ui["hero"].As<IconHeroCard>(), ShowHeroAndCardTip);
    case ITEM_TYPE_HERO_FRAGMENT: return show("piece", ui["piece"].As<IconHeroPieceBeast>(), ShowItemTip);
    default: return show("item", ui["item"].As<IconItem>(), ShowItemTip);
  }
}

}  // namespace vextor
