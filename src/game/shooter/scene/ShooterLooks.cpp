#include "game/shooter/scene/ShooterLooks.h"

#include "engine/scene/Figure.h"
#include "engine/scene/Scene.h"
#include "engine/scene/SceneAssets.h"
#include "engine/scene/TimelinePlayer.h"
#include "framework/resources/AssetPath.h"
#include "game/battle/field/Avatar.h"
#include "game/battle/field/AvatarBar.h"
#include "game/hero/HeroTables.h"

namespace vextor {
namespace {

constexpr int missileOrder = 1000;  // above the fighters of every lane

const HeroMainTableData* HeroOfPrefab(const std::string& name) {
  return FirstRow(Table<HeroDataSet>().heroMainlist,
                  [&](const HeroMainTableData& row) { return row.prefabName == name; });
}

}  // namespace

std::string FighterInScene::FigurePath(const std::string& avatarName) {
  const HeroMainTableData* hero = HeroOfPrefab(avatarName);
  return hero ? AssetPath::BattleSpine(hero->animID, 0) : "";
}

FighterInScene::FighterInScene(std::string avatarName)
    : avatarName_(std::move(avatarName)),
      avatar_(Avatar::Spawn(Avatar::GetAvatarPathByPrefebName(avatarName_), BattleConst::LEFT_LEADER_POS)) {
  avatar_.InitAvatar(ValueOf(HeroOfPrefab(avatarName_), &HeroMainTableData::id), 0);
  const Node bar = avatar_.avatarBarContr()->avatarUI.Rename(avatarName_).Touchable(false);
  for (const char* part : {"herobar", "godbar", "buffList", "HpDeductionBar"}) bar[part].Hide();
  hpBar_ = bar["HpBar"].Show();
}

FighterInScene::~FighterInScene() { avatar_.Destroy(); }

void FighterInScene::Place(Vec3 feet) {
  const bool changesLane = feet.y != avatar_.object.position.y;
  avatar_.object.position = feet;
  if (!changesLane) return;
  avatar_.SetAvatarAnimLayer(missileOrder - static_cast<int>(feet.y));  // the lower lane is the nearer
  avatar_.SavePosLayer();                                               // its shadow shows only on its home ground
}

void FighterInScene::FaceLeft(float size) {
  avatar_.size_Rate = size;
  avatar_.SetDirection(-1);
}

void FighterInScene::Enter(MiniAvatarState state) {
  using enum MiniAvatarState;
  constexpr bool loop = true, once = false;
  switch (state) {
    case Stand:
    case AfterUseSkill: PlayTimeLine("stand", loop); break;
    case Run: PlayTimeLine("run", loop); break;
    case Shot: PlayTimeLine("shot", loop); break;
    case BeAtk: PlayTimeLine("atked", once); break;
    case Dead: PlayTimeLine("dead", once); break;
    case PreUseSkill: PlayTimeLine("miniatk", loop); break;
    case UseSkill: break;  // the wind-up goes on
    case FallDown: PlayTimeLine("minifall", once); break;
    case WinPos: PlayTimeLine("win_end", once); break;
  }
  if (state == Dead) hpBar_.Hide();
  if (state != Shot && state != FallDown) return;
  if (SceneObject* glow = avatar_.object.Find(Format("Skill/Skill01/{0}_skill01", avatarName_)))
    glow->SetActive(state == Shot);
}

void FighterInScene::PlayTimeLine(std::string_view clip, bool loop) {
  const std::string name = Format("Skill_{0}_{1}", avatarName_, clip);
  avatar_.playableDirector.Stop();
  if (!avatar_.tableData)  // the battle's fighter finds its timelines by its hero
    playing_ = SceneAssets::Instance().timelines.Find(AssetPath::SkillEffectTimeLine(avatar_.object.name, name));
  if (const Timeline* timeline = playing_ ? playing_.get() : avatar_.FindTimeline(name))
    avatar_.playableDirector.Play(*timeline, loop ? Playback::Loop : Playback::Once);
}

void FighterInScene::Flash() { avatar_.FlashColor(Color{}, 0.1f); }

void FighterInScene::Pulse(Color origin, Color target) {
  constexpr float halfBeat = 0.5f, strength = 0.45f;  // the figure stays recognisable
  const auto tint = [this](Color color) {
    if (Figure* figure = avatar_.skeletonAnimation()) figure->SetTint(Lerp(Color{}, color, strength));
  };
  tint(origin);
  Animate(origin, target, halfBeat, tint).Loops(Tween::endless, Repeat::BackAndForth).While(life_.Token());
}

void FighterInScene::ShowEffect(const std::string& name, bool on) {
  if (on) return avatar_.AddBuffEffect(name);
  avatar_.RemoveEffect(name);
}

std::optional<Vec3> FighterInScene::ShotPoint() const {
  const SceneObject* point = avatar_.object.Find("ShotPoint");
  return point ? std::optional(point->WorldPosition() - avatar_.Position()) : std::nullopt;
}

MissileInScene::MissileInScene(const std::string& asset, Vec2 scale)
    : object_(Scene::Root().Spawn(AssetPath::SkillEffectPrefab(asset))) {
  object_->scale = object_->scale * scale;
  object_->ForEach([](SceneObject& part) { part.order = missileOrder; });
  MissileInScene::Enter(MiniBulletState::Init);
}

void MissileInScene::Place(Vec3 position) {
  if (object_) object_->position = position;
}

void MissileInScene::Enter(MiniBulletState state) {
  const auto show = [this](std::string_view name, bool on) {
    if (SceneObject* part = object_ ? object_->Find(name) : nullptr) part->SetActive(on);
  };
  show("charge", false);
  show("fly", state == MiniBulletState::Fly);
  show("boom", state == MiniBulletState::Boom);
}

}  // namespace vextor
