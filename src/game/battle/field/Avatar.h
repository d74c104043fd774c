// A fighter on the field: Avatar::Enter brings it, Destroy takes it away. Who may outlive it keeps a SceneRef<Avatar>.
// Avatar.cpp has its coming, its moves and its going; the states, the strikes, the buffs and what is seen of it have a
// file each.
#pragma once

#include <map>

#include "engine/scene/SceneRef.h"
#include "engine/ui/Node.h"
#include "game/battle/BattlePos.h"
#include "game/battle/SkillEventMessages.h"
#include "game/battle/field/AttackInfo.h"
#include "game/battle/field/AvatarEffectCtrl.h"
#include "game/battle/field/StateType.h"

namespace vextor {

class AvatarBar;
class Bullet;
class Figure;
class TimelinePlayer;
struct BuffTableData;
struct BulletHits;
struct BulletOrder;
struct BulletTableData;
struct HeroMainTableData;
struct Timeline;

/// The fields of the component "Avatar" in a fighter's template.
struct AvatarSetup {
  Vec3 specialPos;            ///< not zero: it stands here whatever its position
  std::string timelinesLike;  ///< the prefab name whose timelines it plays where it has none of its own
};

/// The styles of the texts that float up from a fighter.
enum class TipKind { UseSkill, FusedSkill, PassiveSkill, BuffUp, BuffDown, BuffNormal };

class Avatar : public SceneComponent {
 public:
  /// "Avatar_<name>_<sort>", or "Avatar_weather" without a name.
  static std::string GetAvatarPathByPrefebName(std::string_view prefebName, int avatarSort = 0);

  /// The template of the hero in that costume: the costume's own where it has one, else the plain one.
  static std::string CheckFashion(const HeroMainTableData& hero, int fashionId);

  /// Brings a fighter onto the field, with its figure, its bar and its record. Its hero must have a row.
  static Avatar& Enter(const BattleHeroInfo& hero, const FieldPlace& place);

  /// For who has no record: a new one in the scene, which InitAvatar completes. Without its template it is a bare one,
  /// which still fights.
  static Avatar& Spawn(std::string_view assetName, BattlePos pos);

  explicit Avatar(SceneObject& object, const AvatarSetup& setup = {});
  ~Avatar() override;

  /// Also saves the present place as home, and loads the figure.
  void InitAvatar(int avatarId, int fasionId);
  void LoadAnimation();
  void ResetAvatar();

  /// The one way off the field: bar, effects and projectiles go with it.
  void Destroy();

  /// Lets scripts hold a fighter, and tells them when it has gone.
  std::weak_ptr<const SceneObject> weak_from_this() const { return object.weak_from_this(); }

  // Who it is

  /// Stores the record, and shows its health and its buffs.
  void SetBattleHeroInfo(const BattleHeroInfo& info);
  int GetGuid() const { return battleHeroInfo.heroGuid; }
  int64_t GetTrueUseHeroGuid() const { return battleHeroInfo.ownerHeroGuid; }
  bool IsGodBeast() const { return battleHeroInfo.beastInfo->id > 0; }
  bool IsGod() const;
  bool IsWeather() const { return pos.IsWeather(); }
  bool IsDead() const;
  int BodyHeight() const;
  /// Copies the record's states into curStateList.
  void CheckSelfState() { curStateList = battleHeroInfo.heroState; }

  // Place, facing and drawing order

  Vec3 Position() const { return object.WorldPosition(); }
  int direction() const { return direction_; }
  /// Not 0 mirrors. Also applies size_Rate.
  void SetDirection(int direction);
  int avatarAnimLayer() const { return avatarAnimLayer_; }
  void SetAvatarAnimLayer(int order);
  void SavePosLayer();
  void SaveLayer() { layer = avatarAnimLayer_; }

  // A `newLayer` of -1 leaves the drawing order alone.
  void MovePos(Vec3 offset, int newLayer) { MoveAssignPos(moveTargetPos + offset, newLayer); }
  void MoveAssignPos(Vec3 position, int newLayer);
  void ChangeLayer(int newLayer);
  void MoveBack();
  void MoveTweenBack(float seconds, Ease ease);
  /// At the start of a round: home, free of whatever a cut skill has left, and standing unless it is busy reacting.
  void ResetStateAndPos();

  /// The target follows the child "Target" until it is released.
  void BindTarget();
  void ReleaseTarget();

  // States

  void ChangeAvatarState(StateType state, int skillId = 0, int skillBranch = 0);
  StateType State() const { return state_; }
  /// Whether a buff imposes a pose. If none does, the fighter leaves the one that it is in.
  bool CheckState();
  /// Whether its oldest buff imposes one.
  bool CheckStateNeedKeep() const;
  /// `fullPath` with the timeline name of every imposed pose appended.
  std::string CheckStandState(std::string fullPath) const;
  /// Enters the pose that its buffs impose, or leaves the one that they no longer do.
  void RefreshPose();
  bool IsSkillTimelinePlayEnd() const { return state_ != StateType::none && state_ != StateType::Skill; }
  void StartSkill(int skillID, const std::vector<int>& targetPos, int skillBranch, bool needWait);
  /// Its timeline of that name, as its costume has it; null when there is none.
  const Timeline* FindTimeline(const std::string& name);
  /// Of the weather's fighter.
  void PlaySpecialAction(std::string_view directorName);
  void CheckWin(bool isWin);
  void CheckWinOfTeam(Side winTeam);

  // Strikes

  /// Delivers actEvent and asks the round for what follows.
  void Attack(const AttackInfo& attackInfo, Strike strike = Strike::Real);
  /// The two halves of that, for a script that delivers an act several times.
  void DivAttack(const AttackInfo& attackInfo);
  static void DivAttackFin();
  void Attacked(const AttackInfo& attackInfo, const SkillEvent_Hit& hit, Strike strike);
  /// Plays the events of the hit, which uses them up.
  void OnHit(SkillEvent_Hit& hit);

  void CreateBullet(const BulletOrder& order);
  void AddBullet(Bullet& bullet);
  /// Whether a projectile of its own still carries hits.
  bool HasOpenHits() const;
  /// Plays, without a show, the hits that its projectiles still carry and the act that no clip has delivered.
  void LandOpenHits();
  void RemoveAllBullet();

  // What befalls it

  void OnDamage(const SkillEvent_Damage& msg);
  void OnHeal(const SkillEvent_Heal& msg);
  void OnRelive(const SkillEvent_Relive& msg);
  void OnAddProcess(const SkillEvent_AddProgress& msg);
  void OnChangeCD(const SkillEvent_ChangeCD& msg);
  void SetHp(int hp);
  /// The round's final word on its health; a loss shows as damage.
  void FixHp(int hp);
  void CheckDead();
  void Dead();

  // Buffs and effects

  void OnAddBuff(const SkillEvent_AddBuff& arg);
  void OnBuffLayerChange(const SkillEvent_BuffLayerChange& arg);
  void OnRemoveBuff(const SkillEvent_RemoveBuff& arg);
  void UpdateBuff(const SkillEvent_UpdateBuff& arg);
  void AddBuffEffect(int buffId);
  /// The effect of damage that the buff deals.
  void AddBuffTickEffect(int buffId, bool isNeedReset = true);
  void AddBuffEffect(const std::string& path, const EffectPlacing& placing = {}) {
    avataEffectCtrl.AddBuffEffects(path, placing);
  }
  /// All that it has now, half a second later.
  void RemoveEffect() { avataEffectCtrl.RomoveAllAvaterEffect(); }
  void RemoveEffect(const std::string& path) { avataEffectCtrl.RemoveAvatarEffect(path); }
  /// Those that belong to none of its buffs.
  void RemoveStrayEffects();
  /// Shows or hides the lasting parts of its buffs' effects.
  void ShowOrHideAvaterEffect(bool show);

  // The bar

  /// Null until InitAvatar.
  AvatarBar* avatarBarContr() const { return bar_.get(); }
  void UpdateAvatarBar(bool bRoundRefresh);
  void OnShowDescription(int descriptionId, TipKind kind);
  void OnSpecialMarkList(const std::vector<int>& specialList);
  /// Takes that floating text away two seconds from now.
  void ResetLayer(Node showDesObj);
  void SetQueueNum(int index);
  void RefreshSpeedLine(const HeroQueueInfo& info, float time);

  // What is seen of it

  void SetCurAvatarMark(bool mark);
  void SetTargetAvatarMark(bool mark);
  bool ShowsTargetMark() const { return targetMark && targetMark->active; }
  /// It has been chosen as a target.
  void SelectEffect();
  void ShowOtherMask(bool mark);
  /// A skill effect, standing free at the origin.
  static void ShowObject(const std::string& effectName);
  void FlashColor(Color flashColor, float flashTime);
  /// Body, bar, effects and shadow, for a close-up.
  void SetVisible(bool visible);
  void ShowAvater();
  void PlayDeadAndHide();
  /// It flashes and fades away with its beaten wave.
  void ShowDeadEffect();

  void CameraFocusTarget();
  void CameraFocusSelf();

  void Update() override;
  void LateUpdate() override;

  const HeroMainTableData* tableData = nullptr;
  BattleHeroInfo battleHeroInfo;
  int avatarFashionID = 0;
  BattlePos pos;
  FieldPlace place;
  const Vec3 specialPos;
  float size_Rate = 1;

  // Home.
  Vec3 originalPos;
  int originalDirection = 0;
  int layer = 0;

  // The skill under way.
  SceneRef<Avatar> target, protextTarget;
  Vec3 moveTargetPos;
  std::optional<SkillEvent_Act> actEvent;  ///< waits for the next strike
  bool curSkillNeedWait = false;           ///< its start is put off while its name shows
  bool endStadyState = false;              ///< every change of state is ignored

  // Kept for the mode and the screen.
  std::vector<int> curStateList;
  std::optional<int> curAutoSkillIndex;  ///< the slot that the player has fixed, until the logic confirms it
  int beforeTimeLine = 0;
  int curDes = 0;  ///< the text that floats above it now

  // Its parts. A template may supply the children of these names.
  SceneObject& bindObj;    ///< "Target"
  SceneObject& barObj;     ///< "AvatarBar"
  SceneObject& effectObj;  ///< "Effect"
  SceneObject& body;       ///< "Body", which shows the figure
  SceneObject& shadow;     ///< "Shadow"
  SceneObject& skillObj;   ///< "Skill", whose children timelines switch on
  ObjectRef curAvatarMark, targetMark;
  TimelinePlayer& playableDirector;
  AvatarEffectCtrl avataEffectCtrl{*this};
  /// Null for a fighter without a body.
  Figure* skeletonAnimation() const;

 private:
  StateType ChangeStandState();
  std::string StateTimelineName(StateType state) const;
  void StartSkillShow(int skillID, const std::vector<int>& targetPos, int skillBranch);
  void Deliver(SkillEvent_Act& act, const AttackInfo& attackInfo, Strike strike);
  std::shared_ptr<BulletHits> CollectHits(int acts);
  void Fire(const BulletTableData& row, const BulletOrder& order, std::shared_ptr<BulletHits> hits);
  void ShowHitEffect(const AttackInfo& attackInfo, const SkillEvent_Hit& hit);
  void Wash(Color color) const;
  static void Trace(const std::string& line);
  void ShowFusion(int fuseId);
  bool OwnsEffect(std::string_view path) const;
  void FollowBuffs();
  void CheckBuffChange(const HeroBuffInfo& stored, int buffNum, int life);
  void UpdateBuffIcon(int buffId, int life, int layer, int buffGuid) const;
  HeroBuffInfo* FindBuff(int buffId, int buffGuid);
  void MakeMarks();
  SceneObject* SpawnActingMark();
  void RefreshEffCom();

  const std::string timelinesLike_;
  std::map<std::string, std::shared_ptr<const Timeline>> timelines_;  // the missing ones too
  StateType state_ = StateType::none;
  int direction_ = 0, avatarAnimLayer_ = 0;
  std::unique_ptr<AvatarBar> bar_;
  std::vector<SceneRef<Bullet>> bulletList_;
  std::vector<std::shared_ptr<BulletHits>> openHits_;  // they outlast a projectile that ends too soon
  ObjectRef selectEffect_;
  std::optional<Vec3> boundFrom_;  // where the target stood when it was bound
  Tween returning_;
  RoutineHandle waitingSkill_, flash_, hiding_;
  Lifetime life_;
};

}  // namespace vextor
