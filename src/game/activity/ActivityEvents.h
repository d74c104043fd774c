// What the activities' events carry.
#pragma once

#include "game/activity/AnnouncementClientData.h"

namespace vextor {

/// Of OnRefreshAnnouncement.
struct AnnocementDataArgs {
  std::vector<AnnouncementClientData> datas;
};

/// Of OnRefreshActivity.
struct ActiviyDataAgrs {
  bool activityChanged = false;
  bool carnivalChanged = false;
};

}  // namespace vextor
