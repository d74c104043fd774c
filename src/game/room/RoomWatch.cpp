#include "game/room/RoomWatch.h"

#include "engine/time/Silence.h"
#include "framework/GameEngine.h"
#include "framework/windows/UIManager.h"
#include "game/account/AccountEvents.h"
#include "game/battle/BattleManager.h"
#include "game/battle/BattleRoom.h"
#include "game/common/LoadingWindowArgs.h"
#include "game/player/ServerDataManager.h"
#include "game/room/HeartBeatCheckTimer.h"
#include "game/room/RoomMessages.h"
#include "game/room/RoomRequests.h"

namespace vextor {
namespace {

constexpr double longestSilence = HeartBeatCheckTimer::checkOverDelayInterval / 1000;

/// Each mode has a page or popup of its own for its result. The battle's screen is neither.
bool BattlefieldIsBare(const BattleRoom& battle) {
  const EnforceWindow* bar = battle.FieldBar();
  if (bar && Windows().GetCurTopWindow() == bar) return true;
  return Windows().GetTopWindowName().empty() && (bar || Windows().EnableDrag());
}

/// A room that the player has left may talk on, to those who are still there.
bool CountsPlayerIn(const GameMessage_RCUpdateSelectHeroInfoRET& choice) {
  const auto& players = choice.playerguids;
  return players.empty() || std::ranges::any_of(players, [](int64_t guid) { return Mirror().IsSelf(guid); });
}

/// The first word may come just before the page. The way to a battle shows no window.
bool MayLeadToChoice() { return GameEngine::Instance().StaysInMainCity() && !Windows().GetTopWindowName().empty(); }

double SecondsLeft(const GameMessage_RCUpdateSelectHeroInfoRET& choice) {
  constexpr int longestChoice = 300;
  if (choice.remainSecs.Has()) return std::max(*choice.remainSecs, 0);
  const bool decided = !choice.readyStatus.empty() && std::ranges::count(choice.readyStatus, false) == 0;
  return decided ? 0 : longestChoice;
}

/// The player has left the city's pages for a room, and only its word leads on.
bool BeforeRoom() { return GameEngine::Instance().StaysInMainCity() && !FreeInCity(); }

}  // namespace

RoomWatch::RoomWatch() {
  const auto listen = [this](MessageDefine event, EventHandler handler) {
    life_.Keep(RegisterEvent(event, std::move(handler)));
  };
  listen(MessageDefine::OnUpdateSelectHeroInfo, [this](const GameMessage_RCUpdateSelectHeroInfoRET& choice) {
    if (!CountsPlayerIn(choice) || !(ChoosesHeroes() || (waiting_.Running() && MayLeadToChoice()))) return;
    const double left = SecondsLeft(choice);
    const bool saidBefore = std::exchange(timeIsUp_, left <= 0);
    if (timeIsUp_ && saidBefore) return;  // what is said after the end puts it off no further
    PostEvent(MessageDefine::OnRoomHeartBeat);
    Await(left);
  });
  listen(MessageDefine::ChangeLoadingState, [this](const LoadingWindowArgs& step) {
    if (!step.othersLoading || step.loadingState != LoadingBattleStateEnum::LoadEnd) return;
    loaded_ = true;
    Await();
    battle_.End();
    battle_.Run(WatchField());
  });
  for (const MessageDefine movedOn : {MessageDefine::TransmitMod, MessageDefine::TransmitModEnd}) {
    listen(movedOn, [this] {
      loaded_ = false;
      waiting_.Stop();
    });
  }
  listen(MessageDefine::TransmitMod, [this] { battle_.End(); });
  listen(MessageDefine::OnSelfLeaveBattle, [this] { TurnAway(); });
  listen(MessageDefine::OnDisConnect, [this] { waiting_.Stop(); });
  for (const MessageDefine back : reconnections) {
    listen(back, [this] {
      silence_ = 0;
      waiting_.Stop();
      life_.After(0, [this] {  // when the others have heard of it, and may have led back
        if (loaded_ || BeforeRoom()) Await();
      });
    });
  }
}

void RoomWatch::AwaitRoom(int64_t room) {
  room_ = room;
  timeIsUp_ = false;
  Await();
}

void RoomWatch::TurnAway() {
  room_ = 0;
  waiting_.Stop();
}

void RoomWatch::Await(double seconds) {
  waiting_.Stop();
  waiting_ =
      life_.Run(AfterSilence(seconds + longestSilence, [] { InvokeEvent(MessageDefine::RoomHeartBeatOverTime); }));
}

// It outlasts a cut, and any popup: that may be the chat or an invitation as well as the result. The time that the
// field lies bare adds up, for a player who gets no answer taps on.
Routine RoomWatch::WatchField() {
  silence_ = 0;
  while (silence_ <= longestSilence) {
    co_await NextFrame();
    const BattleRoom* battle = BattleRoom::Find();
    if (!battle) co_return;
    if (!battle->awaitsRecord || battle->GoesOnAfterFight()) {
      silence_ = 0;
    } else if (BattlefieldIsBare(*battle)) {
      silence_ += SecondsListened();
    }
  }
  BattleManager::Instance().AbandonWithoutResult();
}

}  // namespace vextor
