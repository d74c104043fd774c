// The three folders of the application, and whole files in them. Bytes travel in std::string.
#pragma once

#include <cstdio>
#include <filesystem>
#include <memory>
#include <optional>
#include <vector>

#include "engine/Result.h"
#include "engine/Single.h"

namespace vextor {

using Path = std::filesystem::path;

struct Folders {
  Path package;     ///< what the application was installed with; read only
  Path persistent;  ///< the player's: settings, saves, updated bundles
  Path temporary;   ///< may be emptied between two starts
};

class Files : public Single<Files> {
 public:
  explicit Files(Folders folders) : folders_(std::move(folders)) {}

  static const Path& Package() { return Instance().folders_.package; }
  static const Path& Persistent() { return Instance().folders_.persistent; }
  static const Path& Temporary() { return Instance().folders_.temporary; }

 private:
  Folders folders_;
};

struct CloseFile {
  void operator()(std::FILE* file) const { std::fclose(file); }
};
using OpenFile = std::unique_ptr<std::FILE, CloseFile>;

[[nodiscard]] Result<std::string> ReadFile(const Path& file);

/// All or nothing: after a crash or a full disk the old file is still whole. Missing folders are made.
[[nodiscard]] Result<> WriteFile(const Path& file, std::string_view bytes);

/// All or nothing, like WriteFile, without holding the file in memory.
[[nodiscard]] Result<> CopyFile(const Path& from, const Path& to);

bool IsFile(const Path& path);

/// All files in the folder and its sub-folders, relative to it: by name, a folder's own files before its sub-folders.
[[nodiscard]] Result<std::vector<Path>> FilesBelow(const Path& folder);

/// Removes a file, or a folder with all in it. What cannot be removed is logged.
void Remove(const Path& path);

/// Whether a name from outside stays below the folder it is appended to.
bool StaysInside(std::string_view name);

/// Marks a folder as in use, for other programs and for other owners in this one. However its owner ends, the mark
/// goes.
class FolderLock {
 public:
  explicit FolderLock(const Path& folder);
  FolderLock(const FolderLock&) = delete;
  FolderLock& operator=(const FolderLock&) = delete;
  ~FolderLock();

  /// False if somebody else uses it, or it cannot be marked.
  bool Held() const { return held_; }

 private:
  int handle_;
  bool held_;
};

/// A new folder among the system's temporary files that is removed with all its contents at the end. What a program
/// that was killed has left there goes with the next one's first.
class ScratchFolder {
 public:
  ScratchFolder();
  ScratchFolder(const ScratchFolder&) = delete;
  ScratchFolder& operator=(const ScratchFolder&) = delete;
  ~ScratchFolder();

  Path operator/(const Path& name) const { return path_ / name; }

  /// Clears away what killed programs have left.
  static void RemoveAbandoned();

 private:
  Path path_;
  std::optional<FolderLock> lock_;
};

/// A folder that stays for the next start. While another program uses it, this one has a scratch folder in its place.
class LastingFolder {
 public:
  explicit LastingFolder(Path folder);

  operator const Path&() const { return path_; }

 private:
  Path path_;
  std::optional<FolderLock> lock_;
  std::optional<ScratchFolder> substitute_;
};

}  // namespace vextor
