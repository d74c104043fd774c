// The mode of a run through the secret area. Every room has a new one: it shows the party on the field, plays the
// room's fight or stands its figure up, and opens the popups that the room server calls for. What fights, boxes and
// rests lead to is in ModBattle_SecretAreaOutcomes.cpp.
#pragma once

#include "framework/windows/WindowPage.h"
#include "game/battle/mode/ModBattle.h"
#include "game/secretarea/SecretAreaRoomData.h"

namespace vextor {

class EnforceWindow;
class ServerEquipData;
struct GameMessage_GCSecretAreaFightResultRET;
struct HealedHeroesArgs;
struct SecretareaMapInfoTableData;

class ModBattle_SecretArea final : public ModBattle {
 public:
  ModBattle_SecretArea() : ModBattle(ModType::Battle_SecretArea) {}

  /// Null outside the secret area.
  static ModBattle_SecretArea* Find() { return BattleRoom::Find<ModBattle_SecretArea>(); }
  LifeToken Alive() { return life.Token(); }

  void ParseArgs(const EventArgs& args) override;
  void AfterParseArgs() override;
  void RegistEvent() override;
  void UnRegistEvent() override;
  /// A fight's end is not the room's: heart beats go on until the run is over.
  bool IsRoomEnd() const override { return isSecretAreaBattleEnd; }
  /// The party stays on the field, and the result comes from another server than the end.
  bool GoesOnAfterFight() const override { return endGame || isSelectMap || secretAreaStartItem_; }
  const EnforceWindow* FieldBar() const override;
  bool ShowsFighterInfo() const override { return !isNpc && ModBattle::ShowsFighterInfo(); }

  bool IsBattleRoom() const;
  int curOriginSecretRoomid() const { return room->msgStartRoom.originsecretroomid; }

  /// The run costs no stamina. Setting it also notes what a lost run gives back.
  bool isFree() const { return room->msgStartRoom.isfree; }
  void SetFree(bool free);

  /// Tells the battle screen the player's items.
  void InitItem() const;
  void LoadSecretNPCAvatar(int heroId);
  /// The tap on the room's figure, which has only one.
  void OpenSelectPage();

  /// The player is done with this room. The room server hears it once, unless it refuses or stays silent, and not after
  /// it has moved on.
  void SendReady();
  void SendReadyAfter(float seconds);
  bool ReadySent() const { return readySent_; }

  /// A banner for each of them.
  void ShowReward(const std::vector<itemInfo>& items);

  const std::shared_ptr<SecretRoomState> room = std::make_shared<SecretRoomState>();
  SecretAreaRoomType secretRoomType = SECRETAREA_TYPE_NONE;
  bool isNpc = false;                  ///< a figure stands in the room
  bool endGame = false;                ///< the result of the room's fight has come
  bool isSelectMap = false;            ///< the next road is being chosen
  bool isSecretAreaBattleEnd = false;  ///< the run is over

 private:
  const SecretareaMapInfoTableData* Place() const;
  void OnStartLogic(const GameMessage_RCStartSecretAreaLogicRET& logic);
  Routine CountDown(int seconds) const;
  void RefreshRestTime(int seconds) const;
  void OpenRoom();
  void OpenShop() const;
  void PlaceEventNpc();
  void PlaceBox();
  void OfferFigure(bool offered);
  void TapBox();
  void AwaitAnswer();
  void OnRefused();
  void OnStartSelectRoad(const GameMessage_RCStartSelectRoadRET& crossroads);
  void ShowQuickMap() const;
  void OnSwitchBar(const BoolArg& shown) const;
  /// For a popup that nothing would open again: the back key offers to quit the run in place of closing it.
  static EnforceWindow* OpenForGood(EnforceWindowPage popup, const EventArgs& args);

  // ModBattle_SecretAreaOutcomes.cpp
  void RegistOutcomeEvent();
  void ShowFightResult(const GameMessage_GCSecretAreaFightResultRET& verdict);
  void ShowGains();
  static Routine TellGains();
  void SecretAreaStartItemGet(const GameMessage_RCSecretAreaStartItemRET& draw);
  Routine WaitShowSelectItem();
  void ShowDraw() const;
  void ShowOpenBox(const GameMessage_RCSecretAreaOpenBoxRET& box);
  void ConfirmEquip(bool sell);
  void ComfirmBox(const GameMessage_RCSecretAreaConfirmEquipRET& reply);
  void ShowChangeHeroes(const GameMessage_RCSecretAreaChangeHeroRET& change);
  void ShowAllHeroesRecover(const HealedHeroesArgs& heal) const;

  std::optional<int64_t> tempSecretAreaGold_;  // held at the room's start; a reward's own push comes before the reward
  bool boxOpen_ = false;
  std::shared_ptr<ServerEquipData> equip_;  // from the box, in a popup of its own
  std::optional<GameMessage_RCSecretAreaStartItemRET> secretAreaStartItem_;
  SceneRef<Avatar> npc_;
  bool readySent_ = false;
  RoutineHandle telling_;

  // These end with the room's business.
  RoutineHandle countDown_, unanswered_;
  Lifetime business_;
};

}  // namespace vextor
