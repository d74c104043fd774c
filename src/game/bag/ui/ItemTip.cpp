#include "game/bag/ui/ItemTip.h"

#include "framework/tables/LocalizedDataTool.h"
#include "game/bag/BagEnums.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/bag/ItemTexts.h"
#include "game/bag/ui/ItemIcons.h"
#include "game/bag/ui/ItemPicture.h"
#include "game/common/ui/UITool.h"
#include "game/hero/HeroFashionTables.h"
#include "game/hero/Skins.h"

namespace vextor {

void ItemTip::Init(int itemId, bool isShowNum) {
  const int64_t held = ItemSetMsgCtrl::GetItemNumById(itemId);
  const ClientItemData data(ItemBriefInfo::Create(itemId, 0));
  ui["icon"].Icon(PictureOfItem(data));
  if (ui.HasController("colorQuality")) ui.Page("colorQuality", data.GetQuality());
  ui["num"].Show(isShowNum).Text(held);
  ui["name"].Text(LocalizedDataTool::GetDescriptById(data.GetName()));
  ui["description"].Text(LocalizedDataTool::GetDescriptById(data.GetDes()));
  if (auto* icon = ui.Find("ItemIcon").Is<IconItem>()) {
    icon->Init(data, {.shownum = isShowNum});
    icon->ui["num"].Text(held);
  }
}

void ItemTip::ShowInFull(const ClientItemData& data) {
  enum Type { plain, pieces, equipment, beast, buff };
  const auto show = [&](Type page, IconBase& icon) {
    ui.Page("type", page);
    icon.Init(data);
  };
  switch (data.GetItemType()) {
    case ITEM_TYPE_HERO_FRAGMENT: show(pieces, ui["PieceIcon"].As<IconHeroPieceBeast>()); break;
    case ITEM_TYPE_GODBEAST_CARD: show(beast, ui["PieceIcon"].As<IconHeroPieceBeast>()); break;
    case ITEM_TYPE_EQUIPMENT: show(equipment, ui["EquipIcon"].As<IconEquipCard>()); break;
    case ITEM_TYPE_BUFF: show(buff, ui["buff"].As<IconBuff>()); break;
    default: show(plain, ui["ItemIcon"].As<IconItem>());
  }
  ShowTexts(ItemTexts::Of(data));
  ui.Page("godebeast", 0)["num"].Show().Text(ItemSetMsgCtrl::GetItemNumById(data.GetItemId()));
  ui.Find("tips").Text("");
}

bool ItemTip::ShowSkin(int itemId, Action goToShop) {
  const auto* skin = Table<HeroFashionDataSet>().GetHeroFashionMainData(itemId);
  const auto* card = Table<HeroFashionDataSet>().GetHeroFashionCardData(itemId);
  if (!skin || !card) return false;

  const SkinSource source = SkinSource::Of(*skin);
  ShowTexts({LocalizedDataTool::GetDescriptById(skin->fashionname), LocalizedDataTool::GetDescriptById(skin->des),
             source.text});
  const Node links = ui["listSkip"].Clear();
  if (source.way == HeroFashionGetWayEnum::ShopBuy) {
    ui.Page("access", "fashion");
    const Node link = links.Add();
    link["btnskip"].Click(std::move(goToShop));
    link["access"].Text("");
  }

  const Node icon = ui["ItemIcon"].Icon(UITool::GetAchivesHeroIcon(std::to_string(card->icon)));
  icon["frame"].Icon(QualityFrame(skin->colorQuality));
  icon["num"].Text("");
  ui["tips"].Text(LocalizedDataTool::GetDescriptById(card->pagetype));
  ui["num"].Hide();
  return true;
}

void ItemTip::ShowTexts(const ItemTexts& texts) const {
  ui["name"].Text(texts.name);
  ui["description"].Text(texts.description);
  ui.Page("access", texts.access.empty() ? "no" : "yes")["access"].Text(texts.access);
}

}  // namespace vextor
