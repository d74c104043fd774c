// What the device remembers about one player and the server does not keep, in the file "<guid>UserClient.data". The
// field names are the file's keys, and its maps' keys are texts, numbers among them.
#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <vector>

namespace vextor {

/// Given to a comment on a hero.
struct ThumbUp {
  int ID = 0;
  int HeroID = 0;
  std::string PlayerGuid;
  int64_t Time = 0;
  int serverId = 0;
};

struct UserClientData {
  template <class T>
  using ByName = std::map<std::string, T>;

  static UserClientData Load(int64_t playerGuid);
  void Save(int64_t playerGuid) const;

  bool haveReadMonopolyGuide = false;
  int storyRecord = 0;  ///< the highest story id
  bool teamAutoReady = true;
  ByName<std::vector<int64_t>> localTeam;   ///< the last team of each kind: hero guids by position
  ByName<ByName<int64_t>> updataLocalTeam;  ///< positions on their way into localTeam
  int secretAreaLevel = 0;                  ///< the difficulty chosen last
  std::vector<ThumbUp> tunmUpList;
  std::string tunmUpListString;        ///< tunmUpList as a JSON text
  std::vector<int> chapterDifficulty;  ///< by chapter id
  std::vector<int> viewBoxList;        ///< levels whose reward box has been looked into
  ByName<bool> tipsFlag;               ///< hints not to be shown again
  ByName<int> annocementReadSet;
  ByName<bool> exchangeRedSet;
  ByName<bool> searchGodsNewRegionSet;
  ByName<std::string> updataHeroOyiReleaseRecord;  ///< by hero: the server time of its last release movie
  ByName<bool> activityInstanceOpened;
  int annocementVersion = 0;
  bool animPlay = false;  ///< battle movies are skipped
  bool battleAuto = false;
  int battleSpeed = 1;
  int newSRNum = 0;
  ByName<std::string> gachaNewActivityPool;  ///< by pool: when it was last shown
  std::vector<int> softGuideOnce;
  std::vector<std::string> softGuideFirstOpenWin;
  bool teamIsDouble = false;
  bool efficient = false;
  ByName<std::string> leaderWeaponSacrificeTip;  ///< by leader: the level at which the hint was confirmed
  bool equipPriorityMaterial = false;
  bool firstSevenStageDouble = false;
  bool firstEfficient = false;
  std::string rabbitTime;  ///< the next daily refresh, in seconds
  std::string fishTime;
  std::vector<int> achiveMissionNew;
  ByName<int> autoSkillRecord;  ///< by hero guid: the skill for automatic battle
  bool guildDutyHelped = false;
  std::vector<std::string> guildRecoverShow;  ///< the duty's serial, then six times "0" or "1"
  bool autoSkipBiography = false;
};

}  // namespace vextor
