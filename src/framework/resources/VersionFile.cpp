#include "framework/resources/VersionFile.h"

#include "engine/Crypto.h"
#include "engine/Text.h"

namespace vextor {
namespace {

/// Only in its one plain spelling, so that two entries never stand for the same file.
bool IsFileName(std::string_view name) {
  const auto steps = Split(name, '/');
  return StaysInside(name) && std::ranges::none_of(steps, [](auto step) { return step.empty() || step == "."; });
}

}  // namespace

Result<> BundleInfo::Check(const Path& file) const {
  const OpenFile opened(std::fopen(file.c_str(), "rb"));
  return opened ? Check(opened.get()) : Fail("{0}: there is no such file", name);
}

Result<> BundleInfo::Check(std::FILE* file) const {
  std::fseek(file, 0, SEEK_END);
  const auto found = static_cast<uint64_t>(std::ftell(file));
  std::rewind(file);
  if (found != size) return Fail("{0} has {1} bytes instead of {2}", name, found, size);

  constexpr size_t md5Digits = 32, sha1Digits = 40;
  const Digest kind = hash.size() == md5Digits    ? Digest::Md5
                      : hash.size() == sha1Digits ? Digest::Sha1
                                                  : Digest::Sha256;
  const auto digest = HexDigestOfFile(kind, file);
  if (!digest) return Fail("{0}: {1}", name, digest.error().reason);
  if (*digest != ToLower(hash)) return Fail("{0} does not have its listed hash", name);
  std::rewind(file);
  return {};
}

Result<VersionFile> VersionFile::Parse(std::string_view text) {
  const auto lines = Split(text, '\n');
  const auto version = ParseNumber<int>(lines.front());
  if (!version) return Fail("无效的version号");
  VersionFile file;
  file.version = *version;
  uint64_t sum = 0;
  for (const std::string_view line : std::span(lines).subspan(1)) {
    if (line.empty()) continue;
    const auto fields = Split(line, '|');
    const int64_t size = fields.size() == 3 ? ParseNumber<int64_t>(fields[2]).value_or(-1) : -1;
    if (size < 0) return Fail("无效的BundleInfo[{0}]", line);
    if (static_cast<uint64_t>(size) > largestSum - sum) return Fail("its files have more than {0} bytes", largestSum);
    sum += size;
    if (!IsFileName(fields[0])) return Fail("{0} is not the name of a file in the bundle folder", fields[0]);
    file.Set({.name = std::string(fields[0]), .hash = std::string(fields[1]), .size = static_cast<uint64_t>(size)});
  }
  return file;
}

Result<VersionFile> VersionFile::Read(const Path& file) {
  const auto text = ReadFile(file);
  if (!text) return Fail("读取异常{0}", text.error().reason);
  return Parse(*text);
}

std::string VersionFile::Text() const {
  std::string text = Format("{0}\n", version);
  for (const BundleInfo& entry : entries_) text += Format("{0}|{1}|{2}\n", entry.name, entry.hash, entry.size);
  return text;
}

void VersionFile::Set(const BundleInfo& entry) {
  const auto [place, added] = places_.try_emplace(entry.name, entries_.size());
  if (added) entries_.emplace_back();
  entries_[place->second] = entry;
}

const BundleInfo* VersionFile::Find(const std::string& name) const {
  const auto place = places_.find(name);
  return place == places_.end() ? nullptr : &entries_[place->second];
}

bool VersionFile::Lists(const BundleInfo& entry) const {
  const BundleInfo* const own = Find(entry.name);
  return own && own->hash == entry.hash;
}

}  // namespace vextor
