#include "game/secretarea/ui/npc/NpcDialog.h"

#include "engine/scene/Figure.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/bag/ui/PriceLabels.h"
#include "game/common/CommonEnum.h"
#include "game/common/ui/UITool.h"
#include "game/hero/HeroTables.h"
#include "game/secretarea/SecretAreaTables.h"

namespace vextor {

void NpcDialog::OnInit() {
  Content("SecretAreaWindow", item_, item_);
  frame.Order(order);
}

void NpcDialog::SetData(const EventArgs& args) {
  if (args) data.reset();
  if (const auto* given = args.As<SecretAreaRoomData>()) data = *given;
  if (data) RunActive();
}

void NpcDialog::RefreshRestTime(int seconds) {
  if (data) data->room->msg_StartSecretAreaLogic.countdown = seconds;
}

void NpcDialog::ShowSpeaker(const SecretareaEventTableData* event) const {
  ui["dialogText"].Text(event ? LocalizedDataTool::GetDescriptById(event->eventtext) : "");
  ShowMoney(ui["haveRes"].Show(event != nullptr));
  ui["spine/pos"].Clear();
  if (const auto* npc = event ? Table<HeroDataSet>().GetHeroData(event->event_npc) : nullptr) ShowFigure(npc->animID);
}

Node NpcDialog::ShowFigure(const std::string& animID) const {
  const float scale = ConstantDataTool::GetFloatVal("secretarea_spine_scale");
  return ui["spine/pos"].Host(UITool::CreateSpine(animID, 0)).Scale({scale, scale});
}

void NpcDialog::ShowMoney(const Node& counter) const {
  counter.As<ResourcesComponent>().Init(CommonEnum::SecretAreaCurrency);
}

}  // namespace vextor
