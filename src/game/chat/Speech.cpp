#include "game/chat/Speech.h"

#include "engine/Utf8.h"
#include "framework/GameEngine.h"
#include "framework/tables/MaskWordDataSet.h"
#include "game/guild/GuildTables.h"

namespace vextor {

bool HasForbiddenWord(std::string_view text) {
  return GameEngine::Instance().config.languageType != LocationType::Korea &&
         MaskWordDataSet::Instance().IsMaskWord(text);
}

std::string MaskForbiddenWords(std::string_view text) {
  return HasForbiddenWord(text) ? MaskWordDataSet::Instance().FilterMaskWorld(text) : std::string(text);
}

std::string_view GuildNameFault(std::string_view name, const std::optional<std::string>& present) {
  const auto& table = Table<GuildDataSet>();
  if (HasForbiddenWord(name)) return "COMMENT_SENSITIVE_CONTENT";
  if (present == name) return "GUILD_RENAME_NOCHANGE";
  if (Utf16Length(name) < table.GetGuildConstInt("MinNameLength")) return "GUILD_NAME_MIN";
  return Utf16Length(name) > table.GetGuildConstInt("MaxNameLength") ? "GUILD_NAME_MAX" : "";
}

int MaxGuildAnnouncement() { return Table<GuildDataSet>().GetGuildConstInt("MaxGuildAnnouncement"); }

}  // namespace vextor
