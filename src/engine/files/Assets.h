// Where layouts, pictures, figures, sounds, tables and scripts come from.
#pragma once

#include <functional>
#include <memory>
#include <mutex>
#include <optional>
#include <string>

#include "engine/Single.h"

namespace vextor {

/// Assets are named by their path with its ending: "UIRes/LoginWindow/package.json". They may be read on any thread.
class Assets : public Single<Assets> {
 public:
  using Source = std::function<std::optional<std::string>(std::string_view path)>;
  using Probe = std::function<bool(std::string_view path)>;

  Assets() = default;

  /// Whether Read would find it, without reading it.
  static bool Exists(std::string_view path);

  /// The asset's bytes from the bundles, else from the package folder; nothing when neither has it.
  static std::optional<std::string> Read(std::string_view path);

  /// From the package folder only.
  static std::optional<std::string> ReadBuiltIn(std::string_view path);

  /// From whoever knows the bundles; an empty one is none. A read under way keeps the one before, which must therefore
  /// own all that it uses. Without `has`, Exists reads.
  static void UseBundles(Source read, Probe has = {});

 private:
  struct Bundled {
    Source read;
    Probe has;
  };

  std::shared_ptr<const Bundled> Bundles();

  std::mutex mutex_;
  std::shared_ptr<const Bundled> bundles_;
};

}  // namespace vextor
