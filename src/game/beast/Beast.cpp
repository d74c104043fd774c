// What guardian beasts add to the client.
#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "game/Game.h"
#include "game/beast/BeastMessages.h"
#include "game/beast/BeastNotices.h"
#include "game/beast/BeastTables.h"
#include "game/beast/GodBeast.h"
#include "game/beast/ui/GodbeastHead.h"
#include "game/beast/ui/GodbeastInfoUI.h"

namespace vextor {

void AddBeast(Client& client) {
  client.Table<GodbeastDataSet>();
  client.Table<GodbeastCoreDataSet>();

  client.Messages(BeastMessages());

  client.Popup(EnforceWindowPage::TipGodBeastWindow, Make<TipGodBeastWindow>);
  client.Component<GodbeastHead>();
  client.Component<GodbeastHead>("ui://CommonTools/GodbeastBigHead");
  client.Component<GodbeastHead>("ui://BattleUI/GodbeastBigHead");
  client.Component<GodbeastIconUI>();
  client.Export("GodbeastHead").Function("Init", [](const Node& node, std::shared_ptr<GodBeast> beast) {
    node.As<GodbeastHead>().Init(beast);
  });

  AddBeastNotices(client);

  client.Export<GodBeast>().Members<&GodBeast::info>().Base<HeroBase>();
}

}  // namespace vextor
