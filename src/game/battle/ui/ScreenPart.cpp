#include "game/battle/ui/ScreenPart.h"

#include "engine/Capped.h"
#include "engine/Json.h"
#include "engine/scene/SceneAssets.h"
#include "framework/audio/SoundCues.h"
#include "framework/resources/AssetPath.h"
#include "game/battle/field/Avatar.h"
#include "game/battle/mode/ModBattle.h"
#include "game/hero/HeroEnums.h"
#include "game/hero/HeroTables.h"
#include "game/player/ServerDataManager.h"
#include "game/room/ServerPreRoomList.h"
#include "game/sdk/SDKUtil.h"

namespace vextor {
namespace {

const Avatar* FindOwned(const ModBattle& mode, HeroTypeEnum type, int64_t owner) {
  for (const Avatar* avatar : mode.Avatars()) {
    if (avatar->tableData && avatar->tableData->heroType == type && avatar->battleHeroInfo.owner == owner)
      return avatar;
  }
  return nullptr;
}

int SideOfFighter(const BattleHeroInfo& hero) {
  return hero.pos > BattleConst::LEFT_SUMMONED_POS ? TEAMSIDE_RIGHT : TEAMSIDE_LEFT;
}

void PlaySoundOf(const ObjectTemplate::Component& component, Lifetime& shown) {
  const auto read = [&](auto& cue) { return ReadJsonValue(component.fields, cue, UnknownMembers::Report).empty(); };
  if (component.kind == "AutoPlaySound" || component.kind == "AutoPlaySoundEffect") {
    if (AutoPlaySound cue; read(cue)) cue.PlayAll(shown);
  } else if (component.kind == "AudioEffectController") {
    if (AudioEffectController cue; read(cue)) cue.OnShown(shown);
  }
}

void PutEffects(const Node& parent, const ObjectTemplate& object) {
  if (!object.active) return;
  const Node node = parent.Put(Node::Create()).Touchable(false).Size({});
  node.Position({object.position.x, -object.position.y}).Scale(object.scale).Turn(-object.rotation);
  if (auto drawable = object.MakeDrawable()) node.Host(std::move(drawable));
  for (const auto& component : object.components) PlaySoundOf(component, node.Life());
  for (const ObjectTemplate& child : object.children) PutEffects(node, child);
}

}  // namespace

const BattleHeroInfo* ScreenPart::Actor() const {
  const auto* round = mode.GetCurRoundInfo();
  return round && round->hero.Has() ? &*round->hero : nullptr;
}

const Avatar* ScreenPart::BeastOf(int64_t owner) const { return FindOwned(mode, HERO_TYPE_GODBEAST, owner); }

const Avatar* ScreenPart::OwnBeast() const {
  const Avatar* own = BeastOf(GetSelfGuid());
  return own || !FollowedLeader() ? own : BeastOf(*FollowedLeader());
}

std::optional<int> ScreenPart::SideInDuel() const {
  const Avatar* leader = mode.IsPVP() ? FindOwned(mode, HERO_TYPE_LEADER, GetSelfGuid()) : nullptr;
  return leader ? std::optional(SideOfFighter(leader->battleHeroInfo)) : std::nullopt;
}

int ScreenPart::GetSelfSide() const { return SideInDuel().value_or(CappedDifference(mode.teamId, 1)); }

int ScreenPart::GetCurSide() const { return SideInDuel().value_or(Actor() ? SideOfFighter(*Actor()) : GetSelfSide()); }

bool IsOwnFighter(const BattleHeroInfo& hero) { return hero.owner == GetSelfGuid(); }

bool IsTeamFighter(const BattleHeroInfo& hero) {
  const auto& room = Mirror<ServerPreRoomList>().myRoom;
  return IsOwnFighter(hero) || (room && room->GetMember(hero.owner));
}

std::optional<int64_t> FollowedLeader() {
  const auto& room = Mirror<ServerPreRoomList>().myRoom;
  if (!room || room->isLeader()) return {};
  return room->leader() ? room->leader()->guid() : 0;
}

void Park(const Node& control) { control.Position({999, 999}).Alpha(0).Touchable(false); }

void ShowSkillEffect(const Node& holder, std::string_view name) {
  std::ranges::for_each(holder.Children(), &Node::Dispose);
  if (name.empty()) return;
  if (const auto object = SceneAssets::Instance().templates.Find(AssetPath::SkillEffectPrefab(name)))
    PutEffects(holder, *object);
}

}  // namespace vextor
