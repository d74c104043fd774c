// A leader's skills in three lists: its slots on the first tab and on the skills' tab, and all that it can learn.
// Opening one that is learnt but in no slot makes the slots wait for it.
#pragma once

#include "framework/windows/SmartResWindow.h"

namespace vextor {

class LeaderHero;

class LeaderSkillPanel {
 public:
  explicit LeaderSkillPanel(SmartResWindow& page);
  LeaderSkillPanel(const LeaderSkillPanel&) = delete;

  void Refresh();
  /// No skill is selected, and no slot waits.
  void Unselect();
  /// The same, and the skill's panel closes.
  void Reset();

 private:
  enum class From { RoleTab, AllSkills, Slots };

  void FillList(const Node& list, From from, const std::vector<int>& skillIds, const LeaderHero& leader);
  void ShowLearnt(const Node& row, int skillId, const LeaderHero& leader) const;
  void OpenSkillEquipPage();

  void OnClickSkill(const Node& row, From from, int place, int skillId);
  void Select(const Node& row);
  void OpenInfo(const LeaderHero& leader, int skillId, bool mayTakeOff);
  void OfferToSlots(int skillId);

  SmartResWindow& page_;
  Node ui_, curBtn_;
  int offeredSkill_ = 0;  // what the slots wait for
};

}  // namespace vextor
