// A fighter's set-up, its moves and its end.
#include "game/battle/field/Avatar.h"

#include "engine/LogSystem.h"
#include "engine/scene/Figure.h"
#include "engine/scene/Scene.h"
#include "engine/scene/SceneAssets.h"
#include "engine/scene/TimelinePlayer.h"
#include "framework/GameEngine.h"
#include "framework/resources/AssetPath.h"
#include "game/battle/BattleConst.h"
#include "game/battle/field/AvatarBar.h"
#include "game/battle/field/Bindings.h"
#include "game/hero/HeroFashionTables.h"
#include "game/hero/HeroTables.h"

namespace vextor {
namespace {

SceneObject& PartOf(SceneObject& fighter, std::string_view name) {
  SceneObject* part = fighter.Find(name);
  return part ? *part : fighter.AddChild(name);
}

}  // namespace

std::string Avatar::GetAvatarPathByPrefebName(std::string_view prefebName, int avatarSort) {
  return prefebName.empty() ? "Avatar_weather" : Format("Avatar_{0}_{1}", prefebName, avatarSort);
}

std::string Avatar::CheckFashion(const HeroMainTableData& hero, int fashionId) {
  if (const auto* fashion = Table<HeroFashionDataSet>().GetHeroFashionMainData(fashionId)) {
    std::string own = GetAvatarPathByPrefebName(hero.prefabName, fashion->prefabname);
    if (SceneAssets::Instance().templates.Load(AssetPath::Avatar(own))) return own;
  }
  return GetAvatarPathByPrefebName(hero.prefabName);
}

Avatar& Avatar::Enter(const BattleHeroInfo& hero, const FieldPlace& place) {
  const HeroMainTableData& row = *Table<HeroDataSet>().GetHeroData(hero.id);
  Avatar& avatar = Spawn(CheckFashion(row, hero.fashionid), hero.pos);
  avatar.place = place;
  if (avatar.specialPos != Vec3{}) avatar.place.position = avatar.specialPos;
  avatar.object.position = avatar.place.position;
  if (hero.isBoss && row.bodyScale > 0) avatar.size_Rate = row.bodyScale;
  avatar.SetAvatarAnimLayer(place.layer);
  avatar.SetDirection(place.OnRight());
  avatar.InitAvatar(hero.id, hero.fashionid);
  avatar.ResetAvatar();
  avatar.SetBattleHeroInfo(hero);
  avatar.bar_->speedBar.Value(hero.timeline);
  avatar.ChangeAvatarState(StateType::Born);
  return avatar;
}

Avatar& Avatar::Spawn(std::string_view assetName, BattlePos pos) {
  SceneObject& object = Scene::Root().Spawn(AssetPath::Avatar(assetName));
  object.name = assetName;
  if (!object.Get<Avatar>())
    LogSystem::Error("{0} is missing, or has no component Avatar", AssetPath::Avatar(assetName));
  Avatar& avatar = object.Get<Avatar>() ? *object.Get<Avatar>() : object.Add<Avatar>();
  avatar.pos = avatar.place.slot = pos;
  return avatar;
}

Avatar::Avatar(SceneObject& object, const AvatarSetup& setup)
    : SceneComponent(object),
      specialPos(setup.specialPos),
      bindObj(PartOf(object, "Target")),
      barObj(PartOf(object, "AvatarBar")),
      effectObj(PartOf(object, "Effect")),
      body(PartOf(object, "Body")),
      shadow(PartOf(object, "Shadow")),
      skillObj(PartOf(object, "Skill")),
      playableDirector(object.Add<TimelinePlayer>()),
      timelinesLike_(setup.timelinesLike) {}

Avatar::~Avatar() = default;

void Avatar::InitAvatar(int avatarId, int fasionId) {
  tableData = Table<HeroDataSet>().GetHeroData(avatarId);
  avatarFashionID = fasionId;
  timelines_.clear();
  MakeMarks();
  SavePosLayer();
  bar_.reset();
  bar_ = std::make_unique<AvatarBar>(*this);
  LoadAnimation();
}

void Avatar::LoadAnimation() {
  if (!tableData) return;
  const auto& fashions = Table<HeroFashionDataSet>();
  const auto* fashion = fashions.GetHeroFashionMainData(avatarFashionID);
  if (!fashion) fashion = fashions.GetHeroFashionMainData(tableData->fashionId);
  if (!fashion && pos.IsSummoned() && skeletonAnimation()) return;

  const std::string path = AssetPath::BattleSpine(tableData->animID, fashion ? fashion->fashionSort : 0);
  if (skeletonAnimation() && skeletonAnimation()->AssetPath() == path) return skeletonAnimation()->Stop();
  body.Show(std::make_shared<Figure>(path));
  if (skeletonAnimation()->IsStandIn())
    LogSystem::Error("There is no battle figure of {0} in the fashion {1}", tableData->animID, avatarFashionID);
}

Figure* Avatar::skeletonAnimation() const { return body.Shown<Figure>(); }

void Avatar::ResetAvatar() {
  if (bar_) bar_->SetAvaterBarVisabele(false);
  LoadAnimation();
  ChangeAvatarState(StateType::Stand);
}

void Avatar::Destroy() {
  playableDirector.Stop();
  life_.End();
  avataEffectCtrl.OnDestoryRemoveEffect();
  RemoveAllBullet();
  bar_.reset();
  object.Destroy();
}

void Avatar::SetBattleHeroInfo(const BattleHeroInfo& info) {
  battleHeroInfo = info;
  FollowBuffs();
  UpdateAvatarBar(true);
}

bool Avatar::IsGod() const { return battleHeroInfo.pos == BattleConst::GOD_POS; }
bool Avatar::IsDead() const { return !IsWeather() && battleHeroInfo.attr->hp < 1; }
int Avatar::BodyHeight() const { return tableData ? tableData->bodyHeight : 0; }

void Avatar::SetDirection(int direction) {
  direction_ = direction;
  object.scale = barObj.scale = {direction ? -size_Rate : size_Rate, size_Rate};
}

void Avatar::SetAvatarAnimLayer(int order) {
  body.order = avatarAnimLayer_ = order;
  shadow.ForEach([](SceneObject& part) { part.order = BattleConst::BACK_LAYER; });
  RefreshEffCom();
}

void Avatar::SavePosLayer() {
  originalPos = Position();
  originalDirection = direction_;
  SaveLayer();
}

void Avatar::MoveAssignPos(Vec3 position, int newLayer) {
  object.SetWorldPosition(position);
  ChangeLayer(newLayer);
}

void Avatar::ChangeLayer(int newLayer) {
  if (newLayer != -1) SetAvatarAnimLayer(newLayer + BattleConst::BEFORE_LAYER);
}

void Avatar::MoveBack() {
  returning_.Kill();
  object.SetWorldPosition(originalPos);
  SetDirection(originalDirection);
  SetAvatarAnimLayer(layer);
}

void Avatar::MoveTweenBack(float seconds, Ease ease) {
  returning_.Kill();
  returning_ = Animate(
      Position(), originalPos, seconds, [this](Vec3 position) { object.SetWorldPosition(position); }, ease);
  returning_.While(life_.Token());
}

void Avatar::RefreshEffCom() {
  if (const auto* effects = object.Get<EffectChangeLayer>()) effects->RefreshAvatarLayer();
}

void Avatar::BindTarget() {
  if (target) boundFrom_ = target->Position();
}

void Avatar::ReleaseTarget() {
  if (target && boundFrom_) target->object.SetWorldPosition(*boundFrom_);
  boundFrom_.reset();
}

void Avatar::Update() {
  if (boundFrom_ && target) target->object.SetWorldPosition(bindObj.WorldPosition());
  constexpr float offTheGround = 0.5f;
  for (const auto& part : shadow.Children()) part->active = Position().y < originalPos.y + offTheGround;
}

void Avatar::Trace(const std::string& line) {
  if (GameEngine::Instance().config.Warning) LogSystem::Warn("{0}", line);
}

}  // namespace vextor
