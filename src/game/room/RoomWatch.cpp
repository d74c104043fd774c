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

/// Each mode has a page or popup of its own for its result. The battle's screen is neither, and the secret area's bar
/// belongs to the field.
bool BattlefieldIsBare() {
  const EnforceWindow* bar = Windows().FindEnforceWindow(EnforceWindowPage::BarWindow);
  if (bar && Windows().GetCurTopWindow() == bar) return true;
  return Windows().GetTopWindowName().empty() && (bar || Windows().EnableDrag());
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
      loaded_ = judged_ = false;
      Stop();
      afterEnd_.End();
    });
  }
  listen(MessageDefine::OnBattleEndMsg, [this] {
    afterEnd_.End();
    const BattleRoom* battle = BattleRoom::Find();
    if (battle && battle->libType == BattleLibType_Server && !judged_) afterEnd_.Run(AwaitResult());
  });
  // In the secret area the party stays on the field after its result, which comes from another server than the end.
  for (const MessageDefine goesOn : {MessageDefine::OnSecretAreaBattleEndRET, MessageDefine::OnSecretAreaStartItem,
                                     MessageDefine::OnStartSelectRoad}) {
    listen(goesOn, [this] {
      judged_ = true;
      afterEnd_.End();
    });
  }
  listen(MessageDefine::OnDisConnect, [this] { Stop(); });
  listen(MessageDefine::OnReconnectFinish, [this] { loaded_ ? AwaitRoom() : Stop(); });
}

void RoomWatch::AwaitRoom(double seconds) {
  Stop();
  waiting_.After(
      seconds + longestSilence, [] { InvokeEvent(MessageDefine::RoomHeartBeatOverTime); }, TimeBase::Real);
}

// It outlasts a cut, and any popup: that may be the chat or an invitation as well as the result.
Routine RoomWatch::AwaitResult() {
  double bareSince = Time::Now(TimeBase::Real);
  while (Time::Now(TimeBase::Real) - bareSince <= longestSilence) {
    co_await NextFrame();
    if (!BattlefieldIsBare()) bareSince = Time::Now(TimeBase::Real);
  }
  BattleManager::Instance().AbandonWithoutResult();
}

}  // namespace vextor
