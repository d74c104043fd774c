#include "engine/files/Zip.h"

#include <zip.h>

#include <algorithm>

#include "engine/Owned.h"

namespace vextor {
namespace {

namespace fs = std::filesystem;

Result<zip_t*> OpenArchive(const Path& file, int flags) {
  int code = 0;
  if (zip_t* archive = zip_open(file.c_str(), flags, &code)) return archive;
  zip_error_t error;
  zip_error_init_with_code(&error, code);
  const Failure failure = Fail("{0}: {1}", file.string(), zip_error_strerror(&error));
  zip_error_fini(&error);
  return failure;
}

bool Add(zip_t* archive, const ZipEntry& entry, Compression compression, const std::string& password) {
  constexpr zip_uint16_t midnight = 0, newYear2016 = (2016 - 1980) << 9 | 1 << 5 | 1;
  constexpr zip_uint32_t readableFile = 0100644u << 16;

  const auto* bytes = std::get_if<std::string>(&entry.content);
  zip_source_t* source = bytes ? zip_source_buffer(archive, bytes->data(), bytes->size(), 0)
                               : zip_source_file(archive, std::get<Path>(entry.content).c_str(), 0, 0);
  const zip_int64_t index = source ? zip_file_add(archive, entry.name.c_str(), source, ZIP_FL_ENC_UTF_8) : -1;
  if (index < 0) {
    zip_source_free(source);
    return false;
  }
  const zip_int32_t method = compression == Compression::None ? ZIP_CM_STORE : ZIP_CM_DEFLATE;
  return zip_set_file_compression(archive, index, method, 0) == 0 &&
         zip_file_set_dostime(archive, index, midnight, newYear2016, 0) == 0 &&
         zip_file_set_external_attributes(archive, index, 0, ZIP_OPSYS_UNIX, readableFile) == 0 &&
         (password.empty() || zip_file_set_encryption(archive, index, ZIP_EM_AES_256, password.c_str()) == 0);
}

}  // namespace

ZipReader::ZipReader(zip* archive) : archive_(archive, zip_discard) {}

Result<ZipReader> ZipReader::Open(const Path& archive, const std::string& password) {
  const auto opened = OpenArchive(archive, ZIP_RDONLY);
  if (!opened) return opened.error();
  if (!password.empty()) zip_set_default_password(*opened, password.c_str());
  return ZipReader(*opened);
}

Result<ZipReader> ZipReader::Open(OpenFile archive) {
  zip_error_t error;
  zip_error_init(&error);
  zip_source_t* source = zip_source_filep_create(archive.get(), 0, 0, &error);
  if (source) (void)archive.release();  // the source closes it
  if (zip_t* opened = source ? zip_open_from_source(source, ZIP_RDONLY, &error) : nullptr) return ZipReader(opened);
  const Failure failure = Fail("{0}", zip_error_strerror(&error));
  zip_error_fini(&error);
  zip_source_free(source);
  return failure;
}

std::vector<std::string> ZipReader::Names() const {
  std::vector<std::string> names;
  for (zip_int64_t index = 0; index < zip_get_num_entries(archive_.get(), 0); ++index) {
    if (const char* name = zip_get_name(archive_.get(), index, 0)) names.emplace_back(name);
  }
  return names;
}

int64_t ZipReader::Find(const std::string& name) const {
  const int64_t exactly = zip_name_locate(archive_.get(), name.c_str(), 0);
  return exactly >= 0 ? exactly : zip_name_locate(archive_.get(), name.c_str(), ZIP_FL_NOCASE);
}

bool ZipReader::Has(const std::string& name) const { return Find(name) >= 0; }

Result<std::string> ZipReader::Read(const std::string& name) const {
  const int64_t index = Find(name);
  const Owned<zip_file_t, zip_fclose> entry(index >= 0 ? zip_fopen_index(archive_.get(), index, 0) : nullptr);
  if (!entry) return Fail("{0}: {1}", name, zip_strerror(archive_.get()));
  zip_stat_t recorded;
  if (zip_stat_index(archive_.get(), index, 0, &recorded) != 0 || recorded.size > largestEntry) {
    return Fail("{0}: larger than {1} bytes", name, largestEntry);
  }
  std::string bytes;
  char block[16 * 1024];
  while (const zip_int64_t count = zip_fread(entry.get(), block, sizeof block)) {
    if (count < 0) return Fail("{0}: {1}", name, zip_file_strerror(entry.get()));
    if (bytes.size() + count > recorded.size) return Fail("{0}: longer than its recorded size", name);
    bytes.append(block, count);
  }
  return bytes;
}

Result<> WriteZip(const Path& archive, std::span<const ZipEntry> entries, Compression compression,
                  const std::string& password) {
  if (entries.empty()) return WriteFile(archive, "PK\5\6" + std::string(18, '\0'));  // the library would write none

  std::error_code ignored;  // writing tells what is wrong with the folder
  fs::create_directories(archive.parent_path(), ignored);
  const auto opened = OpenArchive(archive, ZIP_CREATE | ZIP_TRUNCATE);
  if (!opened) return opened.error();
  const auto add = [&](const ZipEntry& entry) { return Add(*opened, entry, compression, password); };
  if (std::ranges::all_of(entries, add) && zip_close(*opened) == 0) return {};
  const Failure failure = Fail("{0}: {1}", archive.string(), zip_strerror(*opened));
  zip_discard(*opened);
  return failure;
}

Result<> ZipHelper::ZipDirectory(const Path& folder, const Path& archive, const std::string& password) {
  const auto files = FilesBelow(folder);
  if (!files) return files.error();
  std::error_code ignored;  // the folder has just been listed
  const Path root = fs::canonical(folder, ignored).filename();
  std::vector<ZipEntry> entries;
  for (const Path& file : *files) {
    if (!file.string().ends_with(".manifest")) entries.push_back({(root / file).generic_string(), folder / file});
  }
  return WriteZip(archive, entries, Compression::None, password);
}

Result<> ZipHelper::ZipFiles(std::span<const Path> files, const Path& archive, const std::string& password) {
  const auto missing = std::ranges::find_if_not(files, IsFile);
  std::vector<ZipEntry> entries;
  for (const Path& file : std::span(files.begin(), missing)) entries.push_back({file.filename().string(), file});
  const Result<> written = WriteZip(archive, entries, Compression::None, password);
  if (missing != files.end()) return Fail("{0}: no such file", missing->string());
  return written;
}

Result<> ZipHelper::ZipFile(const Path& file, const Path& archive, const std::string& password) {
  if (!IsFile(file)) return Fail("{0}: no such file", file.string());
  return ZipFiles({&file, 1}, archive, password);
}

Result<> ZipHelper::Zip(const Path& fileOrFolder, const Path& archive, const std::string& password) {
  return (IsFile(fileOrFolder) ? ZipFile : ZipDirectory)(fileOrFolder, archive, password);
}

Result<> ZipHelper::UnZip(const Path& archive, const Path& folder, const std::string& password) {
  const auto reader = ZipReader::Open(archive, password);
  if (!reader) return reader.error();
  std::error_code error;
  fs::create_directories(folder, error);
  for (const std::string& entry : reader->Names()) {
    if (error) break;
    if (entry.empty()) continue;
    std::string name = entry;
    std::ranges::replace(name, '\\', '/');
    if (!StaysInside(name)) return Fail("{0}: {1} would leave the folder", archive.string(), entry);
    if (name.ends_with('/')) {
      fs::create_directories(folder / name, error);
      continue;
    }
    const auto bytes = reader->Read(entry);
    if (!bytes) return bytes.error();
    if (const auto written = WriteFile(folder / name, *bytes); !written) return written;
  }
  if (error) return Fail("{0}: {1}", folder.string(), error.message());
  return {};
}

}  // namespace vextor
