#include "game/battle/ui/ItemSlots.h"

#include "framework/tables/ConstantDataTool.h"
#include "game/battle/mode/ModBattle.h"
#include "game/battle/ui/BattleItemBox.h"
#include "game/battle/ui/SkillButtons.h"
#include "game/secretarea/SecretAreaTables.h"

namespace vextor {

ItemSlots::ItemSlots(Node screen, ModBattle& battle, SkillButtons& skills)
    : ScreenPart(std::move(screen), battle), skills_(skills) {
  skills.chosen = [this] { ResetSelect(); };
}

void ItemSlots::OnRefreshItems(const std::vector<int>& itemIds) {
  const int carried = static_cast<int>(itemIds.size());
  const int slots = std::max(carried, ConstantDataTool::GetIntVal("secretarea_item_bagspace"));
  // The slots stay while their number does, for a finger may be on one.
  if (list_.Count() > slots) list_.Clear();
  for (int slot = 1; slot <= slots; ++slot) {
    auto& box = slot <= list_.Count() ? list_[slot - 1].As<BattleItemBox>() : list_.Add<BattleItemBox>();
    box.Init(slot <= carried ? Table<SecretareaDataSet>().GetSecretItem(itemIds[slot - 1]) : nullptr);
    box.ui.Click([this, slot] { OnCklickUseItem(slot); });
  }
  Mark(mode.autoItem);
}

void ItemSlots::ResetSelect() const { Mark(mode.autoItem); }

void ItemSlots::OnDeletItems(int slot) {
  if (slot < 1 || slot > list_.Count()) return;
  list_[slot - 1].As<BattleItemBox>().Init(nullptr);
  ForgetAutoItem();
}

/// Or the logic would still use it when automatic play comes on again.
void ItemSlots::ForgetAutoItem() {
  if (mode.autoItem != 0) mode.OnPreSelectItem(0);
  ResetSelect();
}

void ItemSlots::OnCklickUseItem(int slot) {
  const auto* item = list_[slot - 1].As<BattleItemBox>().itemTable;
  if (!item) return Mark(mode.isAuto ? mode.autoItem : mode.curSelectItem);
  mode.curSelectItem = slot;
  mode.curSelectSkill = item->secrectitemskill;
  mode.secretareaItemTableData = item;
  skills_.OnSelectSkillShow(SkillButtons::itemSlot);
  if (mode.isAuto) {
    mode.OnPreSelectItem(slot == mode.autoItem ? 0 : slot);
  } else if (Actor()) {
    mode.SetTargetAvatarMark(Actor()->pos);
  }
  Mark(mode.isAuto ? mode.autoItem : slot);
}

void ItemSlots::Mark(int slot) const {
  for (int i = 0; i < list_.Count(); ++i) {
    const Node frame = list_[i].Select(i + 1 == slot).As<BattleItemBox>().GetEffectPos().Clear();
    if (i + 1 == slot && slot == mode.autoItem) frame.Effect("ui_mijing_kuang");
  }
}

}  // namespace vextor
