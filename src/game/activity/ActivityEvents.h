// What the activities' events carry.
#pragma once

#include <vector>

namespace vextor {

class AnnouncementClientData;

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
