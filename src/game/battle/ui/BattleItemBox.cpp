#include "game/battle/ui/BattleItemBox.h"

#include "engine/ui/Stage.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/common/ui/UITool.h"
#include "game/secretarea/HalidomTipWindowArgs.h"
#include "game/secretarea/SecretAreaTables.h"

namespace vextor {

void BattleItemBox::Init(const SecretareaItemTableData* row) {
  constexpr float holdSeconds = 0.3f;
  itemTable = row;
  ui.Page("type", row ? "item" : "emperty");
  ui.Hold(
      holdSeconds, [this] { OnItemTouchBegin(); },
      [] { Windows().CloseEnforceWindow(EnforceWindowPage::HalidomTipWindow); });
  if (!row) return;
  ui["name"].Text(LocalizedDataTool::GetString(row->secrectitemname));
  ui["icon"].Icon(UITool::GetItemIcon(row->secrectitemicon));
}

void BattleItemBox::OnItemTouchBegin() const {
  if (!itemTable) return;
  if (tipSwallowsTap) Stage::Instance().SwallowTap();
  const HalidomTipWindowArgs tip{.des = LocalizedDataTool::GetString(itemTable->secrectitemtext),
                                 .name = LocalizedDataTool::GetString(itemTable->secrectitemname),
                                 .pos = ui.Bounds().Center(),
                                 .size = ui.Bounds().Size()};
  Windows().OpenEnforceWindow(EnforceWindowPage::HalidomTipWindow, tip);
}

}  // namespace vextor
