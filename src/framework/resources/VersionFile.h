// "version.txt": the version of a set of bundles, then a line "name|hash|size" for each of its files.
#pragma once

#include <unordered_map>

#include "engine/files/Files.h"

namespace vextor {

struct BundleInfo {
  /// Whether the file has this size and this hash, whose length tells its kind: MD5, SHA-1 or SHA-256.
  [[nodiscard]] Result<> Check(const Path& file) const;
  /// The same for an open one, which then stands at its beginning.
  [[nodiscard]] Result<> Check(std::FILE* file) const;

  bool operator==(const BundleInfo&) const = default;

  std::string name;  ///< relative to the bundle folder
  std::string hash;
  uint64_t size = 0;  ///< bytes
};

class VersionFile {
 public:
  /// Bytes that all files of a version may have together.
  static constexpr uint64_t largestSum = uint64_t{16} << 30;

  /// Fails also for a name that is not that of a file inside the bundle folder, and for more bytes than that.
  static Result<VersionFile> Parse(std::string_view text);
  static Result<VersionFile> Read(const Path& file);
  std::string Text() const;

  /// An entry of the same name is replaced in its place.
  void Set(const BundleInfo& entry);

  /// Null if nothing of that name is listed. Valid until the next Set.
  const BundleInfo* Find(const std::string& name) const;

  /// Whether there is an entry of that name with that hash.
  bool Lists(const BundleInfo& entry) const;

  const std::vector<BundleInfo>& Entries() const { return entries_; }

  int version = 0;

 private:
  std::vector<BundleInfo> entries_;
  std::unordered_map<std::string, size_t> places_;
};

}  // namespace vextor
