#include "game/chat/UserChatData.h"

#include <mutex>
#include <ranges>

#include "engine/device/Device.h"
#include "engine/time/BackgroundJob.h"
#include "framework/saves/SaveHelper.h"

namespace vextor {

/// Shared with the threads that write.
struct UserChatFile::Disk {
  /// Passes over data that is older than what the file has. Answers the file's length.
  uint64_t Write(const UserChatData& data, int change) {
    const std::scoped_lock lock(turn);
    if (change > written) SaveHelper::SetData(file, data, SaveForm::Plain);
    written = std::max(written, change);
    std::error_code none;
    const uint64_t length = file_size(file, none);
    return none ? 0 : length;
  }

  const Path file;
  std::mutex turn;
  int written = 0;
};

UserChatFile::UserChatFile(int64_t playerGuid)
    : disk_(new Disk{SaveHelper::PlayerFile(playerGuid, "UserChat.data")}),
      data_(SaveHelper::LoadOrReset<UserChatData>(disk_->file, SaveForm::Plain, "用户聊天数据解析失败，删除")) {
  // Older files do not say who was a partner.
  std::vector<std::string> unlisted;
  for (const std::string& partner : data_.ChatMessages | std::views::keys) {
    if (!data_.PlayerDatas.contains(partner) && !std::ranges::count(data_.Former, partner)) unlisted.push_back(partner);
  }
  data_.Former.insert(data_.Former.begin(), unlisted.begin(), unlisted.end());

  // A phone may end the game there without another word.
  life_.Keep(Device::Instance().pauseChanged.Connect([this](bool paused) {
    if (paused) disk_->Write(data_, changes_);
  }));
}

UserChatFile::~UserChatFile() { disk_->Write(data_, changes_); }

void UserChatFile::Save() {
  ++changes_;
  if (!writing_) life_.Run(WriteChanges());
}

Routine UserChatFile::WriteChanges() {
  // Each line writes the whole history, and anybody can send lines. What has come since is lost if the game crashes.
  constexpr double bytesPerSecond = 100'000, longestWait = 10;
  writing_ = true;
  for (int change = 0; change < changes_;) {
    co_await NextFrame();
    change = changes_;
    const auto write = [disk = disk_, data = data_, change] { return disk->Write(data, change); };
    const BackgroundJob job(write);
    co_await job.Finished();
    co_await Seconds(std::min(job.Outcome() / bytesPerSecond, longestWait), TimeBase::Real);
  }
  writing_ = false;
}

void UserChatFile::AddChatPlayerData(const SChatPlayerData& partner) {
  SChatPlayerData& known = data_.PlayerDatas[partner.Guid];
  if (known == partner) return;
  known = partner;
  std::erase(data_.Former, partner.Guid);
  Save();
}

void UserChatFile::AddChatMessage(int64_t partnerGuid, const SChatMessage& message, size_t limit) {
  if (message.FromGuid.empty()) return;
  auto& messages = data_.ChatMessages[std::to_string(partnerGuid)];
  messages.push_back(message);
  if (messages.size() > limit) messages.erase(messages.begin());
  Save();
}

void UserChatFile::SetUnread(int64_t partnerGuid, bool unread) {
  const std::string partner = std::to_string(partnerGuid);
  const bool removed = std::erase(data_.Unread, partner) > 0;
  if (unread) data_.Unread.push_back(partner);
  if (removed != unread) Save();
}

void UserChatFile::KeepOnlyPartners(const std::set<std::string>& guids) {
  const size_t before = data_.PlayerDatas.size();
  std::erase_if(data_.PlayerDatas, [&](const auto& partner) {
    if (guids.contains(partner.first)) return false;
    if (data_.ChatMessages.contains(partner.first)) data_.Former.push_back(partner.first);
    return true;
  });
  if (data_.PlayerDatas.size() < before) Save();
}

void UserChatFile::Forget(int64_t partnerGuid) {
  data_.PlayerDatas.erase(std::to_string(partnerGuid));
  data_.ChatMessages.erase(std::to_string(partnerGuid));
  for (auto* partners : {&data_.Unread, &data_.Former}) std::erase(*partners, std::to_string(partnerGuid));
  Save();
}

}  // namespace vextor
