#include "game/player/UserClientData.h"

#include "framework/saves/SaveHelper.h"

namespace vextor {
namespace {

Path FileOf(int64_t playerGuid) { return SaveHelper::PlayerFile(playerGuid, "UserClient.data"); }

}  // namespace

UserClientData UserClientData::Load(int64_t playerGuid) {
  return SaveHelper::LoadOrReset<UserClientData>(FileOf(playerGuid), SaveForm::Enciphered,
                                                 "用户本地存储数据解析失败，重置为默认");
}

void UserClientData::Save(int64_t playerGuid) const {
  SaveHelper::SetData(FileOf(playerGuid), *this, SaveForm::Enciphered);
}

}  // namespace vextor
