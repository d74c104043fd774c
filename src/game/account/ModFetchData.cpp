#include "game/account/ModFetchData.h"

#include "game/account/FetchChain.h"
#include "game/account/LoginManager.h"
#include "game/player/ServerDataManager.h"

namespace vextor {

void ModFetchData::Init(const EventArgs&) {
  Listen(MessageDefine::OnFetchDataEnd, &ModFetchData::OnFetchDataFinish);
  FetchChain::Instance().Start();
}

void ModFetchData::OnFetchDataFinish() {
  if (LoginManager::InGame()) return;
  LoginManager::SetState(LoginState::LoginAllSuccess);
  InvokeEvent(MessageDefine::OnLoginFinish);
  constexpr float untilTheBarIsFull = 0.3f;
  life.After(untilTheBarIsFull, [] {
    PostEvent(MessageDefine::TransmitMod,
              EventModTransmitArgs{.type = ModType::MainCity, .fromType = ModType::FetchData});
  });
}

}  // namespace vextor
