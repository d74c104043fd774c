#include "game/guild/GuildTables.h"

#include "engine/Text.h"
#include "framework/tables/LoadedTable.h"

namespace vextor {

int GuildPowerConfigDataTable::GetRoleNum(int guildLevel) const {
  const int byLevel[] = {num1, num2, num3, num4, num5};
  return guildLevel >= 1 && guildLevel <= std::ssize(byLevel) ? byLevel[guildLevel - 1] : 0;
}

int GuildDataSet::GetGuildConstInt(std::string_view name) const {
  const auto* row = GetGuildConstTable(name);
  return row ? ParseNumber<int>(row->value).value_or(0) : -1;
}

template struct TableLoader<GuildDataSet>;
template struct TableLoader<GuildDutyDataSet>;

}  // namespace vextor
