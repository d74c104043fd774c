// What updates have installed. Others may write into the player's folder too, so it is believed only as far as a
// version file lists it that this build trusts.
#pragma once

#include <map>
#include <mutex>

#include "framework/resources/VersionFile.h"

namespace vextor {

/// Stands in the package's settings file, beside the SystemConfig.
struct UpdateSettings {
  /// Only without an `updateKey`: for content servers that sign nothing. Updates hold scripts, so whoever can answer in
  /// such a server's place can run his own.
  bool unsignedUpdates = false;
};

/// A version file as it came, with what proves where it comes from.
struct SignedVersion {
  /// What lies in the folder.
  static Result<SignedVersion> Read(const Path& folder);
  /// The version last, so that a broken-off installation is noticed.
  [[nodiscard]] Result<> Write(const Path& folder) const;

  /// The list, if the settings' `updateKey` has signed it, or if UpdateSettings let unsigned ones pass.
  Result<VersionFile> Trusted() const;

  std::string text;
  std::string signature;  ///< empty if it came without
};

/// The files in the player's bundle folder, for any thread.
class InstalledFiles {
 public:
  /// Of what is there now; the next update makes them anew.
  InstalledFiles();

  /// Whether the file is there and is what the version lists. It is read only the first time. One that is something
  /// else is thrown away; the next start fetches it again.
  bool Has(const std::string& name);

 private:
  VersionFile listed_;
  std::mutex mutex_;
  std::map<std::string, std::filesystem::file_time_type> sound_;
};

}  // namespace vextor
