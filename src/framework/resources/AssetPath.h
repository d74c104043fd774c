// Where each kind of figure, effect and picture lies, by the short name that tables and scripts give it.
//
//   auto hero = std::make_shared<Figure>(AssetPath::HeroUISpine(row.model, fashion));
//   ui["Backdrop"].Icon(Pictures::Find(AssetPath::LargeImage(row.picture)));
#pragma once

#include "engine/Format.h"

namespace vextor {

struct AssetPath {
  using Name = std::string_view;

  // Pictures, without their ending.
  static std::string LargeImage(Name name) { return Format("LargeImage/{0}", name); }
  static std::string Background(Name name) { return Format("Res/Background_Res/{0}", name); }

  // Figures. `fashion` is the number of a hero's costume; 0 is the usual one.
  static std::string Spine(Name name) { return Format("Spine/{0}.json", name); }
  static std::string LocalizationSpine(Name name);
  static std::string UISpine(Name name);
  static std::string LocalizationUISpine(Name name);
  static std::string HeroUISpine(Name name, int fashion);
  static std::string BattleSpine(Name name, int fashion);

  // Fighters and effects.
  static std::string Avatar(Name name) { return Format("Avatar/{0}.json", name); }
  static std::string BattleEffect(Name name) { return Format("Effect/BattleEffect/{0}.json", name); }
  static std::string HitEffect(Name name) { return Format("Effect/HitEffect/{0}.json", name); }
  static std::string SceneEffect(Name name) { return Format("Effect/SceneEffect/{0}.json", name); }
  static std::string SkillEffectPrefab(Name name) { return Format("Effect/SkillEffect/Prefab/{0}.json", name); }
  static std::string UIEffect(Name name) { return Format("Effect/UIEffect/{0}.json", name); }

  // Timelines.
  static std::string SkillEffectTimeLine(Name skill) {
    return Format("Effect/SkillEffect/SkillTimeLine/{0}.json", skill);
  }
  static std::string WeatherTimeLine(Name name) { return Format("Effect/SkillEffect/WeatherTimeLine/{0}.json", name); }

  /// The fighter's own timeline, "Avatar/name/skill.json", if there is one; else the common one.
  static std::string SkillEffectTimeLine(Name avatar, Name skill);
};

}  // namespace vextor
