// The kinds of clips that a fighter's timelines may hold; docs/battlefield.md lists their fields. Each is a small
// struct in one of the files beside this one. Whatever a clip needs and does not find, fighter or battle, it does
// without.
#pragma once

#include "engine/scene/Timeline.h"
#include "game/battle/field/Avatar.h"

namespace vextor {

class Client;

/// Of the object that plays the timeline, or of one above it.
inline Avatar* FighterOf(const ClipContext& clip) { return clip.object.GetInParents<Avatar>(); }

/// From 0 at the clip's start to 1 at its end.
inline float ProgressOf(const ClipContext& clip) { return clip.length > 0 ? clip.time / clip.length : 1; }

/// An offset is written for the left side.
inline Vec3 ForSideOf(const Avatar& avatar, Vec3 offset) {
  return avatar.place.OnRight() ? Vec3{-offset.x, offset.y, 0} : offset;
}

/// The player of the skill that the clip belongs to.
TimelinePlayer* SkillOf(const ClipContext& clip);

/// For what one clip of a skill switches and a later one switches back: if the skill ends without the later one, cut
/// short or not, its end calls `back`. The later clip leaves that empty.
void AtSkillEnd(const ClipContext& clip, std::string what, Action back = {});

/// For a close-up: hides all who have no part in the skill, until ShowOthers or its end.
void HideOthers(const ClipContext& clip);
void ShowOthers(const ClipContext& clip);

/// What they add to the client; a part of the battle's door.
void AddBattleClips(Client& client);

void AddCameraClips(ClipKinds& kinds);
void AddMediaClips(ClipKinds& kinds);
void AddMoveClips(ClipKinds& kinds);
void AddStageClips(ClipKinds& kinds);
void AddStrikeClips(ClipKinds& kinds);

}  // namespace vextor
