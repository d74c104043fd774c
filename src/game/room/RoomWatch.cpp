#include "game/room/RoomWatch.h"

#include "framework/GameEngine.h"
#include "framework/windows/UIManager.h"
#include "game/account/AccountEvents.h"
#include "game/battle/BattleManager.h"
#include "game/battle/BattleRoom.h"
#include "game/common/LoadingWindowArgs.h"
#include "game/room/HeartBeatCheckTimer.h"
#include "game/room/RoomMessages.h"

namespace vextor {
namespace {

constexpr double longestSilence = HeartBeatCheckTimer::checkOverDelayInterval / 1000;

/// Each mode has a page or popup of its own for its result. The battle's screen is neither.
bool BattlefieldIsBare(const BattleRoom& battle) {
  const EnforceWindow* bar = battle.FieldBar();
  if (bar && Windows().GetCurTopWindow() == bar) return true;
  return Windows().GetTopWindowName().empty() && (bar || Windows().EnableDrag());
}

}  // namespace

RoomWatch::RoomWatch() {
  const auto listen = [this](MessageDefine event, EventHandler handler) {
    life_.Keep(RegisterEvent(event, std::move(handler)));
  };
  listen(MessageDefine::OnUpdateSelectHeroInfo, [this](const GameMessage_RCUpdateSelectHeroInfoRET& choice) {
    const bool overdue = choice.remainSecs.Has() && *choice.remainSecs <= 0 && Awaiting();
    if (overdue || !GameEngine::Instance().IsInMainCity()) return;  // what is said after the end puts it off no further
    choice.remainSecs.Has() ? AwaitRoom(std::max(*choice.remainSecs, 0)) : Stop();  // some choices have no end
  });
  listen(MessageDefine::ChangeLoadingState, [this](const LoadingWindowArgs& step) {
    if (!step.othersLoading || step.loadingState != LoadingBattleStateEnum::LoadEnd) return;
    loaded_ = true;
    AwaitRoom();
  });
  for (const MessageDefine movedOn : {MessageDefine::TransmitMod, MessageDefine::TransmitModEnd}) {
    listen(movedOn, [this] {
      loaded_ = false;
      Stop();
      afterEnd_.End();
    });
  }
  listen(MessageDefine::OnBattleEndMsg, [this] {
    afterEnd_.End();
    const BattleRoom* battle = BattleRoom::Find();
    if (battle && battle->libType == BattleLibType_Server) afterEnd_.Run(AwaitResult());
  });
  listen(MessageDefine::OnDisConnect, [this] { Stop(); });
  for (const MessageDefine back : reconnections) {
    listen(back, [this] { loaded_ ? AwaitRoom() : Stop(); });
  }
}

void RoomWatch::AwaitRoom(double seconds) {
  Stop();
  waiting_ = life_.After(
      seconds + longestSilence, [] { InvokeEvent(MessageDefine::RoomHeartBeatOverTime); }, TimeBase::Real);
}

// It outlasts a cut, and any popup: that may be the chat or an invitation as well as the result.
Routine RoomWatch::AwaitResult() {
  double bareSince = Time::Now(TimeBase::Real);
  while (Time::Now(TimeBase::Real) - bareSince <= longestSilence) {
    const BattleRoom* battle = BattleRoom::Find();
    if (!battle || battle->GoesOnAfterFight()) co_return;
    if (!BattlefieldIsBare(*battle)) bareSince = Time::Now(TimeBase::Real);
    co_await NextFrame();
  }
  BattleManager::Instance().AbandonWithoutResult();
}

}  // namespace vextor
