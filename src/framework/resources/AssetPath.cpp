/*
 * Builds the paths that need more than one format string: figures that depend on a costume or
 * language, and timelines that depend on which files exist. The inner names stay bare until Spine
 * adds folder and ending at the very end.
 */
#include "framework/resources/AssetPath.h"

#include "framework/LocalizationPath.h"
#include "framework/resources/ResourceLoader.h"

namespace vextor {
namespace {

std::string ScreenFigure(std::string_view name, int fashion = 0) {
  return Format("{0}/BattleUISpine{1}/skeleton_SkeletonData", name, fashion == 0 ? "" : std::to_string(fashion));
}

}  // namespace

std::string AssetPath::LocalizationSpine(Name name) {
  // Tests the full path but answers with the bare figure, because Spine is applied to the result
  // below.
  const auto existing = [](const std::string& figure) {
    return Assets::Read(Spine(figure)) ? std::optional(figure) : std::nullopt;
  };
  return Spine(LocalizationPath::Find(name, existing).value_or(LocalizationPath::GetLocalizationSubPath(name)));
}

std::string AssetPath::UISpine(Name name) { return Spine(ScreenFigure(name)); }

std::string AssetPath::LocalizationUISpine(Name name) { return LocalizationSpine(ScreenFigure(name)); }

std::string AssetPath::HeroUISpine(Name name, int fashion) {
  return Spine(ResourceLoader::ReplaceSpineName(ScreenFigure(name, fashion)));
}

std::string AssetPath::BattleSpine(Name name, int fashion) {
  // Unlike on screen, costume 0 is written out here: "Anim0".
  return Spine(Format("{0}/Anim{1}/skeleton_SkeletonData", name, fashion));
}

std::string AssetPath::SkillEffectTimeLine(Name avatar, Name skill) {
  const std::string own = Avatar(Format("{0}/{1}", avatar, skill));
  return Assets::Read(own) ? own : SkillEffectTimeLine(skill);
}

}  // namespace vextor
