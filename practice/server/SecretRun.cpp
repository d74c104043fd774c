// The way from room to room. The fights and the box are in SecretRunSpoils.cpp.
#include "practice/server/SecretRun.h"

#include "framework/tables/ConstantDataTool.h"
#include "game/common/CommonEnum.h"
#include "game/player/PlayerMessages.h"
#include "game/secretarea/SecretAreaMessages.h"
#include "game/secretarea/SecretAreaTables.h"
#include "game/team/TeamDraft.h"
#include "practice/server/Fighters.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/Purse.h"
#include "practice/server/Relics.h"
#include "practice/server/Rows.h"
#include "practice/server/ServerErrors.h"

namespace vextor::practice {
namespace {

// Drives a run as a set of timed phases. Start takes the price, hangs the run's callbacks on the
// room battle and enters the first room. EnterRoom leads to a fight or to business; from there
// FinishRoom, OpenCrossroads and TakeRoad pass the run on until CountDown enters the next room.
// Begin sets the phase together with its seconds, and requests are checked against the phase. The
// run lives in the player's state until the battle closes, and its replies find it there.
constexpr int secondsInRoom = 90, secondsAtCrossroads = 30, secondsToLook = 2, secondsOnTheRoad = 1;
constexpr int levelWithoutEnemies = 200'001;

using OwnRun = std::shared_ptr<SecretRun>;

int Constant(std::string_view name) { return ConstantDataTool::GetIntVal(name); }
int StaminaForRun() { return Constant("secretarea_physical"); }

/// 0 for a free entry.
int PriceOfEntry(Player& player, int racePrice) {
  if (racePrice > 0) return racePrice;
  // A price of 0 is also how Start recognises a free entry.
  return player.summoner.secretareatimes > 0 ? 0 : StaminaForRun();
}

GameMessage_GCEnterSecretAreaRET EnterAlone(Player& player, const GameMessage_CGEnterSecretArea& request) {
  if (!SecretRun::CanEnter(player, request.difficulty)) return {.result = secretAreaClosed};
  RoomBattle& battle = RoomBattle::Grant(player, ROOMTYPE_PVESECRETAREA);
  SecretRun::Start(battle, request.difficulty, {BattlePlayerOf(player)}, DetailOf(player, MainTeamOf(player)));
  return {.mapid = SecretRun::mapId,
          .difficulty = *request.difficulty,
          .roomguid = battle.guid,
          .room_server_id = battle.serverId};
}

}  // namespace

bool SecretRun::CanEnter(Player& player, int difficulty, int racePrice) {
  // One level beyond the highest cleared is open: with 3 cleared, 1 to 4 can be entered.
  const bool open = difficulty >= 1 && difficulty <= player.State<SecretProgress>().cleared + 1;
  return open && player.summoner.stamina >= PriceOfEntry(player, racePrice);
}

SecretRun& SecretRun::Start(RoomBattle& battle, int difficulty, std::vector<BattlePlayerInfo> players,
                            TeamDetailInfo team, int racePrice) {
  Player& player = battle.player;
  // Worked out before the free entry is counted down, as the answer would change after that.
  const int price = PriceOfEntry(player, racePrice);
  const bool free = price == 0;
  if (free) {
    player.summoner.secretareatimes = player.summoner.secretareatimes - 1;
    player.Send(GameMessage_GCAttrRefresh{.attr = attrRefresh{.secretareatimes = *player.summoner.secretareatimes}});
  } else {
    // Takes no more than there is: a price of 20 with 15 stamina left takes 15.
    Earn(player, CommonEnum::StaminaId, -std::min<int64_t>(price, player.summoner.stamina));
  }
  // Must come before the first room, whose Begin works out the promised stamina from this flag.
  player.State<SecretProgress>().rewardBox = false;

  // The player's state owns the run. The callbacks below hold a bare reference to it, so they are
  // good only as long as it stays there.
  SecretRun& run = *(player.State<OwnRun>() = std::make_shared<SecretRun>(battle, difficulty));
  run.items = {1, 2, -1};
  // The first of the players becomes the leader, so the list must not be empty. The blessings
  // start as one 0 for each hero frame, which means none.
  run.room = {.mapid = mapId,
              .roomguid = battle.guid,
              .room_server_id = battle.serverId,
              .battlePlayers = players,
              .leaderPlayerGuid = *players.front().guid,
              .team_detail = std::move(team),
              .heroBless = std::vector<int32_t>(heroFrames),
              .isfree = free};

  battle.onEntered = battle.onReturn = [&run] { run.Announce(); };
  battle.announce = [&run](const GameBattle_Init& field) { run.Announce(field); };
  battle.onLoaded = battle.beforeStart = [&run] { run.OnLoaded(); };
  battle.onRound = [&run](const GameBattle_RoundLogic& round) {
    // The client counts slots from 1: a 3 frees items[2]. Numbers outside the list are passed
    // over.
    if (round.useItemIndex >= 1 && round.useItemIndex <= std::ssize(run.items)) run.items[round.useItemIndex - 1] = -1;
  };
  // Holds the player and not the run, since the reset destroys the run.
  battle.onClosed = [&player] {
    player.State<RelicChest>().SpendUses();
    player.State<OwnRun>().reset();
  };
  // The clock can start before there is a room, because it stands still until the client has
  // loaded one.
  run.clock_.Run(run.CountDown());
  const auto rooms = Table<SecretareaDataSet>().GetSecretMapRoomList(mapId);
  run.EnterRoom(rooms.empty() ? 0 : rooms.begin()->second->id);
  return run;
}

SecretRun* SecretRun::Of(Player& player) { return player.State<OwnRun>().get(); }

SecretRun* SecretRun::In(Player& player, SecretAreaRoomType type) {
  SecretRun* run = Of(player);
  // The phase check is what refuses a second answer to a room that is done.
  return run && run->phase_ == Phase::Business && run->Place().roomtype == type ? run : nullptr;
}

const SecretareaMapInfoTableData& SecretRun::Place() const {
  return Needed(Table<SecretareaDataSet>().GetSecretMapInfo(room.secretroomid), room.secretroomid);
}

const SecretareaRoomContentTableData& SecretRun::Content() const {
  const int id = Place().contentid;
  return Needed(Table<SecretareaDataSet>().GetSecretaRoomContent(id), id);
}

std::vector<BattleHeroInfo> SecretRun::Fighters() const { return battle_.LineUp(WithParty({})).heros; }

int SecretRun::Gain(int64_t money) {
  // With a limit of 1000 and 950 in the purse, a gain of 80 is cut to 50. A purse above the limit
  // gains nothing.
  const int64_t space = ConstantDataTool::GetIntVal("secretarea_battle_money_limit") - *player.summoner.token_5;
  const int64_t gain = std::min(money, std::max<int64_t>(space, 0));
  Earn(player, CommonEnum::SecretAreaCurrency, gain);
  return static_cast<int>(gain);
}

// A room

void SecretRun::EnterRoom(int place) {
  // On the first room there is nothing to note yet; later the room being left joins the steps.
  if (room.originsecretroomid.Has()) room.secretroomsteps.push_back(room.originsecretroomid);
  room.originsecretroomid = place;
  // Set before Furnish and the type check, since Place and Content read it.
  room.secretroomid = place;
  Furnish();

  const int type = Place().roomtype;
  if (type == SECRETAREA_TYPE_ENEMY_NORMAL || type == SECRETAREA_TYPE_ENEMY_BOSS) {
    // 0 seconds means no time limit: the clock leaves the fight alone, and Judge moves the run on.
    Begin(Phase::Fight, 0);
    battle_.Fight(WithParty(LevelFight(Content().content_params_1)), [this](Player&, auto& end) { Judge(end); });
  } else {
    Begin(Phase::Business, secondsInRoom);
    // If the client has not entered yet, onEntered announces the room later.
    if (battle_.Entered()) Announce();
  }
}

/// Clears away what the room before has held.
void SecretRun::Furnish() {
  const bool isEvent = Place().roomtype == SECRETAREA_TYPE_EVENT;
  room.eventid = isEvent ? Content().content_params_1 : 0;
  room.openBoxPlayer.clear();
  room.shopinfo.clear();
  FurnishWithRelics(*this);
  // A blessing that was not chosen in time is lost with the room.
  draw_.reset();
  find_ = 0;
}

void SecretRun::Announce() { Announce(battle_.LineUp(WithParty({.configId = levelWithoutEnemies}))); }

void SecretRun::Announce(GameBattle_Init field) {
  field.players = {{.playerguid = *player.summoner.guid, .itemList = items}};
  room.battleinit = std::move(field);
  // Stops the clock until OnLoaded, so loading doesn't eat into the time for the room.
  loaded_ = false;
  player.Send(room);
}

/// A client that comes back after a cut is taken to where the room has got to.
void SecretRun::OnLoaded() {
  loaded_ = true;
  player.Send(GameMessage_RCStartSecretAreaLogicRET{.countdown = phase_ == Phase::Business ? secondsLeft_ : 0});
  if (phase_ == Phase::Crossroads) SendCrossroads();
  if (phase_ != Phase::Blessing) return;
  // The blessing was given already and only the way on is left. Otherwise the same draw is shown
  // again, with the seconds that remain.
  if (!draw_) return FinishRoom();
  draw_->countdown = secondsLeft_;
  player.Send(*draw_);
}

void SecretRun::Begin(Phase phase, int seconds) {
  phase_ = phase;
  secondsLeft_ = seconds;
  PromiseStamina();  // a fight that is won has settled the last promise
}

void SecretRun::PromiseStamina() const {
  if (room.isfree) return;
  const int treasure = player.State<SecretProgress>().rewardBox ? Constant("secretarea_physical_treasure") : 0;
  // With constants of 40 for the run, 10 for the first part and 15 for the treasure, this gives 31
  // before the box is opened and 16 after.
  battle_.staminaPaid = StaminaForRun() - Constant("secretarea_physical_first") - treasure + 1;  // a room keeps one
}

Routine SecretRun::CountDown() {
  for (;;) {
    co_await Seconds(1, TimeBase::Real);
    // The seconds fall only while the client is connected and has loaded the room. The test for 0
    // stands before the countdown, so a phase without a limit never runs out.
    if (!player.session || !loaded_ || secondsLeft_ == 0 || --secondsLeft_ > 0) continue;
    if (phase_ == Phase::OnTheRoad) {
      EnterRoom(nextPlace_);
    } else if (phase_ == Phase::Crossroads) {
      // Nobody chose in time, so the first road is taken. No request is waiting for the answer, so
      // it is sent from here.
      player.Send(TakeRoad(FirstIn<&SecretareaMapInfoTableData::lockroom>(Place())));
    } else {
      // Business, a blessing and the look at an outcome all end here.
      OpenCrossroads();
    }
  }
}

// The clock ticks on its own beat, so the first tick may come right after this. With 3 seconds
// set, at least about 2 are left to look.
void SecretRun::FinishRoom() { Begin(Phase::Finished, secondsToLook + 1); }

/// The others are always ready.
void SecretRun::Ready() {
  player.Send(GameMessage_RCSecretAreaLogicReadyRET{.playerready = std::vector(room.battlePlayers.size(), true)});
  // Has to come before the test below, which would open the crossroads of a rest room at once.
  if (In(player, SECRETAREA_TYPE_REST)) return FinishRoom();  // a banner says that the party moves on
  if (phase_ == Phase::Business || phase_ == Phase::Blessing) OpenCrossroads();
}

// The road

/// A leader whom the server plays makes up their mind at once.
void SecretRun::OpenCrossroads() {
  // With another leader the short time runs out by itself, and CountDown then takes the first
  // road.
  Begin(Phase::Crossroads, room.leaderPlayerGuid == *player.summoner.guid ? secondsAtCrossroads : secondsToLook + 1);
  SendCrossroads();
}

void SecretRun::SendCrossroads() const {
  player.Send(GameMessage_RCStartSelectRoadRET{.countdown = secondsLeft_, .roads = Place().lockroom});
}

GameMessage_RCSelectRoadRET SecretRun::TakeRoad(int place) {
  // Taking a road ends the phase, so a second choice is refused, as is a room that the present one
  // doesn't lead to.
  if (phase_ != Phase::Crossroads || std::ranges::count(Place().lockroom, place) == 0)
    return {.result = wrongSecretRoom};
  nextPlace_ = place;
  Begin(Phase::OnTheRoad, secondsOnTheRoad + 1);
  return {.select = place};
}

void AddSecretRunReplies(PracticeServer& server) {
  server.On<GameMessage_CGEnterSecretArea>(EnterAlone);
  server.AtNew(Period::Day, [](Player& player) {
    // Set and not added to, so unused free entries don't pile up.
    player.summoner.secretareatimes = 1;
    player.Send(GameMessage_GCAttrRefresh{.attr = attrRefresh{.secretareatimes = 1}});
  });
  server.On<GameMessage_CRSecretAreaLogicReady>([](Player& player, auto&) {
    if (SecretRun* run = SecretRun::Of(player)) run->Ready();
  });
  server.On<GameMessage_CRSelectRoad>([](Player& player, auto& request) {
    SecretRun* run = SecretRun::Of(player);
    // Holds for requests only: when time runs out, the clock calls TakeRoad itself, whoever leads.
    const bool leads = run && run->room.leaderPlayerGuid == *player.summoner.guid;
    return leads ? run->TakeRoad(request.select) : GameMessage_RCSelectRoadRET{.result = wrongSecretRoom};
  });
  server.On<GameMessage_CRSecretAreaSelectItem>([](Player& player, auto& request) {
    // In would not do here, as a blessing follows a fight and is not in the business phase. Bless
    // checks the phase itself.
    SecretRun* run = SecretRun::Of(player);
    return run ? run->Bless(request) : GameMessage_RCSecretAreaSelectItemRET{.result = wrongSecretRoom};
  });
  server.On<GameMessage_CRSecretAreaOpenBox>([](Player& player, auto&) {
    SecretRun* run = SecretRun::In(player, SECRETAREA_TYPE_ITEMBOX);
    return run ? run->OpenBox() : GameMessage_RCSecretAreaOpenBoxRET{.result = wrongSecretRoom};
  });
  server.On<GameMessage_CRSecretAreaConfirmEquip>([](Player& player, auto& request) {
    SecretRun* run = SecretRun::In(player, SECRETAREA_TYPE_ITEMBOX);
    return run ? run->ConfirmFind(request) : GameMessage_RCSecretAreaConfirmEquipRET{.result = wrongSecretRoom};
  });
}

}  // namespace vextor::practice
