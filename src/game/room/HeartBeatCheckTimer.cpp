#include "game/room/HeartBeatCheckTimer.h"

#include "framework/event/EventSystem.h"
#include "framework/network/Send.h"
#include "game/room/RoomMessages.h"

namespace vextor {

HeartBeatCheckTimer::HeartBeatCheckTimer(int32_t roomServer)
    : roomServer_(roomServer), lastHeard_(EventSystem::GetUTCNow()) {
  hearing_ = RegisterEvent(MessageDefine::OnRoomHeartBeat, [this] {
    lastHeard_ = EventSystem::GetUTCNow();
    lost_ = false;
  });
  SendHeartBeat();
}

void HeartBeatCheckTimer::Tick() {
  if (lost_) return;
  const double now = EventSystem::GetUTCNow();
  if (now - lastSent_ > heartBeatInterval) SendHeartBeat();
  lost_ = now - lastHeard_ > checkOverDelayInterval;
  if (lost_) InvokeEvent(MessageDefine::RoomHeartBeatOverTime);
}

void HeartBeatCheckTimer::SendHeartBeat() {
  lastSent_ = EventSystem::GetUTCNow();
  Send(GameMessage_CRHeartBeat{.dummy = 1}, {.awaitReply = false, .roomServer = roomServer_});
}

}  // namespace vextor
