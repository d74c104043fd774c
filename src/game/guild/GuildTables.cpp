#include "game/guild/GuildTables.h"

#include "engine/Text.h"
#include "framework/tables/TableLoader.h"

namespace vextor {

int GuildPowerConfigDataTable::GetRoleNum(int guildLevel) const {
  const int byLevel[] = {num1, num2, num3, num4, num5};
  return guildLevel >= 1 && guildLevel <= std::ssize(byLevel) ? byLevel[guildLevel - 1] : 0;
}

int GuildDataSet::GetGuildConstInt(std::string_view name) const {
  const auto* row = GetGuildConstTable(name);
  return row ? ParseNumber<int>(row->value).value_or(0) : -1;
}

template <>
constexpr LookUps lookUpsOf<GuildDataSet> =
    Offer<&GuildDataSet::GetGuildConstTable, &GuildDataSet::GetGuildConstInt, &GuildDataSet::GetGuildConstStr,
          &GuildDataSet::GetGuildPowerConfigDataTable, &GuildDataSet::GetGuildActivityData>;
template struct TableLoader<GuildDataSet>;

template <>
constexpr LookUps lookUpsOf<GuildDutyDataSet> =
    Offer<&GuildDutyDataSet::GetGuildDutyMainData, &GuildDutyDataSet::GetPersonalDutyData,
          &GuildDutyDataSet::GetSecretDutyData, &GuildDutyDataSet::GetSecretDutyClueData>;
template struct TableLoader<GuildDutyDataSet>;

}  // namespace vextor
