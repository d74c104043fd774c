// What scripts may use of the relics' windows, the entrance and the turntable.
#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "game/secretarea/HalidomTipWindowArgs.h"
#include "game/secretarea/SecretAreaExports.h"
#include "game/secretarea/SecretAreaTables.h"
#include "game/secretarea/ui/entrance/LuckyStoreWindow.h"
#include "game/secretarea/ui/entrance/SecretAreaEntranceWindow.h"

namespace vextor {

void ExportRelics(Client& client) {
  using Entrance = SecretAreaEntranceWindow;
  using Store = LuckyStoreWindow;
  client.exports->Records<HalidomBagWindowArgs, HalidomTipWindowArgs, HalidomRewardWindowArgs, LuckDrawRETAgs>();
  client.Export<EDrawID>().Values<EDrawID::High, 1>();
  client.Export<ETableState>().Values<ETableState::Deceing>();
  client.Export<Entrance>().Base<SmartResWindow>().Members<&Entrance::OnAddOpenTime, &Entrance::OnClickLuckyStore>();
  client.Export<Store>()
      .Base<SmartResWindow>()
      .Members<&Store::RefreshShop, &Store::OnClickStartDraw, &Store::CanDraw, &Store::GetAngByTypeNum,
               &Store::BanControl, &Store::ResetRotar, &Store::StartTurn, &Store::ChangeState, &Store::mSelected>()
      .Property("mDrawResult", [](const Store& store) { return store.mDrawResult; })
      .Property("mState", [](const Store& store) { return store.Disc().State(); })
      .Property("mRotation", [](const Store& store) { return store.Disc().Rotation(); });
}

}  // namespace vextor
