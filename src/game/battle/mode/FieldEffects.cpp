/*
 * Shows weather and energy effects as scene objects, each kind in a slot of its own that holds one
 * object at a time. UpdateWeather compares each record with the weather on show and starts, swaps
 * or ends it. The two energy effects replace their predecessor and post an event when their time
 * is up, which the Lifetime members let a newer effect cancel. The destructor removes whatever the
 * slots still hold.
 */
#include "game/battle/mode/FieldEffects.h"

#include "engine/LogSystem.h"
#include "engine/scene/Scene.h"
#include "framework/audio/AudioManager.h"
#include "framework/event/EventSystem.h"
#include "framework/resources/AssetPath.h"
#include "framework/tables/ConstantDataTool.h"
#include "game/battle/BattleMessages.h"
#include "game/battle/BuffTables.h"
#include "game/battle/field/Avatar.h"
#include "game/battle/field/PrefabEffect.h"
#include "game/common/Prompt.h"

namespace vextor {
namespace {

constexpr int fieldEffectLayer = 1;
constexpr int weatherEnds = 1, weatherShows = 2;  // values of weatherLevel

/// In place of what `slot` held.
void Respawn(ObjectRef& slot, const std::string& path, Vec3 position) {
  // The old object goes even if the new one cannot be made; the slot is then empty, and callers
  // have to check it.
  slot.Destroy();
  slot = SpawnEffect(path, fieldEffectLayer);
  if (slot) slot->position = position;
}

Vec3 ChestOf(const Avatar& avatar) {
  // Starts from originalPos, so the effect appears at the fighter's own place even during a move.
  // The cast comes before halving: a height of 151 gives 75.5.
  return avatar.originalPos + Vec3{0, static_cast<float>(avatar.BodyHeight()) / 2, 0};
}

/// It takes its time also without an object.
Tween Glide(ObjectRef object, Vec3 to, float seconds, Ease ease) {
  const auto place = [object](Vec3 position) {
    if (object) object->position = position;
  };
  // Without an object it runs from the target to the target, so whatever is chained to its end
  // still happens on time.
  return Animate(object ? object->position : to, to, seconds, place, ease);
}

float EnergySeconds() { return ConstantDataTool::GetFloatVal("battle_huilan_time"); }

}  // namespace

FieldEffects::~FieldEffects() {
  for (const ObjectRef& object : {weatherObj_, addSpObj_, addSpObjGod_, ui_fire_}) object.Destroy();
}

void FieldEffects::UpdateWeather(const WeatherInfo& weather) {
  // An id that the table lacks neither starts nor stops anything, but is still remembered below.
  if (Table<WeatherDataSet>().GetWeatherData(weather.weatherId)) {
    // If weather 3 is on show and a record shows 5, the old one must stop first, since
    // StartWeather returns while an object exists.
    const bool changes = weather.weatherLevel == weatherShows && weatherObj_ && weather.weatherId != weatherId_;
    if (changes || weather.weatherLevel == weatherEnds) StopWeather();
    if (weather.weatherLevel == weatherShows) StartWeather(weather.weatherId);
  }
  weatherId_ = weather.weatherId;
}

void FieldEffects::StartWeather(int weatherId) {
  constexpr float settleSeconds = 0.5f;
  if (weatherObj_) return;  // every round's record tells of it
  // Relies on UpdateWeather having found this row; called with an unknown id, it would dereference
  // null.
  const WeatherTableData& row = *Table<WeatherDataSet>().GetWeatherData(weatherId);
  Respawn(weatherObj_, AssetPath::BattleEffect(row.weatherEffect_1), {});
  if (weatherObj_ && !weatherObj_->Get<PrefabEffect>())
    LogSystem::Error("This item need PrefabEffect component!      {0}", row.weatherEffect_1);
  // A bare child stands in when the effect could not be spawned, so the lines below always have an
  // object to move.
  if (!weatherObj_) weatherObj_ = Scene::Root().AddChild(row.weatherEffect_1);
  ShowPromptByDesId(row.weatherDescription_1);
  raining_ = row.weatherEffect_1 == "Weather_rain";
  // Rain starts at 60 and glides down to the origin; other weather starts at -100 and rises to it.
  weatherObj_->position = {0, raining_ ? 60.f : -100.f, 0};
  Glide(weatherObj_, {}, settleSeconds, Ease::OutQuad);
  AudioManager::Instance().PlayWeather(row.bgm_1);
}

void FieldEffects::StopWeather() {
  raining_ = false;
  AudioManager::Instance().StopWeather();
  weatherObj_.Destroy();
}

void FieldEffects::SetWeatherVisable(bool show) const {
  // Applies to the present object only; weather that starts later is not affected.
  if (weatherObj_) weatherObj_->active = show;
}

void FieldEffects::ShowSkillGain(const Avatar& source) {
  constexpr Vec3 spPos{645, -15, 0};  // under the screen's energy bar
  // Ends the earlier flight before its object is replaced. Its last step destroys whatever is in
  // addSpObj_, which by then would be the new effect.
  skillGain_.End();
  Respawn(addSpObj_, AssetPath::BattleEffect("huilan"), ChestOf(source));
  Glide(addSpObj_, spPos, EnergySeconds(), Ease::InCubic).While(skillGain_.Token()).Then([this] {
    addSpObj_.Destroy();
    PostEvent(MessageDefine::OnSkillGainSP);
  });
}

void FieldEffects::ShowGodBeastGain(const Avatar& receiver) {
  godBeastGain_.End();
  Respawn(addSpObjGod_, AssetPath::BattleEffect("huilan_test"), ChestOf(receiver));
  // Only the event is timed, at twice the flight time of a skill's energy: 0.5 seconds there would
  // mean 1 second here. The glow itself is not removed.
  godBeastGain_.After(2 * EnergySeconds(), [] { PostEvent(MessageDefine::OnGodBeastGainSP); });
}

void FieldEffects::InitUIFire() {
  Respawn(ui_fire_, AssetPath::SkillEffectPrefab("UIhuo"), {730, 80, 0});
  // Stays hidden until OpenFire.
  if (ui_fire_) ui_fire_->active = false;
}

// Uses the same slot as the fire, so each replaces the other; the flash is not hidden at first.
void FieldEffects::InitUIFight() { Respawn(ui_fire_, AssetPath::SkillEffectPrefab("ui_zhan_texiao"), {640, 360, 0}); }

void FieldEffects::OpenFire() const {
  if (ui_fire_) ui_fire_->active = true;
}

}  // namespace vextor
