#include "game/battle/field/AvatarEffectCtrl.h"

#include "engine/LogSystem.h"
#include "framework/resources/AssetPath.h"
#include "game/battle/BattleConst.h"
#include "game/battle/field/Avatar.h"
#include "game/battle/field/BackGroundManager.h"
#include "game/battle/field/PrefabEffect.h"

namespace vextor {

void AvatarEffectCtrl::AddBuffEffects(const std::string& path, const EffectPlacing& placing) {
  const bool atTeam = placing.spot == EffectSpot::BehindTeam || placing.spot == EffectSpot::BeforeTeam;
  const int teamLayer = placing.spot == EffectSpot::BehindTeam ? BattleConst::BACK_LAYER : BattleConst::BEFORE_LAYER;
  const int layer = atTeam ? teamLayer : avatar_.layer + 1;

  if (const auto known = effects_.find(path); known != effects_.end() && known->second.object) {
    known->second.leaving = false;
    SceneObject& effect = *known->second.object;
    effect.Get<PrefabEffect>()->InitEffect(layer);
    if (SceneObject* start = effect.Find("start")) {
      start->active = true;
      start->Restart();
    }
    if (placing.needReset) effect.Restart();
    return;
  }

  effects_[path] = {};
  SceneObject* parent = placing.spot == EffectSpot::OnFighter ? &avatar_.effectObj : nullptr;
  SceneObject* effect = SpawnEffect(AssetPath::BattleEffect(path), layer, parent);
  if (!effect) return LogSystem::Error("BattleEffect not exit:      {0}", path);
  const auto* prefab = effect->Get<PrefabEffect>();
  if (!prefab) {
    Adopt(*effect);
    return LogSystem::Error("This item need PrefabEffect component!      {0}", path);
  }
  const bool onRight = avatar_.place.OnRight();
  const BackGroundManager& field = BackGroundManager::Instance();
  if (atTeam) effect->position = onRight ? field.rightCenter : field.leftCenter;
  if (parent) effect->position = {};
  effect->scale = {placing.fixToward && onRight ? -1.f : 1.f, 1};
  if (prefab->autoDestroyTime != 0) return Adopt(*effect);
  effects_[path] = {*effect};
}

void AvatarEffectCtrl::Adopt(SceneObject& effect) {
  std::erase_if(passing_, std::logical_not());
  passing_.emplace_back(effect);
}

void AvatarEffectCtrl::Remove(const std::string& path) {
  if (const auto entry = effects_.extract(path)) entry.mapped().object.Destroy();
}

void AvatarEffectCtrl::RemoveAvatarEffect(const std::string& path) {
  Remove(path);
  Remove(path + "_tick");
}

void AvatarEffectCtrl::DelayRemoveAvatarEffect(const std::string& path) {
  constexpr float delay = 0.5f;
  if (!effects_.contains(path)) return;
  effects_[path].leaving = true;
  life_.After(delay, [this, path] {
    if (const auto entry = effects_.find(path); entry != effects_.end() && entry->second.leaving) Remove(path);
  });
}

void AvatarEffectCtrl::RomoveAllAvaterEffect() {
  for (const std::string& path : Paths()) DelayRemoveAvatarEffect(path);
}

void AvatarEffectCtrl::OnDestoryRemoveEffect() {
  for (const std::string& path : Paths()) Remove(path);
  for (const ObjectRef& effect : std::exchange(passing_, {})) effect.Destroy();
}

bool AvatarEffectCtrl::Has(const std::string& path) const {
  const auto entry = effects_.find(path);
  return entry != effects_.end() && !entry->second.leaving;
}

std::vector<std::string> AvatarEffectCtrl::Paths() const {
  std::vector<std::string> paths;
  for (const auto& [path, effect] : effects_) paths.push_back(path);
  return paths;
}

}  // namespace vextor
