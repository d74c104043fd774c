#include "game/debug/SpineResChangeNameTool.h"

#include <set>

#include "engine/LogSystem.h"
#include "engine/Text.h"
#include "game/hero/HeroTables.h"

namespace vextor {

Result<> SpineResChangeNameTool::MergeSpineResFunc(const Path& root) {
  std::error_code error;
  const std::set<Path> folders(std::filesystem::directory_iterator(root, error), {});
  if (error) return Fail("{0}: {1}", root.string(), error.message());

  const auto& heroes = Table<HeroDataSet>().heroMainlist;
  for (const Path& folder : folders) {
    const std::string name(Trim(folder.filename().string()));
    const auto holds = [&](const char* inner) { return is_directory(folder / inner, error); };
    if (holds("BattleUISpine") && !holds("BattleUISpine0") && name.find("_awake_01") == name.npos && !name.empty() &&
        std::ranges::count(heroes, name, &HeroMainTableData::animID) > 0) {
      LogSystem::Debug("{0}: BattleUISpine name Change to BattleUISpine0", name);
    }
  }
  return {};
}

}  // namespace vextor
