// The panel that floats with a fighter: health, speed, place in the queue, buffs, texts and numbers. It also takes the
// taps on the fighter. Plays reach it as Tap("BattleField", "Fighter13/Body").
#pragma once

#include <map>

#include "engine/ui/Node.h"

namespace vextor {

class Avatar;
class Window;
enum class TipKind;
struct BuffTableData;
struct SkillEvent_Damage;

class AvatarBar {
 public:
  explicit AvatarBar(Avatar& avatar);
  ~AvatarBar();

  /// With `bRoundRefresh` the name, the team's mark and the buffs as well.
  void UpdataAvaterBarUi(bool bRoundRefresh);
  /// The strip's boss shows nothing here, even while the screen has no strip yet.
  bool GivesWayToStrip() const;
  void SetAvaterBarVisabele(bool isShow) const { avatarUI.Show(isShow); }
  void ShowFocus(bool focused) const { avatarUI.Page("focus", focused); }

  /// `order` counts from 0.
  void SetActionOrder(int order);
  /// The fighter acts out of its turn.
  void AddEXFire();

  void UpdateAllBuff();
  void AddBuffIcon(int buffId, int life, int layer, int buffGuid);
  void UpdateBuffIcon(int buffId, int life, int buffNum, int buffGuid);
  void RemoveBuffIcon(int buffId, int buffGuid);

  void OnShowAvaterDes(int descriptionId, TipKind kind);
  void AddBuffFuseIcon(const BuffTableData& base, const BuffTableData& added, const BuffTableData& result);
  void RemoveTip(Node tip);
  void ClearTip();

  void ShowDamageNum(const SkillEvent_Damage& damage);
  void ShowHealNum(int num, int specialMark);

  /// A tap: chooses the fighter as the target, or as the focus of automatic play.
  void SelectAvatar();
  /// A long press: opens the fighter's popup.
  void OnTouchBegin() const;

  const Node avatarUI;
  Node speedBar;

 private:
  struct BuffIcon {
    const BuffTableData* row;
    int guid, life, layer;
  };

  void Arrange();
  void ShowHealth();
  std::vector<BuffIcon>::iterator FindIcon(int buffId, int buffGuid);
  void DrawBuffIcons() const;
  Vec2 TextScale() const;
  void AddTip(const Node& tip, std::string_view transition);
  void ShowNumber(const Node& item);
  void ShowFire(std::string_view effect) const;

  Avatar& avatar_;
  const std::shared_ptr<Window> field_;
  std::vector<BuffIcon> buffIcons_;
  std::vector<Node> tips_, numbers_;  // the oldest first
  std::map<int, Node> passiveTips_;   // by their texts
};

}  // namespace vextor
