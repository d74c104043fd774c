// What is seen on the field besides background and fighters: the weather, and energy on its way to the screen's bars.
#pragma once

#include "engine/scene/SceneRef.h"
#include "engine/time/Tween.h"

namespace vextor {

class Avatar;
struct WeatherInfo;

/// They all leave the scene with it.
class FieldEffects {
 public:
  FieldEffects() = default;
  ~FieldEffects();

  void UpdateWeather(const WeatherInfo& weather);
  void SetWeatherVisable(bool show) const;
  bool Raining() const { return raining_; }

  /// Energy from a skill flies to its bar; OnSkillGainSP tells its arrival.
  void ShowSkillGain(const Avatar& source);

  /// The guardian beast's gift glows on the fighter; OnGodBeastGainSP tells its end.
  void ShowGodBeastGain(const Avatar& receiver);
  /// Otherwise the glow stays until the next one.
  void OnComplentGodBeastGainSpEffect() const { addSpObjGod_.Destroy(); }

  // For scripts: a fire that waits to be opened, or a flash in the middle of the field.
  void InitUIFire();
  void InitUIFight();
  void OpenFire() const;

 private:
  void StartWeather(int weatherId);
  void StopWeather();

  ObjectRef weatherObj_, addSpObj_, addSpObjGod_, ui_fire_;
  int weatherId_ = 0;  // of the last record
  bool raining_ = false;
  Lifetime skillGain_, godBeastGain_;
};

}  // namespace vextor
