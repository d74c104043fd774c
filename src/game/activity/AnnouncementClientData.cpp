#include "game/activity/AnnouncementClientData.h"

#include "framework/windows/NoticeCenter.h"
#include "game/player/ServerDataManager.h"
#include "game/player/UserClientData.h"

namespace vextor {

bool AnnouncementClientData::GetIsRead() const { return Mirror<UserClientData>().HaveAnnocementRead(annData.id); }

bool AnnouncementClientData::SaveRead() const {
  NoticeCenter::Instance().SetUpdate();
  return Mirror<UserClientData>().UpdateAnnocementRead(annData.id);
}

}  // namespace vextor
