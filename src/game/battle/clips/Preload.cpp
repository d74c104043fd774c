#include "game/battle/clips/Preload.h"

#include "engine/device/Device.h"
#include "engine/scene/SceneAssets.h"
#include "framework/resources/AssetPath.h"
#include "framework/resources/ResourceLoader.h"
#include "framework/tables/ConstantDataTool.h"
#include "game/battle/BackGroundTables.h"
#include "game/battle/BattleMessages.h"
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

/// Asset paths.
struct Wanted {
  void AddBackGround(const BackGroundData& data) {
    for (const SceneLayer& layer : data.layer) {
      for (const SceneSprite& sprite : layer.sceneSprite) pictures.insert(AssetPath::Background(sprite.atlasName));
      for (const ScenePrefab& effect : layer.scenePrefab) templates.insert(AssetPath::SceneEffect(effect.prefabName));
    }
  }

  void AddFighter(const BattleHeroInfo& hero) {
    const HeroMainTableData* row = Table<HeroDataSet>().GetHeroData(hero.id);
    if (!row) return;
    const auto* fashion = Table<HeroFashionDataSet>().GetHeroFashionMainData(hero.fashionid);
    const int fashionSort = fashion ? fashion->fashionSort : 0;
    const std::string package = Avatar::GetAvatarPathByPrefebName(row->prefabName);
    templates.insert(
        AssetPath::Avatar(Avatar::GetAvatarPathByPrefebName(row->prefabName, fashion ? fashion->prefabname : 0)));
    figures.insert(AssetPath::BattleSpine(row->animID, fashionSort));
    for (const int skillId : hero.skills) {
      const SkillTableData* skill = Table<SkillDataSet>().GetSkillData(skillId);
      if (!skill) continue;
      const auto timeline =
          SceneAssets::Instance().timelines.Find(AssetPath::SkillEffectTimeLine(package, skill->actionName));
      if (!timeline) continue;
      for (const TimelineClip& clip : timeline->clips) AddClip(clip, *row, fashionSort);
    }
  }

  void AddClip(const TimelineClip& clip, const HeroMainTableData& hero, int fashionSort) {
    if (const auto* sound = clip.As<PlaySound>(); sound && HasMemoryFor("battle_preloading_voice_limit")) {
      for (const std::string& name : sound->musicNameList) sounds.insert("SkillVoice/" + name);
    } else if (const auto* strike = clip.As<AttackPlayable>()) {
      templates.insert(AssetPath::HitEffect(strike->attackInfo.hitEffectName));
    } else if (const auto* shot = clip.As<CreateBullet>()) {
      if (const auto* row = Table<BulletDataSet>().GetBulletData(shot->bulletID))
        templates.insert(AssetPath::SkillEffectPrefab(row->prefabName));
    } else if (const auto* effect = clip.As<CreateObjPlayable>()) {
      templates.insert(AssetPath::SkillEffectPrefab(effect->objPrefeb));
    } else if (clip.As<BattleUISpine>() && HasMemoryFor("battle_preloading_spine_limit")) {
      largeFigures.insert(AssetPath::HeroUISpine(hero.animID, fashionSort));
    }
  }

  std::set<std::string> pictures, figures, largeFigures, templates, sounds;
};

Routine LoadWanted(Wanted wanted) {
  std::vector<BackgroundJob<bool>> jobs;
  for (const std::string& path : wanted.pictures) jobs.emplace_back([path] { return Pictures::Find(path) != nullptr; });
  jobs.emplace_back([wanted] {
    for (const std::string& path : wanted.templates) SceneAssets::Instance().templates.Find(path);
    return true;
  });
  for (const std::string& path : wanted.figures)
    jobs.emplace_back([path] { return SceneAssets::Instance().figures.Find(path) != nullptr; });
  for (const std::string& name : wanted.sounds) ResourceLoader::GetAudio(name);
  for (const auto& job : jobs) co_await job.Finished();
  // Last, for most of them are there by now: a battle figure usually extends the large one.
  for (const std::string& path : wanted.largeFigures) co_await SceneAssets::Instance().figures.Preload(path);
}

}  // namespace

Routine PreloadBattle(const GameBattle_Init& start, int backGroundId) {
  Wanted wanted{.templates = {AssetPath::SkillEffectPrefab("ui_zhan_texiao")}};
  if (const auto* background = Table<GameBackGroundData>().GetBackGroundData(backGroundId))
    wanted.AddBackGround(*background);
  for (const BattleHeroInfo& hero : start.heros) wanted.AddFighter(hero);
  for (const BattleEnemyGroup& wave : start.enemyGroups) {
    for (const BattleHeroInfo& hero : wave.heros) wanted.AddFighter(hero);
  }
  return LoadWanted(std::move(wanted));
}

}  // namespace vextor
