#include "game/bag/BagExports.h"

#include "engine/lua/IfAny.h"
#include "framework/script/WidgetExport.h"
#include "framework/tables/ScriptDictionary.h"
#include "framework/windows/UIManager.h"
#include "game/bag/BagExtension.h"
#include "game/bag/BagMessages.h"
#include "game/bag/BagTables.h"
#include "game/bag/DropTables.h"
#include "game/bag/ServerBagData.h"
#include "game/bag/ServerBuffData.h"
#include "game/bag/Shortage.h"
#include "game/bag/ui/PriceLabels.h"
#include "game/bag/ui/ResourceBar.h"
#include "game/common/ManagerExports.h"
#include "game/player/MirrorExports.h"
#include "game/player/PlayerTables.h"

namespace vextor {
namespace {

void ExportBagRecords(Client& client) {
  using Bag = ServerBagData;
  ExportRecord<ServerBagData>(client, "bagData");
  ExportRecord<ServerBuffData>(client, "serverBuffData");
  client.Export<Bag>()
      .Members<&Bag::RequireData, &Bag::RefreshDataFromServer, &Bag::RefreshDataFromServerByDebugTools, &Bag::GetItem,
               &Bag::GetItemCount, &Bag::HasItem, &Bag::AddItem, &Bag::SetItem, &Bag::RemoveItem, &Bag::GetAllEquip,
               &Bag::GetEquip, &Bag::UpdateEquip, &Bag::UpdateEquipList, &Bag::RemoveEquip, &Bag::RemoveEquipList,
               &Bag::GetSuitPartNum, &Bag::AddNewEquip, &Bag::GetNewEquipList, &Bag::HaveNewEquip, &Bag::HaveEquipSuit,
               &Bag::HaveEquipType, &Bag::RemoveNewEquipBySuit, &Bag::RemoveNewEquipByType, &Bag::AddNewPortrait,
               &Bag::AddNewPortraitFrame, &Bag::HaveNewPortrait, &Bag::HaveNewPortraitFame, &Bag::ClearNewPortrait,
               &Bag::ClearNewPortraitFrame, &Bag::GetChannelHeadList, &Bag::GetCurHeroBagCount,
               &Bag::GetCurEquipBagCount>()
      .Property("itemMap", [](const Bag& bag) { return ById(bag.Items(), &itemInfo::id); })
      .Property("equipMap", [](const Bag& bag) { return ById(bag.GetAllEquip(), &ServerEquipData::guid); })
      .Property("newEquipSet", &Bag::GetNewEquipList)
      .Property("newPortraitSet", &Bag::GetNewPortraitCopy)
      .Property("newPortraitFrameSet", &Bag::GetNewPortraitFrameCopy)
      .Function("GetNewPortraitCopy", [](const Bag& bag) { return IfAny(bag.GetNewPortraitCopy()); })
      .Function("GetNewPortraitFrameCopy", [](const Bag& bag) { return IfAny(bag.GetNewPortraitFrameCopy()); })
      .Function("GetCurHeroBagCount", [](Bag&) { return Bag::GetCurHeroBagCount(); })
      .Function("GetCurEquipBagCount", [](Bag&) { return Bag::GetCurEquipBagCount(); })
      .Function("InitDataFromServer",
                [](Bag& bag, const GameMessage_GCFetchBagRET& reply) { bag.InitDataFromServer(reply.itemList); });

  using Buffs = ServerBuffData;
  client.Export<Buffs>()
      .Members<&Buffs::RequireData, &Buffs::SetInfos, &Buffs::GetBuffInfoByGUID, &Buffs::GetBuffInfoById,
               &Buffs::infos>()
      .Function("RequireData", [](Buffs&) { Buffs::RequireData(); })
      .Function("InitBuffFromServer",
                [](Buffs& buffs, const GameMessage_CGGetBuffListRET& reply) { buffs.SetInfos(reply.bufflist); });
}

/// No window has a buff on drops of its own.
void ExportDropBuffs(Client& client) {
  for (const char* dictionary : {"DropBuffConfigpageDict", "DropBuffConfigenforceDict", "DropBuffSystemControlpageDict",
                                 "DropBuffSystemControlenforceDict"})
    ExportDictionary<DropBuffDataSet>(client, dictionary, [](const DropBuffDataSet&) { return std::map<int, int>(); });
  ExportDictionary<MaterialDataSet>(client, "materialRecordDict",
                                    [](const MaterialDataSet&) { return std::map<int, int>(); });
  client.Export("DropBuffDataSet").Function("GetDropBuffConfigData", [](const LuaTable&, WindowPage) {
    return LuaValue();
  });
}

void ExportResourceBars(Client& client) {
  using Bar = ResourceBar;
  ExportWidget<Bar>(client)
      .Members<&Bar::AddSum, &Bar::Remove, &Bar::Clear, &Bar::ClearExceptStamina, &Bar::Refresh>()
      .Function("Add", [](Bar& bar, int itemId, std::optional<int> limit) { bar.Add(itemId, limit.value_or(0)); })
      .Function("Add", [](Bar& bar, int itemId, bool isBuy, int limit) {
        const ResAddComponent& counter = bar.Add(itemId, limit);
        if (!isBuy) counter.HideBuyButton();
      });
  using Label = ResourcesComponent;
  ExportWidget<Label>(client).Members<&Label::InitLimit, &Label::SetColor>().Function(
      "Init", [](Label& label, int itemId, std::optional<int64_t> showNum, std::optional<bool> needComp) {
        if (!showNum) return label.Init(itemId);
        if (needComp.value_or(false)) return label.InitCompared(itemId, *showNum);
        label.Init(itemId, *showNum);
      });
  ExportWidget<ShopResComponent>(client).Members<&ShopResComponent::Init>();
}

}  // namespace

void ExportBag(Client& client) {
  ExportBagRecords(client);
  ExportDropBuffs(client);
  ExportOnMirror<SendMsgBuyExtendHeroBag, SendMsgBuyExtendEquipBag>(client);
  client.Export<ServerDataManager>().Function(
      "CheckMaterialIsFull", [](ServerDataManager&, int item, int64_t count, bool tip) {
        return tip ? CheckMaterialIsFull(item, count) : Mirror<ServerBagData>().GetItemCount(item) >= count;
      });
  ExportOnManager<ShowMaterialNotEnough>(client);
  client.Export<UIManager>().Function("GotoBuyExternBag", [](UIManager&, int bagType) { GotoBuyExternBag(bagType); });
  client.Export<UIManager>().Function(
      "ShowHeroEquiBagExtendWarning", [](UIManager&, int bagType, Action confirm, Action cancel, Action otherwise) {
        ShowHeroEquiBagExtendWarning(bagType, {std::move(confirm), std::move(cancel), std::move(otherwise)});
      });
  client.exports->Records<BagextensionWindowArgs>();
  ExportQuestion<WarningHeroEquiBagExtendWindowArg>(client);
  ExportResourceBars(client);
}

}  // namespace vextor
