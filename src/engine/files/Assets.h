// Where layouts, pictures, figures, sounds, tables and scripts come from.
#pragma once

#include <functional>
#include <optional>
#include <string>

#include "engine/Single.h"

namespace vextor {

/// Assets are named by their path with its ending: "UIRes/LoginWindow/package.json".
class Assets : public Single<Assets> {
 public:
  using Source = std::function<std::optional<std::string>(std::string_view path)>;

  Assets() = default;

  /// The asset's bytes from the bundles, else from the package folder; nothing when neither has it.
  static std::optional<std::string> Read(std::string_view path);

  /// From the package folder only.
  static std::optional<std::string> ReadBuiltIn(std::string_view path);

  /// Set by whoever knows the bundles.
  Source bundles;
};

}  // namespace vextor
