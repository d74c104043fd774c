#include "game/bag/ui/ItemWidgets.h"

#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "framework/windows/UIManager.h"
#include "game/bag/ItemTips.h"
#include "game/bag/ui/BuffItemList.h"
#include "game/bag/ui/ClientRewardListTool.h"
#include "game/bag/ui/CommonItemList.h"
#include "game/bag/ui/ItemIcon.h"
#include "game/bag/ui/ItemIcons.h"
#include "game/bag/ui/ItemTip.h"
#include "game/bag/ui/ItemTipWindows.h"

namespace vextor {
namespace {

// A script names the widget and gives its node: ItemBless.Init(ui:Child("bless"), skillId).
void ExportItemIcons(Client& client) {
  client.Export("IconBase")
      .Function("GetResource", IconBase::GetResource)
      .Function("Create",
                [](int itemType) {
                  const IconBase* icon = IconBase::Create(itemType);
                  return icon ? std::optional(icon->ui) : std::nullopt;
                })
      .Function("Init", [](const Node& node, int itemId, int count, bool shownum, bool usetip) {
        if (auto* icon = node.Is<IconBase>()) icon->Init(itemId, count, {shownum, usetip});
      });
  client.Export("CommonItemList")
      .Function("Init",
                [](const Node& node, const LuaTable& given, std::optional<bool> showNum, Action tapped) {
                  auto& list = node.As<CommonItemList>();
                  if (!given.Get(1).IsNil())
                    return list.Init(FromLua<std::vector<int>>(given), showNum.value_or(false));
                  const rewardsInfo rewards = given ? FromLua<rewardsInfo>(given) : rewardsInfo{};
                  list.Init(rewards, showNum.value_or(true), std::move(tapped));
                })
      .Function("Clear", [](const Node& node) { node.As<CommonItemList>().Clear(); });
  client.Export("ItemIcon")
      .Function("Init", [](const Node& node, int itemId, int64_t showNum, int64_t needNum,
                           bool needBar) { node.As<ItemIcon>().Init(itemId, showNum, needNum, needBar); })
      .Function("Init",
                [](const Node& node, int itemId, int64_t showNum, int64_t needNum, int /*numType*/, bool needBar,
                   LuaValue /*equip*/) { node.As<ItemIcon>().Init(itemId, showNum, needNum, needBar); })
      .Function("Init", [](const Node& node, int itemId) { node.As<ItemIcon>().Init(itemId); })
      .Function("TapForTip", [](const Node& node) { node.As<ItemIcon>().TapForTip(); });
  client.Export("ItemBless").Function("Init", [](const Node& node, int id) { node.As<ItemBless>().Init(id); });
  client.Export("BuffItemList")
      .Function("InitBuffList", [](const Node& node) { node.As<BuffItemList>().InitBuffList(); })
      .Function("GetItemList", [](const Node&) { return BuffItemList::GetItemList(); });
}

/// Each takes an item's id, an itemInfo, or nil for nothing.
template <void (*... show)(const ClientItemData&)>
void ExportTipOpeners(Client& client) {
  using Tool = ClientRewardListTool;
  (client.Export<UIManager>()
       .Function(nameOf<show>, [](UIManager&, int itemId) { show(Tool::ViewOf(itemId)); })
       .Function(nameOf<show>,
                 [](UIManager&, const std::optional<itemInfo>& item) {
                   if (item) show(Tool::ViewOf(*item));
                 }),
   ...);
}

}  // namespace

void AddItemWidgets(Client& client) {
  client.Component<IconItem>();
  client.Component<IconFashion>();
  client.Component<IconEquipCard>();
  client.Component<IconHeroCard>();
  client.Component<IconHeroPieceBeast>();
  client.Component<IconBuff>();
  client.Component<CommonIcon>();
  client.Component<CommonItemList>();
  client.Component<ItemIcon>();
  client.Component<ItemBless>();
  client.Component<BuffItemList>();
  client.Component<ItemTip>();

  ExportItemIcons(client);
  ExportTipOpeners<ShowTip, ShowItemTip, ShowFashionTip, ShowHeroAndCardTip, ShowEquipTip>(client);
  client.Export<UIManager>().Function("ShowGodBeastTip", [](UIManager&, const GodBeastInfo& beast) {
    ShowGodBeastTip(ClientRewardListTool::ViewOf(beast));
  });
  client.exports->Records<TipItemWindowArgs, TipFashionWindowArgs, TipHeroCardWindowArgs, TipEquipWindowArgs,
                          TipGodBeastWindowArgs>();
}

}  // namespace vextor
