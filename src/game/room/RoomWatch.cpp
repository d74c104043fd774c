#include "game/room/RoomWatch.h"

#include "framework/GameEngine.h"
#include "framework/windows/UIManager.h"
#include "game/battle/BattleManager.h"
#include "game/battle/BattleRoom.h"
#include "game/common/LoadingWindowArgs.h"
#include "game/room/HeartBeatCheckTimer.h"
#include "game/room/RoomMessages.h"

namespace vextor {
namespace {

constexpr double longestSilence = HeartBeatCheckTimer::checkOverDelayInterval / 1000;

/// Each mode has a page or popup of its own for it. The battle's screen is neither; dialogs and toasts lie higher.
bool ResultIsShown() {
  return !Windows().GetTopWindowName().empty() && Windows().GetCurTopWindow()->frame.Order() <= SortingOrder::popup;
}

}  // namespace

RoomWatch::RoomWatch() {
  const auto listen = [this](MessageDefine event, EventHandler handler) {
    life_.Keep(RegisterEvent(event, std::move(handler)));
  };
  listen(MessageDefine::OnUpdateSelectHeroInfo, [this](const GameMessage_RCUpdateSelectHeroInfoRET& choice) {
    if (GameEngine::Instance().IsInMainCity()) AwaitRoom(std::max(*choice.remainSecs, 0));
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
    });
  }
  listen(MessageDefine::OnBattleEndMsg, [this] {
    const BattleRoom* battle = BattleRoom::Find();
    // In the secret area a fight is followed by the next room.
    if (battle && battle->libType == BattleLibType_Server && battle->initMsg.battleType != ROOMTYPE_PVESECRETAREA)
      waiting_.Run(AwaitResult());
  });
  listen(MessageDefine::OnDisConnect, [this] { Stop(); });
  listen(MessageDefine::OnReconnectFinish, [this] { loaded_ ? AwaitRoom() : Stop(); });
}

void RoomWatch::AwaitRoom(double seconds) {
  Stop();
  waiting_.After(
      seconds + longestSilence, [] { InvokeEvent(MessageDefine::RoomHeartBeatOverTime); }, TimeBase::Real);
}

Routine RoomWatch::AwaitResult() {
  const double overdue = Time::Now(TimeBase::Real) + longestSilence;
  while (!ResultIsShown()) {
    if (Time::Now(TimeBase::Real) > overdue) co_return BattleManager::Instance().AbandonWithoutResult();
    co_await NextFrame();
  }
}

}  // namespace vextor
