/*
 * Keeps what the server last told of the player's progress, relics and curses, and answers
 * questions about it with the help of the tables. InitDataFromServer replaces that state as a
 * whole, while UpdateLuckyDrawHaliDom merges bought relics into it. An equipped relic has one copy
 * of its state in its slot and another in the bag, so a change has to reach both. Relics and
 * curses point to table rows instead of copying them.
 */
#include "game/secretarea/ServerSecretData.h"

#include "framework/network/Send.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/time/TimeDataTool.h"
#include "game/battle/BattleExits.h"
#include "game/secretarea/SecretAreaMessages.h"
#include "game/secretarea/SecretAreaTables.h"
#include "game/unlock/UnlockTables.h"

namespace vextor {
namespace {

/// Takes `relic` through those of the records that are its own.
HalidomProcessRes ProcessReward(ServerHalidomData& relic, const std::vector<HalidomData>& gained) {
  HalidomData& state = relic.halidomData;
  // state refers into relic, so the starting level and times are saved before the loop overwrites
  // them. A relic at level 1 that meets records of levels 2 and 3 ends with startLevel 1, endLevel
  // 3 and isUp true.
  HalidomProcessRes result{.id = state.id, .startLevel = state.level, .startExp = state.times};
  for (const HalidomData& record : gained) {
    if (record.id != result.id) continue;
    // The comparison must come before the assignment below, or no rise would ever be seen. Once
    // set, isUp stays set for the later records.
    result.isUp |= record.level > state.level;
    state = record;
  }
  result.endLevel = state.level;
  result.endExp = state.times;
  result.data = relic;
  return result;
}

}  // namespace

std::optional<ServerHalidomData> ServerHalidomData::Of(const HalidomData& record) {
  const auto* row = Table<SecretareaDataSet>().GetHalidom(record.id);
  return row ? std::optional(ServerHalidomData{row, record}) : std::nullopt;
}

bool ServerHalidomData::WearsOut() const { return rawData && rawData->WearsOut(); }

void ServerSecretData::RequireData() const { Send(GameMessage_CGSecretAreaInfo{}); }

void ServerSecretData::InitDataFromServer(const GameMessage_GCSecretAreaInfoRET& reply) {
  UpdateEquipedHalidom(reply.halidombox);
  UpdateHalidomBag(reply.halidomlist);
  difficulty = reply.difficulty;
  mapList = reply.maplist;
  curseList.clear();
  // A curse without a row is kept as null, so the length of the list still matches the server's;
  // GetCurseList trims by count.
  for (const int id : reply.cursehalidomlist) curseList.push_back(Table<SecretareaDataSet>().GetHalidom(id));
  rewardBox = reply.rewardbox;
}

void ServerSecretData::UpdateEquipedHalidom(const std::vector<HalidomData>& slots) {
  equipedHalidomList.clear();
  // A relic without a row still takes its place, as an empty slot. Dropping it would shift the
  // later relics to wrong slot numbers.
  for (const HalidomData& slot : slots) equipedHalidomList.push_back(ServerHalidomData::Of(slot));
}

void ServerSecretData::UpdateHalidomBag(const std::vector<HalidomData>& relics) {
  halidomBag.clear();
  for (const HalidomData& relic : relics) AddHalidomToBag(relic);
  // Only relics that wear out are judged by times; for the others a value of 0 does not matter.
  // AddHalidomToBag itself applies no such test.
  std::erase_if(halidomBag, [](const auto& relic) { return relic.WearsOut() && relic.halidomData.times < 1; });
}

void ServerSecretData::AddHalidomToBag(const HalidomData& relic) {
  if (const auto known = ServerHalidomData::Of(relic)) halidomBag.push_back(*known);
}

std::vector<HalidomProcessRes> ServerSecretData::UpdateLuckyDrawHaliDom(const std::vector<HalidomData>& gained) {
  const size_t owned = halidomBag.size();
  for (const HalidomData& record : gained) {
    // A relic new to the player enters with its first record. Further records of the same id find
    // it in the bag and are left to ProcessReward, so duplicates in one draw make one entry.
    if (!halidomInBag(record.id)) AddHalidomToBag(record);
  }

  std::vector<HalidomProcessRes> results;
  for (size_t place = 0; place < halidomBag.size(); ++place) {
    ServerHalidomData& relic = halidomBag[place];
    if (std::ranges::find(gained, relic.id(), &HalidomData::id) == gained.end()) continue;
    results.push_back(ProcessReward(relic, gained));
    // New relics were appended, so position tells them apart: with 4 owned before, places 0 to 3
    // are old and 4 onwards are new.
    results.back().isNew = place >= owned;
    // The slot has its own copy, which would otherwise keep the level and times from before the
    // draw.
    RefreshEquipHalidom(relic.halidomData);
  }
  return results;
}

void ServerSecretData::RefreshEquipHalidom(const HalidomData& relic) {
  // Slot 0 means not equipped and ends the matter here. Slot 1 is element 0, and a slot found this
  // way is never empty.
  if (const int slot = GetEquipedHalidomIndex(relic.id)) equipedHalidomList[slot - 1]->halidomData = relic;
}

int ServerSecretData::GetEquipedHalidomCount() const {
  return static_cast<int>(std::ranges::count_if(equipedHalidomList, [](const auto& slot) { return slot.has_value(); }));
}

int ServerSecretData::GetEquipedHalidomIndex(int id) const {
  const auto slot = std::ranges::find_if(equipedHalidomList, [id](const auto& one) { return one && one->id() == id; });
  return slot == equipedHalidomList.end() ? 0 : static_cast<int>(slot - equipedHalidomList.begin()) + 1;
}

std::vector<HalidomData> ServerSecretData::GetEquipedList() const {
  std::vector<HalidomData> slots;
  // An empty slot is sent as id 0, so positions in the list still match the slots.
  for (const auto& slot : equipedHalidomList) slots.push_back({.id = slot ? slot->id() : 0});
  return slots;
}

const ServerHalidomData* ServerSecretData::GetHalidomInBag(int id) const {
  return FirstRow(halidomBag, [id](const ServerHalidomData& relic) { return relic.id() == id; });
}

bool ServerSecretData::HaveAllHalidom() const {
  return std::ssize(halidomBag) >= Table<SecretareaDataSet>().GetHalidomKind();
}

std::vector<std::string> ServerSecretData::GetWillDispearedHalidom() const {
  std::vector<std::string> names;
  for (const auto& slot : equipedHalidomList) {
    if (slot && slot->WearsOut() && slot->halidomData.times == 1) {
      names.push_back(LocalizedDataTool::GetString(slot->rawData->halidomname));
    }
  }
  return names;
}

bool ServerSecretData::ChallengeTimeIsUp(int limitId) const {
  const auto* rule = Table<InstanceUnlockDataSet>().GetInstanceUnlockData(limitId);
  // A limit without a rule counts as open on any day.
  return !rule || std::ranges::count(rule->weekopen, TimeDataTool::GetDayOfWeek(TimeDataTool::GetCurrentTime())) > 0;
}

const SecretareaMapResTableData* ServerSecretData::GetMapId(int level) const {
  const int* map = RowAt(mapList, level);
  return map ? GetMapIdByID(*map) : nullptr;
}

const SecretareaMapResTableData* ServerSecretData::GetMapIdByID(int id) const {
  return Table<SecretareaDataSet>().GetMapRes(id);
}

std::vector<const SecretareaHalidomAndCurseTableData*> ServerSecretData::GetCurseList(int level) const {
  // The highest class has all the curses, and each below it one fewer.
  auto curses = curseList;
  // The thresholds must run from the highest down. If they were 15, 10 and 5 with three curses,
  // level 11 counts as 12: it misses 15, loses one curse, passes 10 and keeps two. Level 2 counts
  // as 3, misses all of them and gets none.
  for (const char* threshold : {"secretarea_class_3", "secretarea_class_2", "secretarea_class_1"}) {
    if (curses.empty() || int64_t{level} + 1 >= ConstantDataTool::GetIntVal(threshold)) return curses;
    curses.pop_back();
  }
  return {};
}

void ServerSecretData::SetSecretAreaPhyReturn(bool isFree) const {
  // A free run leaves the previously noted cost untouched.
  if (isFree) return;
  // If the full price were 20, the entry 5 and the treasure 10, a run lost before the treasure
  // notes 16 and shows 15; after it, 6 is noted and 5 shown.
  const int spent = ConstantDataTool::GetIntVal("secretarea_physical_first") +
                    (rewardBox ? ConstantDataTool::GetIntVal("secretarea_physical_treasure") : 0);
  // The screen shows one less than the cost, as for any lost battle.
  SetInBattleCost(ConstantDataTool::GetIntVal("secretarea_physical") - spent + 1, 0);
}

int ServerSecretData::secretarea_battle_moneyid() { return ConstantDataTool::GetIntVal("secretarea_battle_moneyid"); }

int ServerSecretData::secretarea_battle_money_limit() {
  return ConstantDataTool::GetIntVal("secretarea_battle_money_limit");
}

}  // namespace vextor
