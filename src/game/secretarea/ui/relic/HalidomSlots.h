// The slots and cells of the two cabinets. Each shows a relic of the player's, or with null that it is empty.
#pragma once

#include "engine/ui/Widget.h"
#include "game/secretarea/ServerSecretData.h"

namespace vextor {

/// Of the older cabinet, which has an item for each of its six: "halidomInfoBtn1" ...
class HalidomSlot : public Widget {
 public:
  static constexpr std::string_view item = "ui://SecretAreaWindow/halidomInfoBtn1";

  void Init(const ServerHalidomData* relic, Action unload);
  /// Marks it as the place for the relic that is chosen in the bag.
  void Replaced(bool replaced) const;

 private:
  bool occupied_ = false;
};

/// On the shelves of the new cabinet.
class HalidomSlotNew : public Widget {
 public:
  static constexpr std::string_view item = "ui://SecretAreaWindow/BtnHalidomInfo1";

  void Init(const ServerHalidomData* relic);
  /// Whether an empty one may hint that there is a relic to put into it.
  void UpdateEquipedSlotTipsState(bool isshow) const;

 private:
  bool occupied_ = false;
};

enum HalidomSlotStateEnum {
  HAlIDOMSLOT_STATE_WITHNAME,
  HAlIDOMSLOT_STATE_NONAME,    ///< an empty one shows a ground of its own
  HAlIDOMSLOT_STATE_WITHSHOW,  ///< with the relic's kind and grade
  HAlIDOMSLOT_STATE_LISTITEM,  ///< a cell of the bag, with uses or level
};

/// In the new cabinet's detail view.
class HalidomSlotDetail : public Widget {
 public:
  static constexpr std::string_view item = "ui://SecretAreaWindow/BtnHalidomInfo2";

  /// Not selected.
  HalidomSlotDetail& Init(const ServerHalidomData* relic, HalidomSlotStateEnum initType);
  void UpdateSelected(bool isSelected) const;
  void DoHalidomSlotEnterAnimation() const;

 private:
  bool inBag_ = false;
};

}  // namespace vextor
