// After a won fight one of the player's heroes may take the blessing on offer, or raise the one that it has.
#pragma once

#include "engine/ui/Widget.h"
#include "framework/windows/EnforceWindow.h"
#include "game/secretarea/SecretAreaRoomData.h"
#include "game/secretarea/ui/room/SecondsLabel.h"

namespace vextor {

/// A hero with its blessing.
class CmptBlessSelect : public Widget {
 public:
  static constexpr std::string_view item = "ui://SecretAreaWindow/CmptBlessSelect";

  /// 0 for no blessing, and for no hero.
  void Init(int skillId, int64_t heroGuid) const;
  void ShowEffect() const { ui.Play("equip"); }
};

class BlessWindow : public EnforceWindowOf<SecretAreaRoomData> {
  struct Card {
    int64_t hero = 0;
    int blessing = 0;
  };

  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override;
  void InitTitle() const;
  void InitSelect();
  void InitLvEffect() const;
  std::vector<Card> Cards() const;

  void SelectEvent(int index);
  void Choose(bool raise);
  void SecretStartAreaSelectItemGet(const GameMessage_RCSecretAreaSelectItemRET& reply);
  void OnClickReady();
  void SelectListFunc() const;

  std::vector<Card> cards_;
  std::optional<int> chosen_;
  bool given_ = false;  // the server has accepted a choice
  SecondsLabel seconds_;
};

}  // namespace vextor
