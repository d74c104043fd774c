#include "game/battle/ui/BattleBuffInfoWindow.h"

#include "framework/tables/LocalizedDataTool.h"
#include "game/battle/BuffTables.h"
#include "game/battle/SkillSlots.h"
#include "game/battle/field/Avatar.h"
#include "game/battle/field/Gauges.h"
#include "game/battle/mode/ModBattle.h"
#include "game/battle/ui/SkillFaces.h"
#include "game/common/ui/UITool.h"
#include "game/hero/HeroTables.h"
#include "game/player/ServerDataManager.h"
#include "game/unit/ServerHeroData.h"
#include "game/unit/Skills.h"
#include "game/unit/ui/SkillIcon.h"

namespace vextor {

void BattleBuffInfoWindow::OnInit() {
  Content("BattleUI", "BattleBuffInfo");
  for (const auto* closer : {"bgBlack", "touch"}) ui[closer].Click([this] { Close(); });
}

void BattleBuffInfoWindow::Refresh() {
  const Avatar* fighter =
      BattleRoom::Find<ModBattle>() ? BattleRoom::Find<ModBattle>()->GetAvatarByGuid(args.heroGuid) : nullptr;
  if (!fighter || !fighter->tableData) return;
  hero_ = fighter->battleHeroInfo;
  InitHeroInfo(*fighter->tableData);
  InitHeroSkill();
  InitHeroBuff();
}

void BattleBuffInfoWindow::InitHeroInfo(const HeroMainTableData& row) const {
  const auto owned = Mirror<ServerHeroData>().GetHeroBaseByGuid(hero_.ownerHeroGuid);
  const Node card = ui["littleHeroIcon"];
  card["icon"].Icon(UITool::GetHeroIcon(row.Icon));
  card["name"].Text(LocalizedDataTool::GetString(row.name));
  card["level"].Text(owned ? owned->GetLevel() : *hero_.level);
  card.Page("star", owned ? owned->GetStar() : *hero_.star).Page("colorQuality", row.colorQuality);
  card.Page("awake", row.beforechange >= 1 ? "yes" : "no");
  if (card.HasController("IsSpHero")) card.Page("IsSpHero", row.issp == 1 ? "Yes" : "No");
  card.Page("type", row.heroType == HERO_TYPE_LEADER     ? "leader"
                    : row.heroType == HERO_TYPE_GODBEAST ? "godbeast"
                                                         : "hero");
  const Node tags = card["tagList"].Clear();
  for (const int tag : row.tag) AddTag(tags, tag);
}

void BattleBuffInfoWindow::InitHeroSkill() {
  const Node list = ui["cmptSkillInfo/skillList"].Clear();
  Node first;
  for (const auto& skill : GetISkillListById(ListedSkills(hero_))) {
    if (!skill) continue;
    auto& icon = list.Add<SkillIcon>();
    icon.Init(skill);
    icon.ui.Click([this, index = list.Count() - 1, id = skill->id] { ChangeShowMsg(index, id); });
    if (!first || skill->id == args.selectSkill) first = icon.ui;
  }
  ui["cmptSkillInfo"].Show(bool(first));
  first.Fire();
}

void BattleBuffInfoWindow::ChangeShowMsg(int index, int skillId) const {
  const Node panel = ui["cmptSkillInfo"];
  for (const Node& icon : panel["skillList"].Children())
    icon.Page("buffList", icon.RowIndex() == index ? "down" : "up");
  SkillDetails skill;
  if (hero_.beastInfo->id > 0) {
    const ISkill row = *GetISkillData(skillId);
    skill = {.name = LocalizedDataTool::GetString(row.name), .text = LocalizedDataTool::GetString(row.des)};
  } else {
    skill = *DescribeSkill(hero_, skillId);
  }
  ShowSkillFigures(panel, skill);
  panel["buffDes"].Scroll({0, 0})["Text"].Text(skill.text);
}

void BattleBuffInfoWindow::InitHeroBuff() const {
  const Node list = ui["buffList"].Clear();
  for (const HeroBuffInfo& buff : hero_.buffList) {
    const auto* row = Table<BuffDataSet>().GetBuffData(buff.id);
    if (!row || row->display != 1) continue;
    const Node line = list.Add();
    line["buffname"].Text(LocalizedDataTool::GetString(row->buffName));
    line["buffInfo"].Text(LocalizedDataTool::GetString(row->buffDes));
    const std::string rounds = row->lifeTime == 0 ? "∞" : std::to_string(buff.life);
    line["roundNumber"].Text(rounds);
    const Node icon = line["buffIcon"];
    ShowBuffIcon(icon, *row, buff.life, buff.layer);
    icon.Page("colour", row->buffMark < 0 ? "red" : "blue")["life"].Show().Text(rounds);
  }
  ui.Page("state", list.Count() > 0 ? "normal" : "noBuff");
}

}  // namespace vextor
