#include "game/chat/UserChatData.h"

#include "framework/saves/SaveHelper.h"

namespace vextor {
namespace {

Path FileOf(int64_t playerGuid) { return SaveHelper::PlayerFile(playerGuid, "UserChat.data"); }

}  // namespace

UserChatFile::UserChatFile(int64_t playerGuid)
    : playerGuid_(playerGuid),
      data_(SaveHelper::LoadOrReset<UserChatData>(FileOf(playerGuid), SaveForm::Plain, "用户聊天数据解析失败，删除")) {}

void UserChatFile::Save() const { SaveHelper::SetData(FileOf(playerGuid_), data_, SaveForm::Plain); }

void UserChatFile::AddChatPlayerData(const SChatPlayerData& partner) {
  SChatPlayerData& known = data_.PlayerDatas[partner.Guid];
  if (known == partner) return;
  known = partner;
  Save();
}

void UserChatFile::AddChatMessage(int64_t partnerGuid, const SChatMessage& message, size_t limit) {
  if (message.FromGuid.empty()) return;
  auto& messages = data_.ChatMessages[std::to_string(partnerGuid)];
  messages.push_back(message);
  if (messages.size() > limit) messages.erase(messages.begin());
  Save();
}

void UserChatFile::KeepOnlyPartners(const std::set<std::string>& guids) {
  if (std::erase_if(data_.PlayerDatas, [&](const auto& partner) { return !guids.contains(partner.first); })) Save();
}

void UserChatFile::Forget(int64_t partnerGuid) {
  data_.PlayerDatas.erase(std::to_string(partnerGuid));
  data_.ChatMessages.erase(std::to_string(partnerGuid));
  Save();
}

}  // namespace vextor
