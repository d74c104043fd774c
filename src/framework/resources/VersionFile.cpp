#include "framework/resources/VersionFile.h"

#include <boost/algorithm/string.hpp>

#include <charconv>

#include "engine/Crypto.h"

namespace vextor {
namespace {

std::vector<std::string> Split(std::string_view text, char separator) {
  std::vector<std::string> pieces;
  return boost::split(pieces, text, [separator](char letter) { return letter == separator; });
}

template <class Number>
bool ReadNumber(std::string text, Number& number) {
  boost::trim(text);
  const char* const end = text.data() + text.size();
  const auto [stop, error] = std::from_chars(text.data() + text.starts_with('+'), end, number);
  return error == std::errc() && stop == end;
}

}  // namespace

Result<> BundleInfo::Check(const Path& file) const {
  std::error_code error;
  const uint64_t found = std::filesystem::file_size(file, error);
  if (error) return Fail("{0}: {1}", name, error.message());
  if (found != size) return Fail("{0} has {1} bytes instead of {2}", name, found, size);

  constexpr size_t md5Digits = 32, sha1Digits = 40;
  const Digest kind = hash.size() == md5Digits    ? Digest::Md5
                      : hash.size() == sha1Digits ? Digest::Sha1
                                                  : Digest::Sha256;
  const auto digest = HexDigestOfFile(kind, file);
  if (!digest) return digest.error();
  if (!boost::iequals(*digest, hash)) return Fail("{0} does not have its listed hash", name);
  return {};
}

Result<VersionFile> VersionFile::Parse(std::string_view text) {
  const std::vector<std::string> lines = Split(text, '\n');
  VersionFile file;
  if (!ReadNumber(lines.front(), file.version)) return Fail("无效的version号");
  for (const std::string& line : std::span(lines).subspan(1)) {
    if (line.empty()) continue;
    const std::vector<std::string> fields = Split(line, '|');
    uint64_t size = 0;
    if (fields.size() != 3 || !ReadNumber(fields[2], size)) return Fail("无效的BundleInfo[{0}]", line);
    file.Set({.name = fields[0], .hash = fields[1], .size = size});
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

bool VersionFile::Lists(const BundleInfo& entry) const {
  const auto place = places_.find(entry.name);
  return place != places_.end() && entries_[place->second].hash == entry.hash;
}

}  // namespace vextor
