#include "game/activity/Announcements.h"

#include "framework/event/EventSystem.h"
#include "framework/network/Send.h"
#include "framework/windows/NoticeCenter.h"
#include "game/activity/ActivityEvents.h"
#include "game/common/NetLoadManager.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/player/UserClientData.h"
#include "game/story/ServerSceneData.h"

namespace vextor {
namespace {

constexpr int lastBoardType = 2, popUpType = 3, newsType = 100;

bool IsNews(const AnnouncementData& entry) { return entry.type == newsType && !entry.picurl->empty(); }

bool HasOpenedToPlayer(const AnnouncementData& entry) {
  return (entry.opentime->empty() || TimeDataTool::TransfromStr(entry.opentime) <= TimeDataTool::GetCurrentTime()) &&
         (entry.level == 0 || Mirror<ServerPlayerData>().level() >= entry.level) &&
         (entry.stage == 0 || Mirror<ServerSceneData>().LevelIsFinish(entry.stage));
}

}  // namespace

void Announcements::RequireAnnocement() const { Send(GameMessage_CGReqAnnouncement{.version = 0}); }

void Announcements::InitAnnocementDataFromServer(const GameMessage_GCReqAnnouncementRET& reply) {
  UserClientData& remembered = Mirror<UserClientData>();
  if (reply.result == versionNotice && reply.version != remembered.annocementVersion) {
    haveNewAnnocement = true;
    return;
  }
  if (reply.result != versionNotice || !reply.datas.empty()) {
    announcementDatas = List(reply.datas.begin(), reply.datas.end());
    remembered.UpdateAnnocementVersion(reply.version);
    NoticeCenter::Instance().RefreshActivityNode();
    for (const AnnouncementData& entry : reply.datas) {
      if (IsNews(entry)) NetLoadManager::Instance().LoadActivityTexture(entry.picurl);
    }
  }
  if (std::exchange(haveNewAnnocement, false)) SendAnnocementDatas();
}

void Announcements::AskAgainForPictures() const {
  NetLoadManager& pictures = NetLoadManager::Instance();
  if (pictures.LoadsActivityTextures()) return;  // on a slow line they are still coming
  for (const AnnouncementClientData& entry : GetActivityNews()) {
    if (!pictures.TryGetActivityTexture(entry.annData.picurl)) pictures.LoadActivityTexture(entry.annData.picurl);
  }
}

void Announcements::SendAnnocementDatas() const {
  PostEvent(MessageDefine::OnRefreshAnnouncement, AnnocementDataArgs{commonAnnouncementDatas()});
}

Announcements::List Announcements::commonAnnouncementDatas() const {
  return Due([](const AnnouncementData& entry) { return entry.type >= 0 && entry.type <= lastBoardType; });
}

Announcements::List Announcements::GetActivityNews() const { return Due(IsNews); }

Announcements::List Announcements::GetFaceAnnocements() const {
  return Due([](const AnnouncementData& entry) {
    return entry.type == popUpType &&
           (entry.closetime->empty() || !TimeDataTool::IsArriveTime(TimeDataTool::TransfromStr(entry.closetime)));
  });
}

int Announcements::SortAnnocements(const AnnouncementClientData& a, const AnnouncementClientData& b) {
  return (*a.annData.sort < *b.annData.sort) - (*a.annData.sort > *b.annData.sort);
}

Announcements::List Announcements::Due(bool (*belongs)(const AnnouncementData&)) const {
  List due;
  for (const AnnouncementClientData& entry : announcementDatas) {
    if (belongs(entry.annData) && HasOpenedToPlayer(entry.annData)) due.push_back(entry);
  }
  std::ranges::stable_sort(due, [](const auto& a, const auto& b) { return SortAnnocements(a, b) < 0; });
  return due;
}

}  // namespace vextor
