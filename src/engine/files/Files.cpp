#include "engine/files/Files.h"

#include <unistd.h>

#include <cstdio>
#include <cstdlib>
#include <memory>
#include <system_error>

namespace vextor {
namespace {

using OpenFile = std::unique_ptr<std::FILE, decltype([](std::FILE* file) { std::fclose(file); })>;

Failure SystemFailure(const Path& file) {
  return Fail("{0}: {1}", file.string(), std::generic_category().message(errno));
}

Result<> WriteToDisk(const Path& file, std::string_view bytes) {
  const OpenFile out(std::fopen(file.c_str(), "wb"));
  if (!out || (!bytes.empty() && std::fwrite(bytes.data(), bytes.size(), 1, out.get()) != 1) ||
      std::fflush(out.get()) != 0 || fsync(fileno(out.get())) != 0) {
    return SystemFailure(file);
  }
  return {};
}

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
  std::error_code ignored;  // opening the file tells what is wrong with its folder
  std::filesystem::create_directories(file.parent_path(), ignored);
  const Path draft = Path(file) += ".tmp";
  Result<> written = WriteToDisk(draft, bytes);
  if (written && std::rename(draft.c_str(), file.c_str()) != 0) written = SystemFailure(file);
  if (!written) std::filesystem::remove(draft, ignored);
  return written;
}

bool StaysInside(std::string_view name) {
  constexpr std::string_view forbidden("\\:\0", 3);
  const Path path(name);
  return !name.empty() && name.find_first_of(forbidden) == name.npos && path.is_relative() &&
         std::find(path.begin(), path.end(), "..") == path.end();
}

ScratchFolder::ScratchFolder() {
  std::string name = std::filesystem::temp_directory_path() / "vextor-XXXXXX";
  if (!mkdtemp(name.data())) throw std::system_error(errno, std::generic_category(), name);
  path_ = name;
}

ScratchFolder::~ScratchFolder() {
  std::error_code ignored;
  std::filesystem::remove_all(path_, ignored);
}

}  // namespace vextor
