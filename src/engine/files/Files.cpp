#include "engine/files/Files.h"

#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <cstdlib>
#include <functional>
#include <system_error>

#include "engine/LogSystem.h"

namespace vextor {
namespace {

Failure SystemFailure(const Path& file) {
  return Fail("{0}: {1}", file.string(), std::generic_category().message(errno));
}

/// Null if it cannot be opened. Whoever else writes that draft, in this program or another, is waited for.
OpenFile OpenDraft(const Path& draft) {
  for (;;) {
    const int handle = open(draft.c_str(), O_WRONLY | O_CREAT | O_CLOEXEC, 0666);
    OpenFile out(handle < 0 ? nullptr : fdopen(handle, "wb"));
    if (!out || flock(handle, LOCK_EX) != 0) return out;
    struct stat opened, named;
    const bool still = fstat(handle, &opened) == 0 && stat(draft.c_str(), &named) == 0 &&
                       opened.st_dev == named.st_dev && opened.st_ino == named.st_ino;
    if (still) return out;  // or else it has become the file itself
  }
}

/// Lets `fill` write a draft beside the file, and puts the draft in its place once it is on the disk.
Result<> Replace(const Path& file, const std::function<bool(std::FILE*)>& fill) {
  std::error_code ignored;  // opening the draft tells what is wrong with its folder
  std::filesystem::create_directories(file.parent_path(), ignored);
  const Path draft = Path(file) += ".tmp";
  const OpenFile out = OpenDraft(draft);
  const auto cut = [&] { return ftruncate(fileno(out.get()), ftello(out.get())) == 0; };  // a killed program's draft
  if (out && fill(out.get()) && std::fflush(out.get()) == 0 && cut() && fsync(fileno(out.get())) == 0 &&
      std::rename(draft.c_str(), file.c_str()) == 0) {
    return {};
  }
  const Failure failure = SystemFailure(file);
  if (out) std::filesystem::remove(draft, ignored);  // or else it may be another's
  return failure;
}

constexpr std::string_view scratchPrefix = "vextor-scratch.", scratchLetters = "XXXXXX";

}  // namespace

Result<std::string> ReadFile(const Path& file) {
  const OpenFile in(std::fopen(file.c_str(), "rb"));
  if (!in) return SystemFailure(file);
  std::string bytes;
  std::error_code unknownSize;
  if (const auto size = std::filesystem::file_size(file, unknownSize); !unknownSize) bytes.reserve(size);
  char block[16 * 1024];
  while (const size_t count = std::fread(block, 1, sizeof block, in.get())) bytes.append(block, count);
  if (std::ferror(in.get())) return SystemFailure(file);
  return bytes;
}

Result<> WriteFile(const Path& file, std::string_view bytes) {
  return Replace(file,
                 [&](std::FILE* out) { return bytes.empty() || std::fwrite(bytes.data(), bytes.size(), 1, out) == 1; });
}

Result<> CopyFile(const Path& from, const Path& to) {
  const OpenFile in(std::fopen(from.c_str(), "rb"));
  if (!in) return SystemFailure(from);
  return Replace(to, [&](std::FILE* out) {
    char block[64 * 1024];
    while (const size_t count = std::fread(block, 1, sizeof block, in.get())) {
      if (std::fwrite(block, count, 1, out) != 1) return false;
    }
    return !std::ferror(in.get());
  });
}

bool IsFile(const Path& path) {
  std::error_code absent;
  return std::filesystem::is_regular_file(path, absent);
}

Result<std::vector<Path>> FilesBelow(const Path& folder) {
  std::vector<Path> files;
  std::error_code error;
  for (std::filesystem::recursive_directory_iterator at(folder, error), end; at != end; at.increment(error)) {
    if (IsFile(at->path())) files.push_back(at->path().lexically_relative(folder));
  }
  if (error) return Fail("{0}: {1}", folder.string(), error.message());
  std::ranges::sort(files, {}, [](const Path& file) { return std::pair(file.parent_path(), file.filename()); });
  return files;
}

void Remove(const Path& path) {
  std::error_code error;
  std::filesystem::remove_all(path, error);
  if (error) LogSystem::Warn("{0} is not removed: {1}", path.string(), error.message());
}

bool StaysInside(std::string_view name) {
  constexpr std::string_view forbidden("\\:\0", 3);
  const Path path(name);
  return !name.empty() && name.find_first_of(forbidden) == name.npos && path.is_relative() &&
         std::find(path.begin(), path.end(), "..") == path.end();
}

FolderLock::FolderLock(const Path& folder)
    : handle_(open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_NOFOLLOW | O_CLOEXEC)),
      held_(handle_ >= 0 && flock(handle_, LOCK_EX | LOCK_NB) == 0) {}

FolderLock::~FolderLock() {
  if (handle_ >= 0) close(handle_);
}

ScratchFolder::ScratchFolder() {
  [[maybe_unused]] static const bool cleared = (RemoveAbandoned(), true);
  std::string name = std::filesystem::temp_directory_path() / std::string(scratchPrefix).append(scratchLetters);
  if (!mkdtemp(name.data())) throw std::system_error(errno, std::generic_category(), name);
  path_ = name;
  lock_.emplace(path_);
}

void ScratchFolder::RemoveAbandoned() {
  namespace fs = std::filesystem;
  constexpr std::chrono::minutes young{1};  // it may not have been marked yet
  std::error_code error;
  for (fs::directory_iterator at(fs::temp_directory_path(error), error), end; !error && at != end;
       at.increment(error)) {
    std::error_code gone;
    const std::string name = at->path().filename();
    if (!name.starts_with(scratchPrefix) || name.size() != scratchPrefix.size() + scratchLetters.size()) continue;
    const bool old = fs::last_write_time(at->path(), gone) < fs::file_time_type::clock::now() - young;
    if (const FolderLock lock(at->path()); old && !gone && lock.Held()) Remove(at->path());
  }
}

ScratchFolder::~ScratchFolder() { Remove(path_); }

LastingFolder::LastingFolder(Path folder) : path_(std::move(folder)) {
  std::error_code ignored;  // a folder that is not there cannot be marked
  std::filesystem::create_directories(path_, ignored);
  lock_.emplace(path_);
  if (!lock_->Held()) path_ = substitute_.emplace() / "substitute";
}

}  // namespace vextor
