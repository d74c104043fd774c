#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "framework/script/ScriptSystem.h"
#include "framework/windows/ScreenFit.h"
#include "framework/windows/UIManager.h"
#include "game/bag/BagExtension.h"
#include "game/bag/ItemTips.h"
#include "game/battle/BattleExits.h"
#include "game/common/CommonExports.h"
#include "game/common/Help.h"
#include "game/common/NetLoadManager.h"
#include "game/common/TipArgs.h"
#include "game/common/Warnings.h"
#include "game/common/ui/HelpWindow.h"
#include "game/common/ui/PriceLabels.h"
#include "game/common/ui/ResourceBar.h"
#include "game/gacha/GachaMainWindowArgs.h"
#include "game/hero/HeroWindowArgs.h"
#include "game/hero/NormalHero.h"
#include "game/leader/LeaderDevelopWindowArgs.h"
#include "game/shop/BuyEntrance.h"
#include "game/story/StoryWindowArgs.h"
#include "game/tutorial/TutorialTables.h"

namespace vextor {
namespace {

/// Scripts call these on the window manager.
template <auto function, class... Args>
void ExportOnManager(Client& client, void (*)(Args...)) {
  client.Export<UIManager>().Function(nameOf<function>, [](UIManager&, Args... args) { function(args...); });
}

template <auto... functions>
void ExportOnManager(Client& client) {
  (ExportOnManager<functions>(client, functions), ...);
}

template <auto warn>
void ExportHeroWarning(Client& client) {
  using Heroes = std::vector<std::shared_ptr<NormalHero>>;
  client.Export<UIManager>().Function(
      nameOf<warn>, [](UIManager&, const Heroes& heroes, Action confirm, Action cancel, Action otherwise) {
        warn(heroes, {std::move(confirm), std::move(cancel), std::move(otherwise)});
      });
}

void ExportDownloads(Client& client) {
  using Self = NetLoadManager;
  const auto keep = [](std::optional<bool> savelocal) {
    return savelocal.value_or(false) ? Self::Keep::OnDevice : Self::Keep::InMemory;
  };
  const auto loadPicture = [](Self& self, const std::string& url, Self::Loaded loaded, std::optional<bool>) {
    self.CSLoadPicture(url, std::move(loaded));
  };
  client.Export<Picture>().Members<&Picture::Size>();
  client.Export<Node>().Function("Icon",
                                 [](const Node& node, SharedPicture picture) { return node.Icon(std::move(picture)); });
  client.Export<Self>()
      .Members<&Self::GetTexture, &Self::LoadActivityTexture, &Self::TryGetActivityTexture, &Self::UnLoadTexture,
               &Self::ReleaseUrlTextureCache>()
      .Function("LoadTexture",
                [keep](Self& self, const std::string& url, Self::Loaded loaded, std::optional<bool> savelocal) {
                  self.LoadTexture(url, std::move(loaded), keep(savelocal));
                })
      .Function("LuaLoadTexture",
                [keep](Self& self, const std::string& url, LuaValue table, LuaFunction loaded,
                       std::optional<bool> savelocal) {
                  self.LoadTexture(
                      url, [=](SharedPicture picture) { loaded(table, std::vector{picture}); }, keep(savelocal));
                })
      .Function("CSLoadPicture", loadPicture)
      .Function("CSLoadUrlNew", loadPicture)
      .Function("CSLoadUrl", [](Self& self, const std::string& url, LuaFunction finished, std::optional<bool>) {
        self.CSLoadUrl(url, [finished](const Self::Download& download) { finished(download); });
      });
}

/// Scripts reach a component class through its node: `ui:Child("resBar"):AsResourceBar():Add(itemId)`.
template <class T>
LuaClass<T> ExportWidget(Client& client) {
  client.Export<Node>().Function(Format("As{0}", typeName<T>), [](const Node& node) {
    return LendToLua(Scripts().state, node.As<T>(), node.Life().Token());
  });
  return client.Export<T>();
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
        needComp.value_or(false) ? label.InitCompared(itemId, *showNum) : label.Init(itemId, *showNum);
      });
  ExportWidget<ShopResComponent>(client).Members<&ShopResComponent::Init>();
}

}  // namespace

void ExportPopups(Client& client) {
  ExportOnManager<OpenHelpWindow, ShowExplainWindow, ShowMaterialNotEnough, ShowQuickGoToShopWarning, SetInBattleCost,
                  CheckSecretBuyCurrency, SendLeaveBattleOnClearBattle, GetHeroComment, EndResule>(client);
  client.Export<UIManager>()
      .Function("LeaveBattle", [](UIManager&, std::string_view des, bool /*isSelfQuit*/,
                                  std::optional<BattleQuit> quit) { LeaveBattle(des, quit.value_or(BattleQuit{})); })
      .Function("OnQuitButtonConfirm", [](UIManager&, LuaArgs) { OnQuitButtonConfirm(); })
      .Function("ShowHeroEquiBagExtendWarning",
                [](UIManager&, int bagType, Action confirm, Action cancel, Action otherwise) {
                  ShowHeroEquiBagExtendWarning(bagType, {std::move(confirm), std::move(cancel), std::move(otherwise)});
                })
      .Function("GotoBuyEntrance",
                [](UIManager&, int itemId, std::optional<int> goodsId) {
                  GotoBuyEntrance(itemId, goodsId.value_or(ShopWindowArgs::noGoods));
                })
      .Function("ShowPromptByDesId",
                [](UIManager&, std::string_view key, std::optional<std::vector<std::string>> msgs) {
                  ShowPromptByDesId(key, msgs.value_or(std::vector<std::string>()));
                })
      .Function("ShowBattleWarning",
                [](UIManager&, std::string text, Action confirm, Action cancel, std::optional<BattleQuit> quit) {
                  if (quit) ShowBattleWarning({std::move(text), std::move(confirm), std::move(cancel), *quit});
                })
      .Function("InScreen", [](UIManager&, Vec2 position) { return InScreen(position); })
      .Function("GetParticleScale", GetParticleScale);
  client.exports->Records<PlotWarningWindowArg, PicExplainWindowArgs, ShopWindowArgs, HeroDevelopWindowArgs,
                          LeaderDevelopWindowArgs, GachaMainWindowArgs, StroyMainWindowArgs>();
  client.exports->Records<BagextensionWindowArgs, ExplainTipWindowArg, HelpItemArgs, HelpWindowArgs, PromptWindowArgs,
                          RewardWarningWindowArgs, WarningGoToShopWindowArg, TipStrenghArg>();
  client.exports->Records<BattleWarningWindowArg, WarningHeroEquiBagExtendWindowArg, WarningHeroEquiReplaceWindowArg>();
  ExportHeroWarning<ShowHeroRareWarning>(client);
  ExportHeroWarning<ShowHeroEquiReplaceWarning>(client);
  ExportResourceBars(client);
  ExportDownloads(client);
}

}  // namespace vextor
