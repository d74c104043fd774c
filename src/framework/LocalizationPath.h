// The folders in which each regional edition keeps its own tables, packages, pictures and sounds.
#pragma once

#include <optional>
#include <vector>

#include "framework/SystemConfig.h"

namespace vextor {

/// What "GameData/Subdir_KR/Edition.json" says, if there is such a file.
struct Edition {
  static Result<Edition> Load();

  std::string buildsOn;  ///< the folder of the files that this edition has not itself: "Subdir_CN"
  bool partial = false;  ///< a table without a file is meant to be empty, and nothing is logged
};

struct LocalizationPath {
  static LocationType GetLocationType();

  /// "China_TW"
  static std::string GetLocalizationType();
  static bool IsKorea() { return GetLocationType() == LocationType::Korea; }

  /// "Subdir_TW/" and the file name. An edition without a folder is reported and gets the mainland's.
  static std::string GetLocalizationSubPath(std::string_view fileName = "");
  static std::string GetLocalizationSubPathByType(LocationType type);

  /// The folder that the edition builds on; empty if there is none.
  static std::string BaseFolder();

  /// What `find` makes of the edition's own "Subdir_KR/name"; if that is nothing, of that in the folder it builds on.
  static auto Find(std::string_view fileName, const auto& find) {
    const std::string own = GetLocalizationSubPath(fileName);
    if (auto found = find(own)) return found;
    const std::string base = BaseFolder();
    if (base.empty()) return decltype(find(own)){};
    const std::string shared = Format("{0}/{1}", base, fileName);
    return find(shared);
  }

  /// "UIRes/Subdir_KR/LoginWindow"; nothing in an edition without a folder.
  static std::optional<std::string> GetUIResPath(std::string_view packageType, std::string_view packageName);

  static std::vector<std::string> GetAllLocalizationDir();
};

}  // namespace vextor
