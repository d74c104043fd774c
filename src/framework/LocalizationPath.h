// The folders in which each regional edition keeps its own tables, packages, pictures and sounds.
#pragma once

#include <optional>
#include <vector>

#include "framework/SystemConfig.h"

namespace vextor {

struct LocalizationPath {
  static LocationType GetLocationType();

  /// "China_TW"
  static std::string GetLocalizationType();
  static bool IsKorea() { return GetLocationType() == LocationType::Korea; }

  /// "Subdir_TW/" and the file name. An edition without a folder is reported and gets the mainland's.
  static std::string GetLocalizationSubPath(std::string_view fileName = "");
  static std::string GetLocalizationSubPathByType(LocationType type);

  /// "UIRes/Subdir_KR/LoginWindow"; nothing in an edition without a folder.
  static std::optional<std::string> GetUIResPath(std::string_view packageType, std::string_view packageName);

  static std::vector<std::string> GetOtherLocalizationDir();
  static std::vector<std::string> GetAllLocalizationDir();
};

}  // namespace vextor
