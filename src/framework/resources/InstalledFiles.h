// What updates have installed. Others may write into the player's folder too, so it is believed only as far as a
// version file lists it that this build trusts.
#pragma once

#include <array>
#include <map>
#include <mutex>

#include "framework/resources/VersionFile.h"

namespace vextor {

/// Stands in the package's settings file, beside the SystemConfig.
struct UpdateSettings {
  /// Only without an `updateKey`: for content servers that sign nothing. Updates hold scripts, so whoever can answer in
  /// such a server's place, or write into the player's folder, can run his own.
  bool unsignedUpdates = false;
};

/// A version file as it came, with what proves where it comes from.
struct SignedVersion {
  /// What lies in the folder.
  static Result<SignedVersion> Read(const Path& folder);
  /// If it is broken off between its two files, the version is not trusted, and the next update fetches both again.
  [[nodiscard]] Result<> Write(const Path& folder) const;

  /// Fails in a build that takes no updates: with neither an `updateKey` nor the UpdateSettings to do without.
  [[nodiscard]] static Result<> AnyTrusted();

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

  /// Nothing if the version does not list it or it is not there. A file that is something else than the version lists
  /// is a failure and thrown away; the next start fetches it again.
  Result<OpenFile> Open(const std::string& name) const;

  /// The same for a movie, which is too long to be checked again unless it has changed.
  bool HasMovie(const std::string& name);

 private:
  /// Another one when the file has been written or replaced. Its date alone could be set back.
  using Stamp = std::array<int64_t, 4>;
  static Stamp StampOf(const Path& file);

  VersionFile listed_;
  std::mutex mutex_;
  std::map<std::string, Stamp> soundMovies_;
};

}  // namespace vextor
