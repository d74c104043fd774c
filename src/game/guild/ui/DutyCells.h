// The two faces of a slot of the duty: the mission with its sealed paper, and the key word that the paper reveals.
#pragma once

#include "engine/ui/Widget.h"
#include "game/guild/GuildDutyData.h"

namespace vextor {

/// The portrait of whoever gives the mission.
std::string MissionGiverIcon(const GuildMissionData& slot);

class BtnGuildMission : public Widget {
 public:
  static constexpr std::string_view item = "ui://GuildActivityWindow/CmptMission003";

  void Init(const GuildMissionData& slot, const std::string& sn);
  const GuildMissionData& Slot() const { return slot_; }
  void Shake() const { ui.Play("shake"); }

  bool isPlayingEffect() const { return opening_; }
  /// A paper that has not opened to its end stays sealed.
  void StopEffect();

 private:
  void OnInit() override;
  Node Face() const { return ui["cmptMission"]; }
  void OpenPaper();
  void OnClickBox() const;

  GuildMissionData slot_;
  std::string sn_;
  bool opening_ = false;
};

class CmptKeyWord : public Widget {
 public:
  static constexpr std::string_view item = "ui://GuildActivityWindow/CmptKeyWord";

  void Init(const GuildMissionData& slot, const std::string& sn, int dutyProgress);
  Routine ShowEffect() const;
};

}  // namespace vextor
