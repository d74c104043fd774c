// After every login the player's state is fetched in 21 steps, each asked for when the one before has been answered.
// A subject takes its reply with one row in its door:
//
//   OnFetched<GameMessage_GCFetchTeamRet>(client, ServerDataType::TeamData, [](auto& reply) { ... });
#pragma once

#include "framework/Client.h"
#include "game/common/LoadingWindowArgs.h"
#include "game/player/ServerDataManager.h"

namespace vextor {

class FetchChain {
 public:
  void Start();
  bool Finished() const { return finished_; }

  /// Whether a reply of that step is the chain's own. It then tells all there is, and nothing older may stay.
  bool Awaits(ServerDataType step) const { return step == awaited_; }

  /// The reply of that step has been taken. Windows ask for the same data again later; that moves nothing on.
  void OnFetchData(ServerDataType step);

  /// The server has refused the step. The mirror keeps what it had and the chain goes on; but where that would leave
  /// the player without heroes, progress, teams or bag, they are asked to start again.
  void OnRefused(ServerDataType step, int result);

  /// Ends the chain where it stands.
  void Finish();

  /// The message that answers a step; null for the start and the end.
  static const ProtocolType* ReplyOf(ServerDataType step);

 private:
  std::optional<ServerDataType> awaited_;
  bool finished_ = false;
  bool everFinished_ = false;
};

/// `fill` takes a reply whose result is 0, during the chain and afterwards.
template <class Reply, class Fill>
void OnFetched(Client& client, ServerDataType step, Fill fill) {
  client.OnAnyResult<Reply>([step, fill](const Reply& reply) {
    if (reply.result != 0) return Mirror().fetchChain->OnRefused(step, reply.result);
    fill(reply);
    Mirror().fetchChain->OnFetchData(step);
  });
}

}  // namespace vextor
