/*
 * Runs battles by feeding records to a Lua battle library and passing its answers on to the
 * client. Fight stores the start record; once the player has entered, Begin creates the library,
 * and Announce hands over the start record that it answers with. Loaded then starts the fight and
 * the routine that ticks it each frame. Check relays the answers after each call, until Finish
 * ends the fight and calls the verdict. Flags keep what the client has entered, shown and heard,
 * so that after a cut the fight goes on where it stood.
 */
#include "practice/server/RoomBattle.h"

#include <deque>

#include "engine/LogSystem.h"
#include "engine/lua/LuaEnv.h"
#include "framework/resources/ResourceLoader.h"
#include "framework/tables/ConstantTables.h"
#include "game/battle/BattleDefinitions.h"
#include "game/battle/BattleLuaInterface.h"
#include "game/battle/BattleRoom.h"
#include "game/battle/ControlMessages.h"
#include "game/battle/StartRecord.h"
#include "game/room/RoomMessages.h"
#include "practice/server/MissionReplies.h"
#include "practice/server/Purse.h"
#include "practice/server/ServerErrors.h"

namespace vextor::practice {
namespace {

constexpr int64_t firstRoomGuid = 7'000'001;  // far from those of the client's own library

// granted outlasts the rooms, so a player's guids do not repeat: 7000001, then 7000002. The guid
// also seeds the dice.
struct RoomOfPlayer {
  std::shared_ptr<RoomBattle> room;
  int64_t granted = 0;
};

}  // namespace

/// The battle library in an environment of its own, with one room.
struct RoomBattle::Library {
  /// Each room has dice of its own, so a fight that was lost may end otherwise the next time.
  Result<> Start(int64_t seed) {
    env.Globals().Set("BattleSeed", seed);
    env.AddLoader([](std::string_view module) -> std::optional<LuaChunk> {
      auto code = ResourceLoader::GetScript(module);
      return code ? std::optional(LuaChunk{std::string(module), std::move(*code)}) : std::nullopt;
    });
    // The host keeps this library's address, so a Library must not be moved. Answers only pile up
    // here; Relay takes them once the call is over.
    BattleLuaInterface::Host host{
        .now = [this] { return now; },
        .onMsgBack = [this](int64_t, GameMessageDefine id, std::string_view body) { answers.emplace_back(id, body); }};
    for (const ConstantData& row : Table<ConstantDataSet>().constantDatas) host.constants[row.name] = row.value;
    if (auto loaded = border.Init(env, std::move(host)); !loaded) return loaded;
    // These definitions go in while room is still 0, to the library itself. After CreateBattleRoom
    // the same Give reaches the new room.
    if (auto defined = Give(GetInitSkillMsg()); !defined) return defined;
    if (auto defined = Give(GetInitSummonedMsg()); !defined) return defined;
    const auto created = border.CreateBattleRoom();
    if (!created) return created.error();
    room = *created;
    return {};
  }

  template <Message M>
  Result<> Give(const M& record) const {
    return border.SendMsgToBattle(room, M::messageId, Encode(record).value());
  }

  LuaEnv env;
  BattleLuaInterface border;
  int64_t room = 0;  // until there is one: the library itself
  double now = 0;
  float speed = 1;
  std::deque<std::pair<GameMessageDefine, std::string>> answers;
};

RoomBattle::RoomBattle(Player& player, RoomType type, int64_t guid) : player(player), type(type), guid(guid) {}
RoomBattle::~RoomBattle() = default;

RoomBattle& RoomBattle::Grant(Player& player, RoomType type) {
  Close(player);
  RoomOfPlayer& own = player.State<RoomOfPlayer>();
  own.room = std::make_shared<RoomBattle>(player, type, firstRoomGuid + own.granted++);
  return *own.room;
}

RoomBattle* RoomBattle::Of(Player& player) { return player.State<RoomOfPlayer>().room.get(); }

void RoomBattle::Close(Player& player) {
  // Taken out first, so onClosed already finds the player without a room, while this pointer keeps
  // the room alive until it returns.
  const auto room = std::exchange(player.State<RoomOfPlayer>().room, nullptr);
  if (room && room->onClosed) room->onClosed();
}

GameBattle_Init RoomBattle::InThisRoom(GameBattle_Init start) const {
  start.guid = guid;
  start.roomServerId = serverId;
  start.libType = BattleLibType_Server;
  start.battleType = type;
  return start;
}

GameBattle_Init RoomBattle::LineUp(GameBattle_Init start) const {
  start = InThisRoom(std::move(start));
  // A library for this one question, so a fight under way is left alone. Without an answer the
  // caller gets its own record back, with only the room's fields filled in.
  Library library;
  const bool answered = library.Start(guid) && library.Give(start) && !library.answers.empty();
  if (!answered) LogSystem::Error("practice room {0}: the library has lined nobody up", guid);
  return answered ? Decode<GameBattle_Init>(library.answers.back().second).value() : start;
}

void RoomBattle::Fight(GameBattle_Init start, Verdict verdict) {
  fight_ = InThisRoom(std::move(start));
  verdict_ = std::move(verdict);
  // The routine ticks the library, so it ends before the library goes.
  running_.End();
  library_.reset();
  started_ = startArrived_ = over_ = false;
  battleStart_.reset();
  roundStart_.reset();
  stageStart_.reset();
  if (entered_) Begin();
}

void RoomBattle::Enter() {
  entered_ = true;
  // Entering again with a library running shows the same fight and does not start it over.
  if (Fighting()) return library_ ? Announce() : Begin();
  if (const Action entered = onEntered) entered();
}

void RoomBattle::Begin() {
  library_ = std::make_unique<Library>();
  const Result<> running = library_->Start(guid);
  Check(running ? library_->Give(*fight_) : running);
}

/// With the fighters as they stand now.
void RoomBattle::Announce() {
  if (roundStart_) fight_->heros = roundStart_->heroList;
  // Relay drops the stage at each new round, so one that is set is the later of the two and wins.
  if (stageStart_) fight_->heros = stageStart_->heros;
  onScreen_ = true;
  startArrived_ = false;
  if (announce) return announce(*fight_);
  player.Send(*fight_);
}

void RoomBattle::Loaded() {
  if (!Fighting() || !library_) {
    if (const Action loaded = onLoaded) loaded();
    return;
  }
  if (beforeStart && !(started_ && startArrived_)) beforeStart();
  if (std::exchange(started_, true)) {
    Resume();
  } else {
    // Stands before GameBattle_Start: should that call end the fight at once, Finish must find the
    // routine to stop it.
    running_.Run(Run());
    Check(library_->Give(GameBattle_Start{.guid = guid}));
  }
}

void RoomBattle::ReEnter() {
  player.Send(GameMessage_RCReEnterRoomRET{
      .result = Unfinished() ? 0 : battleIsOver, .roomguid = guid, .roomServerId = serverId});
  // A fight that follows another room may have been announced into the cut.
  const bool shown = onScreen_ && library_ && (started_ || !announce);
  // With the battle still on its screen the client only has to catch up; otherwise it must load
  // again.
  if (Fighting()) return shown ? Loaded() : Enter();
  entered_ = true;
  if (const Action back = onReturn) back();
}

/// The client begins its heart beats at the battle's start, so without one that start has been lost.
void RoomBattle::Resume() {
  if (battleStart_ && !startArrived_) {
    // Once a round has begun the fighters are no longer those of the start, so only the timeline
    // is kept from it.
    if (roundStart_) battleStart_ = {.heros = fight_->heros, .maxTimeline = *battleStart_->maxTimeline};
    battleStart_->timeScale = library_->speed;
    player.Send(*battleStart_);
  }
  if (stageStart_) return player.Send(*stageStart_);
  if (!roundStart_) return;
  GameBattle_RoundStart round = *roundStart_;
  round.timeScale = library_->speed;
  // The library's clock runs speed times as fast as the real one. 20 seconds on it at speed 2 are
  // 10 real ones, so a countDown of 30 becomes 20; a running one never falls below 1.
  const int passed = static_cast<int>((library_->now - roundBegan_) / library_->speed);
  if (round.countDown > 0) round.countDown = std::max(1, round.countDown - passed);
  player.Send(round);
}

void RoomBattle::Tell(GameMessageDefine id, const std::string& body) {
  if (Fighting() && library_) Check(library_->border.SendMsgToBattle(library_->room, id, body));
}

void RoomBattle::SetSpeed(float speed) {
  // Resume divides by the speed, so 0 must not get in.
  if (library_ && speed > 0) library_->speed = speed;
}

// Only in these two does the client wait for the result; from the others it has gone already.
void RoomBattle::Surrender() {
  if (type != ROOMTYPE_PVCCLASS && type != ROOMTYPE_PVP) {
    GiveBackStamina(player, std::exchange(staminaPaid, 0));
    return Close(player);
  }
  if (Fighting() && library_)
    Check(library_->Give(GameBattle_ForceEndBattle{.isWin = false, .playerGuid = *player.summoner.guid}));
}

Routine RoomBattle::Run() {
  for (;;) {
    co_await NextFrame();
    // The library's time stands still while the client is away, has no battle on its screen or has
    // not yet shown by a heart beat that the start arrived.
    if (!player.session || !onScreen_ || (battleStart_ && !startArrived_)) continue;
    library_->now += Time::Delta(TimeBase::Real) * library_->speed;
    Check(library_->border.TickRoom(library_->room));
  }
}

/// After each call into the library. A library that fails loses the fight for the player.
void RoomBattle::Check(const Result<>& call) {
  const auto alive = shared_from_this();  // a verdict may grant the next room
  if (call) return Relay();
  LogSystem::Error("practice room {0}: {1}", guid, call.error().reason);
  Finish({.roomGuid = guid, .winTeam = 2});
}

void RoomBattle::Relay() {
  // Taken out whole, as the callbacks may reach the library or replace it while the loop runs.
  for (const auto& [id, body] : std::exchange(library_->answers, {})) {
    // Answers after the end are dropped; by then the verdict may have begun another fight.
    if (id == GameBattle_BattleEnd::messageId) return Finish(Decode<GameBattle_BattleEnd>(body).value());
    if (id == GameBattle_Init::messageId) {
      fight_ = Decode<GameBattle_Init>(body).value();
      Announce();
      continue;
    }
    if (id == GameBattle_BattleStart::messageId) battleStart_ = Decode<GameBattle_BattleStart>(body).value();
    if (id == GameBattle_StageStart::messageId) stageStart_ = Decode<GameBattle_StageStart>(body).value();
    if (id == GameBattle_RoundStart::messageId) {
      roundStart_ = Decode<GameBattle_RoundStart>(body).value();
      roundBegan_ = library_->now;
      stageStart_.reset();
    }
    if (id == GameBattle_RoundLogic::messageId && onRound) onRound(Decode<GameBattle_RoundLogic>(body).value());
    // Without a connection the message is lost; Resume makes up for it from the records kept
    // above.
    if (player.session) player.session->Send(id, body);
  }
}

void RoomBattle::Finish(const GameBattle_BattleEnd& end) {
  over_ = true;
  running_.End();
  player.Send(end);
  const int paid = std::exchange(staminaPaid, 0);
  if (end.winTeam == 1) {
    CountDeed(player, Deed::BattleWon);
  } else {
    GiveBackStamina(player, paid);
  }
  // Emptied before the call, since the verdict may itself call Fight and set the next one.
  if (const Verdict verdict = std::exchange(verdict_, {})) verdict(player, end);
}

}  // namespace vextor::practice
