#include "game/bag/ItemTexts.h"

#include "framework/tables/LocalizedDataTool.h"
#include "game/bag/BagEnums.h"
#include "game/bag/BagTables.h"
#include "game/bag/ClientItemData.h"
#include "game/bag/DropTables.h"
#include "game/beast/BeastTables.h"
#include "game/equipment/EquipmentTables.h"
#include "game/hero/HeroTables.h"

namespace vextor {
namespace {

std::string AccessOfItem(int id) {
  const auto& plain = Table<MaterialDataSet>();
  if (const auto* material = plain.GetMaterialTableData(id)) return ItemTexts::GetAccessStr(material->access);
  if (const auto* currency = plain.GetCurrencyTableData(id)) return ItemTexts::GetAccessStr(currency->access);
  const auto* box = Table<DropDataSet>().GetDropBoxData(id);
  return box ? ItemTexts::GetAccessStr(box->access) : "";
}

std::string NameOnBeastCard(int id) {
  const auto* card = Table<GodbeastDataSet>().GetGodbeastCardData(id);
  const auto* beast = card ? Table<HeroDataSet>().GetHeroData(card->godbeastID) : nullptr;
  return beast ? LocalizedDataTool::GetDescriptById(beast->name) : "";
}

ItemTexts TextsOfEquipCard(int id) {
  const auto& table = Table<EquipDataSet>();
  const auto* card = table.GetEquipCard(id);
  const auto* kind = card ? table.GetEquipMain(card->equipmainid) : nullptr;
  const auto* suit = kind ? table.GetEquipSuit(kind->suitid) : nullptr;
  if (!suit) return {};
  return {LocalizedDataTool::GetDescriptById(suit->suitnamedes) +
              LocalizedDataTool::GetEquip(kind->equiptype, kind->equippart),
          LocalizedDataTool::GetStringWithFormat("EQUIP_SUIT_PROPERTY", suit->suitnum1,
                                                 LocalizedDataTool::GetDescriptById(suit->suit1_skill_des)),
          ItemTexts::GetAccessStr(suit->access)};
}

}  // namespace

ItemTexts ItemTexts::Of(const ClientItemData& item) {
  const int id = item.GetItemId(), type = item.GetItemType();
  if (type == ITEM_TYPE_EQUIPMENT) return TextsOfEquipCard(id);
  return {type == ITEM_TYPE_GODBEAST_CARD ? NameOnBeastCard(id) : LocalizedDataTool::GetDescriptById(item.GetName()),
          LocalizedDataTool::GetDescriptById(item.GetDes()), AccessOfItem(id)};
}

std::string ItemTexts::GetAccessStr(const std::vector<int>& textIds) {
  std::string lines;
  for (size_t line = 0; line < textIds.size(); ++line) {
    lines += (line > 0 ? "\n" : "") + LocalizedDataTool::GetDescriptById(textIds[line]);
  }
  return lines;
}

}  // namespace vextor
