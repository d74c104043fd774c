#include "game/battle/field/PrefabEffect.h"

#include "engine/scene/Scene.h"
#include "engine/scene/SceneAssets.h"
#include "framework/audio/SoundCues.h"

namespace vextor {

PrefabEffect::PrefabEffect(SceneObject& object, PrefabEffectSetup setup)
    : SceneComponent(object), autoDestroyTime(setup.autoDestroyTime), setup_(std::move(setup)) {}

void PrefabEffect::InitEffect(int layer) {
  const int raised = layer - std::exchange(layer_, layer);
  object.ForEach([&](SceneObject& part) { part.order = setup_.needSeparateLayer ? part.order + raised : layer; });
  PlayAllSounds(object);
}

void PrefabEffect::Update() {
  age_ += Time::Delta();
  if (autoDestroyTime != 0 && age_ >= autoDestroyTime) object.Destroy();
}

SceneObject* SpawnEffect(std::string_view path, std::optional<int> layer, SceneObject* parent) {
  if (!SceneAssets::Instance().templates.Load(path)) return nullptr;
  SceneObject& effect = (parent ? *parent : Scene::Root()).Spawn(path);
  if (auto* prefab = effect.Get<PrefabEffect>()) prefab->InitEffect(layer.value_or(prefab->TemplateLayer()));
  return &effect;
}

}  // namespace vextor
