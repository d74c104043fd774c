#include "game/guild/GuildTexts.h"

#include "engine/Utf8.h"
#include "game/common/ForbiddenWords.h"
#include "game/guild/GuildTables.h"

namespace vextor {

Refusal WhyNotGuildName(std::string_view name, const std::optional<std::string>& present) {
  const auto& table = Table<GuildDataSet>();
  if (HasForbiddenWord(name)) return "COMMENT_SENSITIVE_CONTENT";
  if (present == name) return "GUILD_RENAME_NOCHANGE";
  if (Utf16Length(name) < table.GetGuildConstInt("MinNameLength")) return "GUILD_NAME_MIN";
  return Utf16Length(name) > table.GetGuildConstInt("MaxNameLength") ? "GUILD_NAME_MAX" : "";
}

int MaxGuildAnnouncement() { return Table<GuildDataSet>().GetGuildConstInt("MaxGuildAnnouncement"); }

}  // namespace vextor
