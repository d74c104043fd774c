#include "game/room/HeartBeatCheckTimer.h"

#include "engine/time/Loop.h"
#include "framework/event/EventSystem.h"
#include "framework/network/Send.h"
#include "game/room/RoomMessages.h"
#include "game/room/Sleep.h"

namespace vextor {
namespace {

/// In milliseconds. The phone's calendar may be set while a battle runs.
double Now() { return Time::Now(TimeBase::Real) * 1000; }

}  // namespace

HeartBeatCheckTimer::HeartBeatCheckTimer(int32_t roomServer) : roomServer_(roomServer), lastHeard_(Now()) {
  hearing_ = RegisterEvent(MessageDefine::OnRoomHeartBeat, [this] {
    lastHeard_ = Now();
    lost_ = false;
  });
  SendHeartBeat();
}

void HeartBeatCheckTimer::Tick() {
  const double now = Now();
  lastHeard_ += SecondsSlept() * 1000;
  if (now - lastSent_ > heartBeatInterval) SendHeartBeat();
  if (lost_ || now - lastHeard_ <= checkOverDelayInterval) return;
  lost_ = true;
  InvokeEvent(MessageDefine::RoomHeartBeatOverTime);
}

void HeartBeatCheckTimer::SendHeartBeat() {
  lastSent_ = Now();
  Send(GameMessage_CRHeartBeat{.dummy = 1}, {.awaitReply = false, .roomServer = roomServer_});
}

}  // namespace vextor
