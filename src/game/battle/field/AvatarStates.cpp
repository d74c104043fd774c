// A fighter's states, and the timelines that show them.
#include "engine/scene/SceneAssets.h"
#include "engine/scene/TimelinePlayer.h"
#include "framework/resources/AssetPath.h"
#include "framework/tables/ConstantDataTool.h"
#include "game/battle/BuffTables.h"
#include "game/battle/SkillTables.h"
#include "game/battle/field/Avatar.h"
#include "game/battle/field/BackGroundManager.h"
#include "game/battle/field/BattleHost.h"
#include "game/hero/HeroFashionTables.h"
#include "game/hero/HeroTables.h"
#include "game/unit/Skills.h"

namespace vextor {
namespace {

constexpr int itemSkillType = 5;

bool IsOneOf(StateType state, std::initializer_list<StateType> states) {
  return std::ranges::find(states, state) != states.end();
}

/// Empty for a buff that imposes no pose.
std::string_view PoseTextOf(const HeroBuffInfo& buff) {
  const BuffTableData* row = Table<BuffDataSet>().GetBuffData(buff.id);
  return row ? row->timelinetostand : std::string_view();
}

bool ImposesPose(const HeroBuffInfo& buff) { return !PoseTextOf(buff).empty(); }

std::shared_ptr<const Timeline> TimelineOfPackage(std::string_view prefabName, std::string_view name) {
  const std::string package = Avatar::GetAvatarPathByPrefebName(prefabName);
  return SceneAssets::Instance().timelines.Find(AssetPath::SkillEffectTimeLine(package, name));
}

std::string SkillTimelineName(int skillId, int skillBranch, const std::string& useItem) {
  const std::optional<ISkill> skill = GetISkillData(skillId);
  if (!skill) return {};
  const std::string name(skill->actionName);
  if (skill->isPassiveSkill) return name;
  if (skillBranch > 0) return Format("{0}_{1}", name, skillBranch);
  return skill->skillType == itemSkillType ? name + useItem : name;
}

}  // namespace

std::string Avatar::StateTimelineName(StateType state) const {
  return Format("Skill_{0}_{1}", tableData ? tableData->prefabName : "", GetAvatarState(state)->animationName);
}

const Timeline* Avatar::FindTimeline(const std::string& name) {
  const auto [entry, isNew] = timelines_.try_emplace(name);
  auto& timeline = entry->second;
  if (!isNew || name.empty()) return timeline.get();

  const std::string prefab = tableData ? tableData->prefabName : "";
  const auto* fashion = Table<HeroFashionDataSet>().GetHeroFashionMainData(avatarFashionID);
  if (fashion && !fashion->replacetimeline.empty())
    timeline = TimelineOfPackage(prefab, name + "_" + fashion->replacetimeline);
  if (!timeline) timeline = TimelineOfPackage(prefab, name);
  if (const std::string own = Format("Skill_{0}_", prefab);
      !timeline && !timelinesLike_.empty() && name.starts_with(own))
    timeline = TimelineOfPackage(timelinesLike_, Format("Skill_{0}_{1}", timelinesLike_, name.substr(own.size())));
  return timeline.get();
}

void Avatar::ChangeAvatarState(StateType state, int skillId, int skillBranch) {
  using enum StateType;
  if (endStadyState || !GetAvatarState(state)) return;
  if (state == Stand) state = ChangeStandState();
  if (state != Stand && state != Skill && !FindTimeline(StateTimelineName(state))) state = Stand;
  state_ = state;
  if (!tableData) return;

  const Timeline* timeline = FindTimeline(
      state == Skill ? SkillTimelineName(skillId, skillBranch, StateTimelineName(UseItem)) : StateTimelineName(state));
  playableDirector.Stop();
  skillObj.active = IsCharging(state) ? body.active : !IsOneOf(state, {Stand, Atked, Dead});
  for (const auto& part : skillObj.Children()) part->SetActive(false);
  if (timeline) playableDirector.Play(*timeline, GetAvatarState(state)->replay ? Playback::Loop : Playback::Once);
}

StateType Avatar::ChangeStandState() {
  StateType state = StateType::Stand;
  for (const HeroBuffInfo& buff : battleHeroInfo.buffList) {
    const BuffTableData* row = Table<BuffDataSet>().GetBuffData(buff.id);
    if (!row) {
      LogSystem::Error("buffData is null Id : {0}", *buff.id);
      break;
    }
    if (row->timelinetostand.empty() || row->timelinetostand.starts_with(',')) continue;
    if (const StateType pose = PoseOfBuff(row->timelinetostand); pose != StateType::none) state = pose;
    AddBuffEffect(buff.id);
  }
  return state;
}

void Avatar::LateUpdate() {
  if (state_ == StateType::none || state_ == StateType::Dead || playableDirector.Playing()) return;
  ChangeAvatarState(GetAvatarState(state_)->endStateType);
  ShowOrHideAvaterEffect(true);
}

bool Avatar::CheckState() {
  using enum StateType;
  if (std::ranges::any_of(battleHeroInfo.buffList, ImposesPose)) return true;
  if (IsDead() || IsOneOf(state_, {Stand, Born, FallEnd})) return false;
  if ((state_ != Skill && !playableDirector.Playing()) || IsOneOf(state_, {Stiff, Swim, Thanatos}))
    ChangeAvatarState(Stand);
  return false;
}

bool Avatar::CheckStateNeedKeep() const {
  return !battleHeroInfo.buffList.empty() && ImposesPose(battleHeroInfo.buffList.front());
}

std::string Avatar::CheckStandState(std::string fullPath) const {
  for (const HeroBuffInfo& buff : battleHeroInfo.buffList) {
    const std::string_view poses = PoseTextOf(buff);
    if (tableData && !poses.empty())
      fullPath += Format("Skill_{0}_{1}", tableData->prefabName, poses.substr(0, poses.find(',')));
  }
  return fullPath;
}

void Avatar::RefreshPose() {
  if (CheckState() && !IsDead()) ChangeAvatarState(StateType::Stand);
}

void Avatar::ResetStateAndPos() {
  using enum StateType;
  endStadyState = curSkillNeedWait = false;
  waitingSkill_.Stop();
  boundFrom_.reset();
  MoveBack();
  if (!IsOneOf(state_, {none, Born, Stand, Atked, Atked_Light, Fall, FallEnd, GetUp, Swim, Stiff, Accumulat_Force, Dead,
                        Thanatos})) {
    ChangeAvatarState(Stand);
  }
}

void Avatar::StartSkill(int skillID, const std::vector<int>& targetPos, int skillBranch, bool needWait) {
  waitingSkill_.Stop();
  curSkillNeedWait = needWait;
  if (!needWait) return StartSkillShow(skillID, targetPos, skillBranch);
  waitingSkill_.Restart(life_, Delayed(ConstantDataTool::GetFloatVal("battle_showtime_for_name"), [=, this] {
                          StartSkillShow(skillID, targetPos, skillBranch);
                          curSkillNeedWait = false;
                        }));
}

void Avatar::StartSkillShow(int skillID, const std::vector<int>& targetPos, int skillBranch) {
  enum AnimTargetPoint { firstTarget, otherSide, firstTargetToo };
  const SkillTableData* skill = Table<SkillDataSet>().GetSkillData(skillID);
  if (!skill) return;
  target = {};
  moveTargetPos = {};
  if (skill->animTargetPoint == otherSide) {
    target = this;
    moveTargetPos = BackGroundManager::Instance().GetTargetCenterPos(place);
  } else if (skill->animTargetPoint == firstTarget || skill->animTargetPoint == firstTargetToo) {
    if (!targetPos.empty()) target = FighterAt(targetPos.front());
    if (target) moveTargetPos = target->Position();
  }
  ChangeAvatarState(StateType::Skill, skillID, skillBranch);
}

void Avatar::PlaySpecialAction(std::string_view directorName) {
  const auto timeline = TimelineOfPackage({}, directorName);
  if (timeline) return playableDirector.Play(*timeline);
  playableDirector.Stop();
}

void Avatar::CheckWin(bool isWin) {
  if (isWin && !IsDead()) CheckWinOfTeam(pos.side());
}

void Avatar::CheckWinOfTeam(Side winTeam) {
  if (winTeam != pos.side()) return;
  ChangeAvatarState(StateType::WinStart);
  RemoveEffect();
  effectObj.active = false;
}

}  // namespace vextor
