#include "game/battle/ui/BeastButton.h"

#include "engine/Format.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/battle/ControlMessages.h"
#include "game/battle/field/Avatar.h"
#include "game/battle/field/FighterOwners.h"
#include "game/battle/mode/ModBattle.h"
#include "game/battle/ui/ScreenGuide.h"
#include "game/common/ui/UITool.h"
#include "game/hero/HeroTables.h"
#include "game/story/LevelTables.h"

namespace vextor {
namespace {

bool IsStriking(const Avatar* beast) {
  using enum StateType;
  return beast && (beast->State() == BeastReady_Start || beast->State() == BeastReady_Loop || beast->State() == Skill);
}

}  // namespace

BeastButton::BeastButton(Node screen, ModBattle& battle)
    : ScreenPart(std::move(screen), battle), button_(ui["SummonSkillButton"]) {
  const bool taught = mode.config_id != 0 && mode.config_id == ConstantDataTool::GetIntVal("guide_godbeast_skill");
  lesson_ = taught ? Lesson::Due : Lesson::None;
  button_.Click([this] { OnClick(); })["dead"].Hide();
  button_["SpiritAnimalButtonFull"].Hide();
  ui["SpiritAnimalBar-2"].Value(0);
  ui["speedGodBarBig"].Value(0, ConstantDataTool::GetIntVal("battle_speed_length"));
  Show(true);
}

void BeastButton::Show(bool shown) const {
  const bool hasBeast = !mode.levelData || mode.levelData->nogodbeast != 1;
  button_.Show(shown && hasBeast);
  ui["SpirtAnimaNum"].Show(shown && hasBeast);
  ui["SpiritAnimalBarPicture"].Show(hasBeast);
}

void BeastButton::InitSummonSkillButton() const {
  const Avatar* beast = FollowedLeader() ? BeastOf(*FollowedLeader()) : OwnBeast();
  const auto* row = beast ? Table<HeroDataSet>().GetHeroData(beast->battleHeroInfo.beastInfo->id) : nullptr;
  if (!row) return;
  button_["SpiritAnimalButtonNormal"].Icon(UITool::GetHeroIcon(row->Icon + "_BattleNormal"));
  button_["SpiritAnimalButtonFull"].Icon(UITool::GetHeroIcon(row->Icon + "_BattleFull"));
}

void BeastButton::UpdateSummonEnergyBar() {
  const BattleHeroInfo* actor = Actor();
  if (!actor) return;
  if (!IsTeamFighter(*actor)) return ShowEnergy();
  if (lesson_ == Lesson::Learnt && mode.IsGodBeast(actor->pos)) {
    button_.Play("promptend");
    lesson_ = Lesson::None;
  }
  const Avatar* beast = OwnBeast();
  if (!beast) return;
  max_ = OfSide(mode.GetCurRoundInfo()->beastEnergyMax, GetCurSide());
  energy_ = OfSide(mode.GetCurRoundInfo()->beastEnergy, GetCurSide());
  ShowState(*beast);
}

void BeastButton::UpdateSummonBar(const GameBattle_GodBeastSkillRet& answer) {
  const Avatar* beast = OwnBeast();
  if (!Actor() || !beast) return;
  const bool bySide = answer.beastEnergy.size() > 1;
  energy_ = OfSide(answer.beastEnergy, bySide ? mode.teamId : Side::Left);
  // The round is read again when its skill begins.
  auto& ofRound = mode.GetCurRoundInfo()->beastEnergy;
  if (IndexOf(mode.teamId) < ofRound.size()) ofRound[IndexOf(mode.teamId)] = energy_;
  ShowState(*beast);
  if (dead_ || energy_ > 0) return;
  ShowSkillEffect(ui["energyFull"], "lingshoutubiao");
  CheckTrainRelseGodSkill();
}

void BeastButton::ShowState(const Avatar& beast) {
  dead_ = beast.IsDead();
  const bool ready = !dead_ && Full();
  const Node lit = button_["SpiritAnimalButtonFull"];
  if (!ready) button_.Stop("Light01").Play("Static");
  if (ready && !lit.Shown()) {
    button_.Stop("Static").Play("Light01");
    if (lesson_ == Lesson::Due) button_.Play("prompt1")["posGuidEffect"].Effect(ScreenGuide::tapEffect);
  }
  lit.Show(ready);
  button_["dead"].Show(dead_);
  button_["SpiritAnimalButtonNormal"].Gray(dead_);
  ShowEnergy();
}

void BeastButton::ShowEnergy() const {
  const int64_t energy = dead_ || max_ < 1 ? 0 : std::clamp(energy_, 0, max_), max = std::max(max_, 1);
  ui["SpiritAnimalBar"].Value(static_cast<double>(energy), static_cast<double>(max));
  ui["SpiritAnimalBar-2"].ValueTo(static_cast<double>(energy) / static_cast<double>(max), 0.5f);
  ui["SpirtAnimaNum"].Text(Format("{0}%", energy * 100 / max));
}

void BeastButton::OnClick() {
  if (dead_) return Windows().ShowPopWarningByIndex("GODBEAST_AUTOMATIC_RESURRECTION");
  if (FollowedLeader()) return Windows().ShowPopWarningByIndex("TEAM_GODBEAST_ONLY_LEADER");
  if (!Full()) {
    const bool striking = IsStriking(mode.GetGodBeastAvatar(mode.teamId));
    return Windows().ShowPopWarningByIndex(striking ? "GODBEAST_SKILL_READY" : "GODBEAST_SKILL_UNFILLED");
  }
  mode.OnGodBeastSkill();
  CheckTrainRelseGodSkill();
}

void BeastButton::CheckTrainRelseGodSkill() {
  if (lesson_ != Lesson::Due) return;
  lesson_ = Lesson::Learnt;
  button_.Stop("prompt1").Play("prompt2")["posGuidEffect"].Clear();
}

}  // namespace vextor
