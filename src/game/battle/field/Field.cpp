#include "game/battle/field/Field.h"

#include "engine/scene/ComponentKinds.h"
#include "engine/scene/TimelinePlayer.h"
#include "framework/Client.h"
#include "game/battle/field/Avatar.h"
#include "game/battle/field/BackGroundManager.h"
#include "game/battle/field/Bindings.h"
#include "game/battle/field/Bullet.h"
#include "game/battle/field/CameraZ.h"
#include "game/battle/field/PrefabEffect.h"
#include "game/battle/field/Scenery.h"

namespace vextor {
namespace {

void AddFieldComponents() {
  ComponentKinds& kinds = ComponentKinds::Instance();
  kinds.Add<Avatar, AvatarSetup>("Avatar");
  kinds.Add<Director, DirectorSetup>("Director");
  kinds.Add<PrefabEffect, PrefabEffectSetup>("PrefabEffect");
  kinds.Add<PrefabEffectReverse, ReversedParticles>("PrefabEffectReverse");
  kinds.Add<EffectChangeLayer, EffectLayers>("EffectChangeLayer");
  kinds.Add<BindSpineBone, BoneBinding>("BindSpineBone");
  kinds.Add<BulletEvent, BulletCues>("BulletEvent");
  kinds.Add<ShearHelper, ShearSetup>("ShearHelper");
  kinds.Add<FollowCamera, FollowCameraSetup>("FollowCamera");
  kinds.Add<SceneEffect, SceneEffectSetup>("SceneEffect");
  kinds.Add<SceneObjectEvent, SceneObjectEventSetup>("SceneObjectEvent");
}

}  // namespace

void AddBattleField(Client& client) {
  client.Step(Phase::PreInit, AddFieldComponents);
  client.Manager<CameraZ>(Phase::InitOther);
  client.Manager<BackGroundManager>(Phase::InitOther);  // after the camera, which its layers follow
}

}  // namespace vextor
