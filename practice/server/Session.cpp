#include "practice/server/Session.h"

#include "framework/network/Frame.h"
#include "practice/server/Player.h"

namespace vextor::practice {

void Session::Send(GameMessageDefine id, std::string_view body) {
  if (connection) connection->Send(EncodeFrame({static_cast<int32_t>(id)}, body));
}

void Session::Play(Player& player) {
  if (player.session && player.session != this) player.session->Close();
  Leave();
  player_ = &player;
  player.session = this;
}

void Session::Close() {
  Leave();
  connection.reset();
}

void Session::Leave() {
  if (player_) std::exchange(player_, nullptr)->session = nullptr;
}

}  // namespace vextor::practice
