// The pieces of the mission page, and the popup that tells of one mission of the guide.
#pragma once

#include "engine/ui/Widget.h"
#include "framework/windows/EnforceWindow.h"
#include "game/mission/ServerMissionData.h"

namespace vextor {

/// A row of the daily or the growth missions.
class MissionListItem : public Widget {
 public:
  static constexpr std::string_view item = "ui://MissionWindow/MissionComponent_every";

  void InitData(const ServerMissionData& mission) const;
};

/// A mission's slot in a group of the guide.
class MissionGuideItem : public Widget {
 public:
  static constexpr std::string_view item = "ui://MissionWindow/GuideMissionComponent";

  void InitData(const MissionPtr& mission) const;
  /// It holds no mission any more.
  void Lock() const;
};

class MissionGuideGroupIndexItem : public Widget {
 public:
  static constexpr std::string_view item = "ui://MissionWindow/GuideIndex";

  /// A tap runs `open`, unless the group is locked.
  void InitData(const MissionGuideGroupData& group, Action open) const;
};

/// A chest that the day's activity opens.
class MissionActiveBoxItem : public Widget {
 public:
  static constexpr std::string_view item = "ui://MissionWindow/BoxButton";

  /// Hidden without a chest, and while it is locked.
  void InitData(const ServerActiveBoxData* box) const;
};

struct MissionInfoArgs {
  MissionPtr mission;
};

class MissionInfoWindow : public EnforceWindowOf<MissionInfoArgs> {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override;
};

}  // namespace vextor
