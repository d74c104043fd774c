#include "game/battle/ui/AutoHeads.h"

#include "engine/ui/Stage.h"
#include "framework/windows/UIManager.h"
#include "game/battle/SkillSlots.h"
#include "game/battle/field/Avatar.h"
#include "game/battle/field/FighterOwners.h"
#include "game/battle/mode/ModBattle.h"
#include "game/battle/ui/SkillFaces.h"
#include "game/common/ui/UITool.h"
#include "game/hero/HeroEnums.h"
#include "game/hero/HeroTables.h"
#include "game/player/ServerDataManager.h"
#include "game/player/UserClientData.h"
#include "game/unit/Skills.h"

namespace vextor {

AutoHeads::AutoHeads(Node screen, ModBattle& battle)
    : ScreenPart(std::move(screen), battle),
      heads_(ui["autoHeroList"].Clear()),
      panel_(ui["autoHeroSkill"].Hide()),
      tip_(ui["autoSkillTips"].Hide()) {
  ui["FightAutoList"].Clear().Hide();
}

void AutoHeads::InitAutoSkill() const {
  const auto& remembered = Mirror<UserClientData>().autoSkillRecord;
  for (Avatar* hero : mode.GetSelfTeamAvatar()) {
    const auto index = remembered.find(std::to_string(hero->GetTrueUseHeroGuid()));
    if (index != remembered.end()) mode.SetAutoSkill(*hero, std::clamp(index->second, -1, BattleConst::SKILL_SLOT) + 1);
  }
}

void AutoHeads::RefreshStartAutoState() {
  if (!Actor()) return;
  std::vector<Avatar*> heroes = mode.GetSelfTeamAvatar();
  std::erase_if(heroes, [](const Avatar* hero) { return hero->battleHeroInfo.isSummoned; });
  // The rows stay while their number does, for a finger may be on one.
  if (heads_.Count() != std::ssize(heroes)) heads_.Rows(heroes.size(), [](int, Node) {});
  for (int i = 0; i < heads_.Count(); ++i) DrawHead(heads_[i], *heroes[i]);
  heads_.Show();
}

void AutoHeads::DrawHead(const Node& head, const Avatar& hero) {
  const BattleHeroInfo& info = hero.battleHeroInfo;
  head["HeroPicture"].Icon(UITool::GetHeroIcon(hero.tableData->Icon));
  head.Page("type", IsOwnFighter(info) && info.heroGuid == *Actor()->heroGuid ? "top" : "bottom");
  head.Page("die", hero.IsDead()).Page("state", !IsOwnFighter(info)).Select(hero.GetGuid() == openGuid_);
  head.Click([this, guid = hero.GetGuid()] { SelectAutoSkill(guid); });

  const auto skill = GetISkillData(SkillInSlot(info, info.autoSkillIndex));
  head.Page("auto", !skill);
  if (!skill) return;
  const Node icon = head["skillIcon"].Touchable(false);
  ShowSkillFace(icon, *skill);
  ShowCoolDown(icon, CoolDownOf(info, skill->id));
  icon["spgroup"].Hide();
}

void AutoHeads::LowerHeads() const {
  for (const Node& head : heads_.Children()) head.Page("type", "bottom");
}

void AutoHeads::RefreshStopAutoState() {
  ClosePanel();
  panel_.Hide();
  heads_.Clear().Hide();
  ui["FightAutoList"].Clear().Hide();
}

void AutoHeads::SelectAutoSkill(int heroGuid) {
  const Avatar* hero = mode.GetAvatarByGuid(heroGuid);
  if (hero && !hero->IsDead()) {
    if (!IsOwnFighter(hero->battleHeroInfo)) {
      Windows().ShowPopWarningByIndex("TEAM_AUTOSET_WARNING");
    } else if (heroGuid == openGuid_) {
      ClosePanel();
    } else {
      OpenPanel(*hero);
    }
  }
  RefreshStartAutoState();
}

void AutoHeads::OpenPanel(const Avatar& hero) {
  openGuid_ = hero.GetGuid();
  panel_.Show().Touchable(true).Stop("disappear").Play("appear");
  OfferSlot(panel_["btnAuto"], 0, hero);
  const Node list = panel_["skillList"].Clear();
  const std::vector<int>& ids = hero.battleHeroInfo.skills;
  for (int slot = 1; slot <= std::ssize(ids); ++slot) {
    const auto skill = GetISkillData(ids[slot - 1]);
    if (!skill) continue;
    const Node button = list.Add();
    ShowSkillFace(button, *skill);
    ShowCoolDown(button, 0);
    button["spgroup"].Show();
    button["SkillEnergy"].Text(EnergyText(skill->gainSp));
    OfferSlot(button, slot, hero);
    const auto showTip = [this, slot] {
      Stage::Instance().SwallowTap();
      if (const Avatar* open = mode.GetAvatarByGuid(openGuid_))
        ShowSkillTip(tip_, DescribeSlot(open->battleHeroInfo, slot));
    };
    button.Hold(SkillTipDelay(), showTip, [this] { tip_.Hide(); });
  }
}

void AutoHeads::OfferSlot(const Node& button, int slot, const Avatar& hero) {
  const int fixed = hero.curAutoSkillIndex.value_or(hero.battleHeroInfo.autoSkillIndex);
  button.Page("auto", fixed == slot ? "yes" : "no").Select(false);
  button.Click([this, button, slot] {
    button.Select(false);
    OnClickAutoSkillSelect(slot);
  });
}

void AutoHeads::ClosePanel() {
  openGuid_ = 0;
  tip_.Hide();
  panel_.Touchable(false).Stop("appear").Play("disappear", [this] { panel_.Hide(); });
}

void AutoHeads::OnClickAutoSkillSelect(int slot) {
  if (Avatar* hero = mode.GetAvatarByGuid(openGuid_)) {
    Mirror<UserClientData>().UpdateBattleHeroAutoSetSkillInde(hero->GetTrueUseHeroGuid(), slot - 1);
    mode.SetAutoSkill(*hero, slot);
  }
  ClosePanel();
  RefreshStartAutoState();
}

void AutoHeads::UpadtaAutoState() const {
  constexpr float lift = 20, seconds = 0.1f;
  if (!Actor()) return;
  const auto listed = [](BattlePos pos) { return pos.side() == Side::Left && !pos.IsSummoned(); };
  const Node strip = ui["FightAutoList"].Clear().Show(listed(Actor()->pos));
  for (const HeroQueueInfo& entry : mode.GetCurRoundInfo()->heroque) {
    const Avatar* hero = listed(entry.heroPos) ? mode.GetAvatarByPos(entry.heroPos) : nullptr;
    const auto* row = hero ? hero->tableData : nullptr;
    if (!row || row->heroType == HERO_TYPE_GODBEAST || row->heroType == HERO_TYPE_ENEMY) continue;
    const Node head = strip.Add();
    const bool acting = entry.heroPos == *Actor()->pos;
    for (const auto* mark : {"Hold01", "Siwang01", "HeroAutoTop01"}) head[mark].Hide();
    head["Fight01"].Show(acting);
    head["HeroPicture"].Icon(UITool::GetHeroIcon(row->Icon)).Move({0, acting ? -lift : 0}, seconds);
  }
}

}  // namespace vextor
