/*
 * Fills the slots and cells from a relic pointer, where null means empty. Each Init stores what
 * the later marking calls need, either that the slot is occupied or that it is a cell of the bag,
 * so it has to run before them. It also resets the marks, which lets a widget be filled again.
 */
#include "game/secretarea/ui/relic/HalidomSlots.h"

#include "framework/tables/LocalizedDataTool.h"
#include "game/player/ServerDataManager.h"
#include "game/secretarea/ServerSecretData.h"
#include "game/secretarea/ui/relic/HalidomWidgets.h"

namespace vextor {

void HalidomSlot::Init(const ServerHalidomData* relic, Action unload) {
  occupied_ = relic != nullptr;
  ui.Icon(RelicIcon(relic ? relic->rawData : nullptr));
  ui["unloadButton"].Show(occupied_).Click(std::move(unload));
  Replaced(false);
}

// An unmarked slot shows the plain page whether or not it is occupied; a marked one tells filling
// an empty place from replacing a relic.
void HalidomSlot::Replaced(bool replaced) const {
  enum { plainPage, fillPage, replacePage };
  ui.Page("show", !replaced ? plainPage : occupied_ ? replacePage : fillPage);
}

void HalidomSlotNew::Init(const ServerHalidomData* relic) {
  occupied_ = relic != nullptr;
  ui.Icon(RelicIcon(relic ? relic->rawData : nullptr)).Page("name", occupied_ ? 1 : 0);
  ui["desName"].Text(relic ? Relic(*relic).Name() : "");
  UpdateEquipedSlotTipsState(true);
}

void HalidomSlotNew::UpdateEquipedSlotTipsState(bool isshow) const {
  enum { hintPage, emptyPage, occupiedPage };
  const ServerSecretData& secret = Mirror<ServerSecretData>();
  // With 3 worn and 5 in the bag an empty slot may hint; with 3 and 3 it does not. The counts are
  // read at the call, so the hint has to be updated again after they change.
  const bool oneIsSpare = secret.GetEquipedHalidomCount() < std::ssize(secret.halidomBag);
  ui.Page("show", occupied_ ? occupiedPage : isshow && oneIsSpare ? hintPage : emptyPage);
}

HalidomSlotDetail& HalidomSlotDetail::Init(const ServerHalidomData* owned, HalidomSlotStateEnum initType) {
  enum { emptyPage, usesPage, levelPage, plainPage };
  const auto relic = owned ? std::optional(Relic(*owned)) : std::nullopt;
  // Kind and grade belong to one state alone. In the other states a relic gets the plain page and
  // grade 0.
  const bool withKind = relic && initType == HAlIDOMSLOT_STATE_WITHSHOW;
  inBag_ = initType == HAlIDOMSLOT_STATE_LISTITEM;

  ui.Icon(RelicIcon(relic ? relic->row : nullptr));
  ui.Page("back", !relic && initType == HAlIDOMSLOT_STATE_NONAME ? 1 : 0);
  ui.Page("halidomType", !relic ? emptyPage : !withKind ? plainPage : relic->WearsOut() ? usesPage : levelPage);
  // GradeOf limits the level to the pages there are, so level 12 shows grade 8.
  ui.Page("grade", withKind && relic->HasLevels() ? GradeOf(*relic) : 0);
  ui.Page("Lv", inBag_ ? 1 : 0);
  ui["textNum"].Text(!relic              ? ""
                     : relic->WearsOut() ? LocalizedDataTool::GetStringWithFormat("DROPBUFF_TIMES", relic->Uses())
                                         : LocalizedDataTool::GetStringWithFormat("VALUEADDITION", relic->Level()));
  ui["posEntrance"].Clear();
  UpdateSelected(false);
  return *this;
}

// A bag cell and a slot mark selection through different controllers. Both are set at each call,
// so the one that does not apply goes back to 0.
void HalidomSlotDetail::UpdateSelected(bool isSelected) const {
  ui.Page("state", isSelected && !inBag_ ? 1 : 0).Page("ListChoose", isSelected && inBag_ ? 1 : 0);
}

void HalidomSlotDetail::DoHalidomSlotEnterAnimation() const {
  constexpr float flareSeconds = 1.5f;
  ui["posTishi"].Effect("ui_flare", flareSeconds);
}

}  // namespace vextor
