// The three tabs of a hero's page in the archive.
#pragma once

#include "engine/ui/Widget.h"
#include "game/mission/ServerMissionData.h"

namespace vextor {

class Figure;
struct HeroAchivesTableData;
struct HeroMainTableData;

/// The hero in battle: its figure, its kind, its skills, and where it is found.
class HeroAchivesRecordPage : public Widget {
 public:
  static constexpr std::string_view item = "ui://HeroAchives/RecordPage";

  /// The panels of the skills open at `skillPos`.
  void InitData(const HeroMainTableData& hero, const HeroAchivesTableData& entry, bool collected, const Node& skillPos);

  /// Does nothing, unless a script replaces it.
  static void OnClickShowHeroDetial(int heroId);

 private:
  void ShowSkills(const HeroMainTableData& hero, const Node& skillPos) const;
  void PlayOneOf(const std::string& animations) const;

  std::shared_ptr<Figure> figure_;
};

/// Who the hero is, and whom it likes.
class HeroAchivesInfoPage : public Widget {
 public:
  static constexpr std::string_view item = "ui://HeroAchives/InfoPage";

  void InitData(const HeroMainTableData& hero, const HeroAchivesTableData& entry) const;
};

/// The missions that the hero brings.
class HeroAchivesRewardPage : public Widget {
 public:
  void InitData(std::vector<MissionPtr> missions);

 private:
  std::vector<MissionPtr> missions_;
};

}  // namespace vextor
