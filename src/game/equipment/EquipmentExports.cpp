/*
 * Opens the equipment to scripts: the piece with its properties and orderings, the tables with
 * their key functions, the arguments of windows and events, and the requests. Pieces made by a
 * script are held by shared pointers like those made in C++, so both can be passed to the same
 * functions. Names given here as strings are what scripts rely on, and renaming one breaks them
 * without an error in the C++ build.
 */
#include "game/equipment/EquipmentExports.h"

#include "framework/script/MessageRecords.h"
#include "framework/tables/ScriptDictionary.h"
#include "framework/tables/ScriptNames.h"
#include "game/equipment/EquipRules.h"
#include "game/equipment/EquipStrengthWindowArgs.h"
#include "game/equipment/EquipmentEvents.h"
#include "game/equipment/EquipmentMessages.h"
#include "game/equipment/EquipmentRequests.h"
#include "game/equipment/EquipmentTables.h"
#include "game/equipment/EquipmentWindowArgs.h"
#include "game/equipment/ui/EquipItem.h"
#include "game/equipment/ui/EquipTipWindow.h"
#include "game/player/MirrorExports.h"
#include "game/unit/NormalHero.h"

namespace vextor {
namespace {

/// Scripts get a number, which is below 0 when `a` comes first.
template <auto... before>
void ExportOrderings(Client& client) {
  using Piece = const ServerEquipData&;
  (client.Export<ServerEquipData>().Function(nameOf<before>,
                                             [](Piece a, Piece b) { return before(b, a) - before(a, b); }),
   ...);
}

void ExportEquipTables(Client& client) {
  using Set = EquipDataSet;
  // Scripts know the list by the first name, which differs from that of the C++ member.
  NameDictionaries(client, "EquipDataSet", {{"equipAffixDict", "equipAffixAttrList"}});
  ExportDictionary(client, "equipMainAttrDict", &Set::equipMainAttrList);
  ExportDictionary(client, "equipLevelUpCostDict", &Set::equipLevelUpCostList);
  client.Export("EquipDataSet")
      .Function("GetEquipAttrLevelUpIndex",
                [](const LuaTable&, int propertytype, int addtype, int level) {
                  // Just the fields of the key are filled in, so that its formula stays in Key()
                  // and is not repeated here. The unnamed first parameter takes the table itself,
                  // which a Lua call with a colon passes along.
                  return EquipMainAttrData{.propertytype = propertytype, .addtype = addtype, .level = level}.Key();
                })
      .Function("GetEquipLevelUpIndex", [](const LuaTable&, int type, int part, int star, int level) {
        // Scripts pass type and part first, but C++ wants designated initializers in the order of
        // declaration, so the two orders differ. The field names keep the values from being mixed
        // up.
        return EquipLevelUpCostData{.star = star, .level = level, .equiptype = type, .equippart = part}.Key();
      });
}

}  // namespace

void ExportEquipment(Client& client) {
  using Piece = ServerEquipData;
  // The free functions from EquipRules take the piece as their first argument, which lets them
  // stand beside its own getters.
  client.Export<Piece>()
      .Members<&Piece::equip, &Piece::item>()
      .Function("GetEquipedHeroIcon", GetEquipedHeroIcon)
      .Function("GetEquipedSuitPartNum", GetEquipedSuitPartNum)
      .Function("AccessoryActived", AccessoryActived)
      .Property("isMateri", &Piece::isMateri)
      .Property("guid", &Piece::guid)
      .Property("type", &Piece::type)
      .Property("part", &Piece::part)
      .Property("star", &Piece::star)
      .Property("level", &Piece::level)
      .Property("quality", &Piece::quality)
      .Property("colorQuality", &Piece::colorQuality)
      .Property("mainAttr", &Piece::mainAttr)
      .Property("affixAttr", &Piece::affixAttr)
      .Property("subAttr", &Piece::subAttr)
      .Property("equippedHero", &Piece::equippedHero)
      .Property("suitId", &Piece::suitId)
      .Property("showName", &Piece::showName)
      .Property("mainData", [](const Piece& piece) { return piece.mainData; })
      .Factory([](const LuaValue& record) {
        // A script may ask for a piece without a record and gets one with default values.
        if (record.IsNil()) return std::make_shared<Piece>(equipInfo{});
        // The guid alone decides: a record without one is read as an item of the bag, so a script
        // that builds a piece of equipment has to set it.
        const bool material = record.Table().Get("guid").IsNil();
        return material ? std::make_shared<Piece>(FromLua<itemInfo>(record))
                        : std::make_shared<Piece>(FromLua<equipInfo>(record));
      });
  // The bools become a number by subtraction: if a comes first, 0 - 1 gives -1, in the opposite
  // case 1 - 0 gives 1, and pieces that the order holds equal give 0.
  ExportOrderings<&Piece::LevelCompareAsc, &Piece::LevelCompareDes, &Piece::StarCompareAsc, &Piece::StarCompareDes,
                  &Piece::QualityCompareAsc, &Piece::QualityCompareDes, &Piece::SuitCompareAsc, &Piece::PartCompareAsc>(
      client);
  client.exports->Records<EquipTipWindowArgs, EquipStrengthWindowArgs, EquipmentWindowArgs, EquipLevelupWindowArgs>();
  client.Export<EquipMenu>().Values<EquipMenu::Actions>();
  // This one takes no table in front, so scripts call it with a dot. The node must be an EquipItem
  // component, and showHero is applied after Init has set the piece.
  client.Export("EquipItem").Function("Init", [](const Node& node, EquipPtr piece, bool showHero) {
    node.As<EquipItem>().Init(piece).ShowHero(showHero);
  });
  ExportOnMirror<SendMsgEquipEquip, SendMsgUnEquipEquip, SendMsgLevelUpEquip, SendMsgSellEquip>(client);
  client.Export<EquipLevelupArgs>();
  ExportEquipTables(client);
  // Ties the script's name to the message's id, so the name does not depend on that of the C++
  // type.
  NameMessageRecords(client, {{"EquipExtendBag", GameMessage_GCExtendEquipBagRET::messageId}});
}

}  // namespace vextor
