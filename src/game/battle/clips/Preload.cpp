#include "game/battle/clips/Preload.h"

#include "engine/device/Device.h"
#include "engine/scene/SceneAssets.h"
#include "framework/resources/AssetPath.h"
#include "framework/resources/ResourceLoader.h"
#include "framework/tables/ConstantDataTool.h"
#include "game/battle/EffectTables.h"
#include "game/battle/SkillTables.h"
#include "game/battle/clips/MediaClips.h"
#include "game/battle/clips/StrikeClips.h"
#include "game/hero/HeroFashionTables.h"
#include "game/hero/HeroTables.h"

namespace vextor {
namespace {

bool HasMemoryFor(std::string_view limit) {
  return ConstantDataTool::GetIntVal(limit) < Device::Facts().systemMemoryMb;
}

void PreloadClip(const TimelineClip& clip, const HeroMainTableData& hero, int fashionSort) {
  SceneAssets& assets = SceneAssets::Instance();
  if (const auto* sound = clip.As<PlaySound>(); sound && HasMemoryFor("battle_preloading_voice_limit")) {
    for (const std::string& name : sound->musicNameList) ResourceLoader::GetAudio("SkillVoice/" + name);
  } else if (const auto* strike = clip.As<AttackPlayable>()) {
    assets.templates.Find(AssetPath::HitEffect(strike->attackInfo.hitEffectName));
  } else if (const auto* shot = clip.As<CreateBullet>()) {
    if (const auto* row = Table<BulletDataSet>().GetBulletData(shot->bulletID))
      assets.templates.Find(AssetPath::SkillEffectPrefab(row->prefabName));
  } else if (const auto* effect = clip.As<CreateObjPlayable>()) {
    assets.templates.Find(AssetPath::SkillEffectPrefab(effect->objPrefeb));
  } else if (clip.As<BattleUISpine>() && HasMemoryFor("battle_preloading_spine_limit")) {
    assets.figures.Find(AssetPath::HeroUISpine(hero.animID, fashionSort));
  }
}

}  // namespace

void PreloadFighter(const BattleHeroInfo& hero) {
  const HeroMainTableData* row = Table<HeroDataSet>().GetHeroData(hero.id);
  if (!row) return;
  const auto* fashion = Table<HeroFashionDataSet>().GetHeroFashionMainData(hero.fashionid);
  const int fashionSort = fashion ? fashion->fashionSort : 0;
  const std::string package = Avatar::GetAvatarPathByPrefebName(row->prefabName);
  SceneAssets& assets = SceneAssets::Instance();
  assets.templates.Find(AssetPath::Avatar(package));
  assets.figures.Find(AssetPath::BattleSpine(row->animID, fashionSort));
  for (const int skillId : hero.skills) {
    const SkillTableData* skill = Table<SkillDataSet>().GetSkillData(skillId);
    const auto timeline =
        skill ? assets.timelines.Find(AssetPath::SkillEffectTimeLine(package, skill->actionName)) : nullptr;
    if (!timeline) continue;
    for (const TimelineClip& clip : timeline->clips) PreloadClip(clip, *row, fashionSort);
  }
}

}  // namespace vextor
