#include "game/leader/ui/develop/LeaderSkillPanel.h"

#include <utility>

#include "game/common/ui/UITool.h"
#include "game/leader/LeaderQueries.h"
#include "game/leader/LeaderRequests.h"
#include "game/leader/LeaderSkillProgress.h"
#include "game/leader/LeaderTables.h"
#include "game/leader/ui/LeaderInfoUI.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/unit/Skills.h"

namespace vextor {
namespace {

bool ListsSkill(const std::vector<int>& skills, int skillId) { return std::ranges::count(skills, skillId) > 0; }

/// The text "passive", and the picture behind it, which has no name but its place among the icon's parts.
void ShowPassiveMark(const Node& icon, bool shown) {
  constexpr int placeOfPicture = 6;
  if (!icon.Find("passive")) return;
  icon["passive"].Show(shown);
  const std::vector<Node> parts = icon.Children();
  if (const Node* picture = RowAt(parts, placeOfPicture)) picture->Show(shown);
}

void ShowLeaderSkill(const Node& icon, const ISkill& skill, const LeaderHero& leader) {
  const int playerLevel = Mirror<ServerPlayerData>().level();
  icon.Page("lock", "unlock");
  icon["icon"].Icon(UITool::GetSkillIcon(skill.icon));
  icon["Lv"].Show().Text(LeaderSkillProgress::Of(skill.id, leader.info.talents, playerLevel).level);
  ShowPassiveMark(icon, skill.isPassiveSkill);
  icon.Find("Circle").Show();
  icon.Find("Equipped").Hide();
}

}  // namespace

LeaderSkillPanel::LeaderSkillPanel(SmartResWindow& page) : page_(page), ui_(page.ui["SkillComponent"]) {
  page.ui["SkillInfo"].Hide();
  for (const Node& frame : page.ui["PropertyPage"].Family("SkliiFrame{0}", 3))
    frame.Click([this] { OpenSkillEquipPage(); });
  OfferToSlots(0);
}

void LeaderSkillPanel::Refresh() {
  const LeaderPtr leader = LeaderInOffice();
  if (!leader) return;
  Unselect();
  const std::vector<int> all = Table<LeaderMainDataSet>().GetLeaderAllSkillListById(leader->GetConfigId());
  FillList(page_.ui["PropertyPage/SkillList"], From::RoleTab, leader->info.skills, *leader);
  FillList(ui_["n4"], From::Slots, leader->info.skills, *leader);
  FillList(ui_["SkillList"], From::AllSkills, all, *leader);
}

void LeaderSkillPanel::FillList(const Node& list, From from, const std::vector<int>& skillIds,
                                const LeaderHero& leader) {
  list.Rows(skillIds.size(), [&](int place, Node row) {
    const int skillId = skillIds[place];
    const std::optional<ISkill> skill = GetISkillData(skillId);
    const bool isSlot = from == From::Slots;
    row.Click([=, this] {
      if (skill || isSlot) return OnClickSkill(row, from, place, skillId);
      OpenSkillEquipPage();
    });
    if (isSlot) {
      row.Page("Equip", skill ? "Equip" : "NoEquip");
    } else {
      row.Page("state", skill ? 0 : 1).Page("lock", "unlock");
    }
    if (skill) ShowLeaderSkill(isSlot ? row["SkillIcon"] : row, *skill, leader);
    if (from == From::AllSkills) ShowLearnt(row, skillId, leader);
  });
}

void LeaderSkillPanel::ShowLearnt(const Node& row, int skillId, const LeaderHero& leader) const {
  const bool learnt = ListsSkill(leader.info.skilllist, skillId);
  row.Page("lock", learnt ? "unlock" : "lock");
  for (const char* part : {"Lv", "skillBack_Only6th", "realBack"}) row[part].Show(learnt);
  row["Equipped"].Show(learnt && ListsSkill(leader.info.skills, skillId));
  row["redDot"].Hide();
  page_.RegNoticeDot(row, NoticeEnum::LDotLeaderSkillChange, {skillId, leader.GetConfigId()});
}

void LeaderSkillPanel::Unselect() {
  Select({});
  OfferToSlots(0);
}

void LeaderSkillPanel::Reset() {
  if (auto* info = FloatingPanel::Find<LeaderSkillInfoUI>()) info->OnClickHide();
  Unselect();
}

void LeaderSkillPanel::OpenSkillEquipPage() {
  Reset();
  page_.ui.Page("paging", "skill");
}

void LeaderSkillPanel::OnClickSkill(const Node& row, From from, int place, int skillId) {
  const LeaderPtr leader = LeaderInOffice();
  if (!leader) return;
  Select(row);
  if (from == From::Slots && offeredSkill_ != 0) {
    if (place == 0) return;  // the plain attack stays
    SendMsgRequestChangeLeaderHeroSkill(std::max(skillId, 0), offeredSkill_);
    return OfferToSlots(0);
  }
  if (!GetISkillData(skillId)) return;

  const bool equipped = ListsSkill(leader->info.skills, skillId);
  OpenInfo(*leader, skillId,
           from != From::RoleTab && place != 0 && equipped && skillId != leader->GetSkillIdByIndex(0));
  OfferToSlots(!equipped && ListsSkill(leader->info.skilllist, skillId) ? skillId : 0);
  if (std::erase(leader->changSkillList, skillId) > 0) SmartResWindow::SetUpdateNotice();
}

void LeaderSkillPanel::Select(const Node& row) {
  const Node before = std::exchange(curBtn_, row);
  before.Select(false).Find("SkillIcon").Select(false);
  row.Select(true).Find("SkillIcon").Select(true);
}

void LeaderSkillPanel::OpenInfo(const LeaderHero& leader, int skillId, bool mayTakeOff) {
  LeaderSkillInfoUI& info = LeaderSkillInfoUI::Open(page_.ui);
  info.Init(*GetISkillData(skillId), leader, curBtn_);
  // Beneath the lists, so that its backdrop keeps no tap from them.
  const Node marker = page_.ui["SkillInfo"];
  page_.ui.Put(info.ui, marker.Place()).Position(marker.Position()).Page("Uninstall", mayTakeOff ? 1 : 0);
  info.ui["uninstall"].Click([this, skillId] {
    Reset();
    SendMsgRequestChangeLeaderHeroSkill(skillId, 0);
  });
}

void LeaderSkillPanel::OfferToSlots(int skillId) {
  constexpr int pulses = 99;
  offeredSkill_ = skillId;
  if (skillId != 0) {
    ui_.Play("t0", {}, pulses);
  } else {
    ui_.Skip("t0");
  }
  ui_["change"].Alpha(skillId != 0 ? 1 : 0);
}

}  // namespace vextor
