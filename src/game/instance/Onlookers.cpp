#include "game/instance/Onlookers.h"

#include "framework/tables/ConstantDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/bag/ServerBagData.h"
#include "game/instance/InstanceRequests.h"
#include "game/instance/InstanceTables.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/player/UserClientData.h"
#include "game/team/StartingTeam.h"

namespace vextor {
namespace {

ExpStatus StatusWhileClosed(const WatchPositionTableData& row) {
  if (row.locktype == AIEL_ITEM) return ExpStatus::ResourcesClosed;
  if (row.locktype != AIEL_LEVEL) return ExpStatus::None;
  return Mirror<ServerPlayerData>().level() < row.level ? ExpStatus::LevelClosed : ExpStatus::AbleOpen;
}

void OfferWatchSlot(const ExpHeroPosInfo& slot) {
  const auto item = ItemSetMsgCtrl::GetItemTableData(slot.itemid);
  if (!item) return;
  const auto buy = [slot] {
    if (Mirror<ServerBagData>().GetItemCount(slot.itemid) >= slot.itemnum)
      return SendOpenActivityInstanceExp(slot.index);
    Windows().ShowComfirmWarningByIndex("NO_ENOUGH_YUANBAO_CONFIRM");
  };
  Windows().ShowPropsWarningWithIcon({.text = LocalizedDataTool::GetStringWithFormat(
                                          "ACTIVITY_INSTANCE_WATCH_BUY", LocalizedDataTool::GetString(item->name)),
                                      .confirmCall = buy,
                                      .id = slot.itemid,
                                      .icon = std::string(item->icon),
                                      .num = std::to_string(slot.itemnum)});
}

}  // namespace

std::vector<ExpHeroPosInfo> WatchSlotsOf(const std::vector<ActivityInstanceBuyTime>& buyinfo) {
  std::map<int, int> statusOf;
  for (const ActivityInstanceBuyTime& place : buyinfo) statusOf[place.id] = place.status;

  std::vector<ExpHeroPosInfo> slots;
  const int count = std::min<int>(ConstantDataTool::GetIntVal("watch_position_num"), std::ssize(buyinfo));
  for (int index = 1; index <= count; ++index) {
    const auto* row = Table<ActivityInstanceDataSet>().WatchPositionList.Find(index);
    if (!row || !statusOf.contains(index)) continue;
    const bool open = statusOf[index] == AIES_OPEN;
    if (!open && statusOf[index] != AIES_NORMAL) continue;
    slots.insert(open && row->locktype == AIEL_ITEM ? slots.begin() : slots.end(),
                 {index, open ? ExpStatus::EmptyOpen : StatusWhileClosed(*row), row->level, row->itemid, row->itemnum});
  }
  return slots;
}

void OpenWatchSlot(const ExpHeroPosInfo& slot) {
  if (slot.status == ExpStatus::AbleOpen) SendOpenActivityInstanceExp(slot.index);
  if (slot.status == ExpStatus::LevelClosed) Windows().ShowPopWarningByIndex("LEVEL_LIMIT", slot.needlevel);
  if (slot.status == ExpStatus::ResourcesClosed) OfferWatchSlot(slot);
}

void Onlookers::InitAudience() {
  guids = GetLocalTeam(ObTeamSaveKey());
  SendMsgAskWatchPosition();
}

void Onlookers::Save() const { Mirror<UserClientData>().UpdateLocalTeam(ObTeamSaveKey(), guids); }

bool Onlookers::HasVacancy() const {
  for (size_t place = 0; place < places.size(); ++place) {
    if (places[place].status == ExpStatus::EmptyOpen && (place >= guids.size() || guids[place] == 0)) return true;
  }
  return false;
}

bool Onlookers::AnyFightsIn(const TeamDraft& team) const {
  return std::ranges::any_of(team.heroes, [this](int64_t guid) { return Watches(guid); });
}

void Onlookers::RemoveFightersOf(const TeamDraft& team) {
  std::erase_if(guids, [&](int64_t guid) {
    return guid != 0 && (team.HeroInTeam(guid) || !Mirror<ServerHeroData>().GetNormalHero(guid));
  });
}

std::vector<int64_t> Onlookers::SeatedInTurn() const {
  std::vector<int64_t> seated;
  auto next = guids.begin();
  for (const ExpHeroPosInfo& place : places)
    seated.push_back(place.status == ExpStatus::EmptyOpen && next != guids.end() ? *next++ : 0);
  return seated;
}

void Onlookers::Enter(const TeamDraft& team) const {
  Save();
  Mirror<UserClientData>().UpdateLocalTeam(std::to_string(fight.instanceId), team.heroes);
  SendMsgEnterActivityInstance(fight.instanceId, fight.sceneId, fight.sceneType, guids);
}

}  // namespace vextor
