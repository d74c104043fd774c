#include "game/leader/LeaderTables.h"

#include "framework/tables/TableLoader.h"

namespace vextor {

std::vector<int> LeaderMainDataSet::GetLeaderAllSkillListById(int leaderId) const {
  std::vector<int> skills;
  for (const auto* unlock : GetLeaderSkillUnlockListById(leaderId)) {
    if (unlock->skillid > 0) skills.push_back(unlock->skillid);
  }
  return skills;
}

template <>
constexpr LookUps lookUpsOf<LeaderMainDataSet> = [](LuaExports& exports) {
  Offer<&LeaderMainDataSet::GetLeaderMainData, &LeaderMainDataSet::GetLeaderExpData,
        &LeaderMainDataSet::GetLeaderFabaoPropertyData, &LeaderMainDataSet::GetLeaderPropertyAdjustTableData,
        &LeaderMainDataSet::GetLeaderMaxLevel, &LeaderMainDataSet::GetFaBaoSacrificeByStartAndQuality,
        &LeaderMainDataSet::GetLeaderFabaoTableByIdAndLv, &LeaderMainDataSet::GetLeaderFabaoTableById,
        &LeaderMainDataSet::GetLeaderFaBaoListDataById, &LeaderMainDataSet::GetLeaderSkillUnlockBySkillId,
        &LeaderMainDataSet::GetLeaderSkillUnlockListById, &LeaderMainDataSet::GetLeaderAllSkillListById>(exports);
  // No row is kept by star, so there is none to find.
  exports.Export(typeName<LeaderMainDataSet>).Function("GetLeaderFabaoPropertyDataByStarAndlv", [](LuaArgs) {
    return LuaValue();
  });
};
template struct TableLoader<LeaderMainDataSet>;

}  // namespace vextor
