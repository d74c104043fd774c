// Sets the UI up for the client's edition, and counts who uses a package: the first loads it, the last unloads it.
#pragma once

#include <map>
#include <string>

#include "engine/Signal.h"
#include "engine/Single.h"

namespace vextor {

enum class LocationType;

/// The package stays loaded while this is kept.
using PackageUse = std::shared_ptr<const void>;

/// It exists before the window manager, for the update screen, and takes all nodes and packages with it when it ends.
class UIPackages : public Single<UIPackages> {
 public:
  UIPackages();
  ~UIPackages();

  /// `path` is folder and name: "UIRes/MailWindow". The edition's own, "UIRes/Subdir_KR/MailWindow", comes first.
  [[nodiscard]] PackageUse AddPackage(std::string_view path);
  bool IsExitPackage(std::string_view path) const;

  /// The layouts' name for the edition's language: "kr".
  static std::string LanguageOf(LocationType edition);
  static std::string_view NameIn(std::string_view path) { return path.substr(path.find('/') + 1); }

 private:
  std::map<std::string, std::weak_ptr<const void>, std::less<>> uses_;
  Subscription clickSound_, unloading_;
};

}  // namespace vextor
