#include "game/leader/ui/LeaderInfoUI.h"

#include "framework/event/EventSystem.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/leader/LeaderSkillProgress.h"
#include "game/leader/ui/LeaderHead.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/unit/ui/SkillIcon.h"

namespace vextor {

void LeaderInfoUI::Init(const std::shared_ptr<LeaderHero>& leader) {
  if (const Node icon = ui.Find("leaderIcon")) icon.As<LeaderIcon>().Init(leader);
  Fill(ui, leader->heroMain, PropertyManageCtrl::Rows(*leader->info.attr));
  SkillIcon::Fill(ui["sklillList"], leader->GetSkillIdList(),
                  [this, leader](SkillIcon& icon) { LeaderSkillInfoUI::Open(ui).Init(*icon.skill, *leader); });
}

void LeaderSkillInfoUI::Init(const ISkill& skill, const LeaderHero& leader, const Node& button) {
  constexpr Color black = Color::Rgb(0x000000), grey = Color::Rgb(0x808080);
  const auto progress = LeaderSkillProgress::Of(skill.id, leader.info.talents, Mirror<ServerPlayerData>().level());

  opener = button;
  ShowSkill(skill, LocalizedDataTool::GetDescriptById(skill.des));
  ui["skillIcon2"].As<SkillIcon>().Init(skill, /*isShowLv=*/true, progress.level);
  ui["lock"].Show(bool(progress.lock)).Text(progress.lock.Text());
  Lines().Rows(progress.lines.size(), [&](int index, Node row) {
    const LeaderSkillProgress::Line& line = progress.lines[index];
    row["TalentName"].Text(LocalizedDataTool::GetDescriptById(line.talent->talentname_des));
    row["Value"].Text(line.number);
    row["Des"].Text(LocalizedDataTool::GetDescriptById(line.talent->talentskill_des));
    for (const char* text : {"Value", "Des", "TalentName", "des1", "MaoHao"})
      row[text].Tint(line.reached ? black : grey);
  });
  Lines().ScrollTo(0);
}

void LeaderSkillInfoUI::Close() {
  PostEvent(MessageDefine::On_LeaderSkillUI_Close);
  ui.Dispose();
}

}  // namespace vextor
