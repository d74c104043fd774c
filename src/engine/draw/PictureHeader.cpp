#include "engine/draw/PictureHeader.h"

#include <map>
#include <optional>
#include <vector>

#include "engine/Text.h"

namespace vextor {
namespace {

constexpr std::string_view pngStart("\x89PNG\r\n\x1A\n\0\0\0\rIHDR", 16);
constexpr int mostScans = 100;  // a few bytes are enough for one, and each takes as long as the whole picture
constexpr std::string_view jpegStart = "\xFF\xD8\xFF", blanks = " \t\n\v\f\r", nameEnds = " \t\n\v\f\r=";

/// Two numbers of `digits` bytes each, or nothing if the bytes end before.
Vec2 SizeAt(std::string_view bytes, size_t width, size_t height, size_t digits) {
  const auto number = [&](size_t at) {
    float value = 0;
    for (const unsigned char byte : bytes.substr(at, digits)) value = value * 256 + byte;
    return value;
  };
  return std::max(width, height) + digits <= bytes.size() ? Vec2{number(width), number(height)} : Vec2{};
}

struct Jpeg {
  Vec2 size;
  int scans = 0;
};

/// Goes from marker to marker, as the decoder does, up to the picture's end. Other data may follow.
Jpeg ReadJpeg(std::string_view bytes) {
  constexpr std::string_view frames = "\xC0\xC1\xC2\xC3\xC5\xC6\xC7\xC9\xCA\xCB\xCD\xCE\xCF";
  constexpr uint8_t firstSegment = 0xC0, restart = 0xD0, start = 0xD8, end = 0xD9, scan = 0xDA;
  Jpeg jpeg;
  for (size_t at = jpegStart.size() - 1;;) {
    at = bytes.find_first_not_of('\xFF', bytes.find('\xFF', at));
    if (at == bytes.npos) return jpeg;
    const auto marker = static_cast<uint8_t>(bytes[at++]);
    if (marker == end) return jpeg;
    if (marker < firstSegment || (marker >= restart && marker <= start)) continue;  // nothing belongs to these
    if (jpeg.size == Vec2{} && frames.find(marker) != frames.npos) jpeg.size = SizeAt(bytes, at + 5, at + 3, 2);
    jpeg.scans += marker == scan;
    at += std::max<size_t>(2, SizeAt(bytes, at, at, 2).x);
  }
}

/// The inside of the tag "svg", found as the decoder does, which knows no comments: any "<" begins a tag, and the next
/// ">" ends it. Empty if there is none, or a second one, whose size would count instead.
std::string_view TagOfDrawing(std::string_view bytes) {
  std::string_view found;
  for (size_t at = bytes.find('<'), end; (end = bytes.find('>', at)) != bytes.npos; at = bytes.find('<', end)) {
    const std::string_view tag = Trim(bytes.substr(at + 1, end - at - 1));
    if (tag.substr(0, tag.find_first_of(blanks)) != "svg") continue;
    if (!found.empty()) return {};
    found = tag;
  }
  return found;
}

using Attributes = std::map<std::string_view, std::string_view>;

/// Also as the decoder reads them: a name ends at a blank or "=", and whatever stands in the next quotes is its value.
/// Empty if a name comes twice.
Attributes AttributesOf(std::string_view tag) {
  Attributes attributes;
  const auto skipBlanks = [&] { tag.remove_prefix(std::min(tag.find_first_not_of(blanks), tag.size())); };
  tag.remove_prefix(std::min(tag.find_first_of(blanks), tag.size()));
  for (skipBlanks(); !tag.empty() && tag[0] != '/'; skipBlanks()) {
    const std::string_view name = tag.substr(0, tag.find_first_of(nameEnds));
    const size_t quote = tag.find_first_of("\"'", name.size());
    if (quote == tag.npos) break;
    const std::string_view value = tag.substr(quote + 1, tag.find(tag[quote], quote + 1) - quote - 1);
    if (!attributes.emplace(name, value).second) return {};
    tag.remove_prefix(std::min(quote + value.size() + 2, tag.size()));
  }
  return attributes;
}

/// In pixels; nothing if it cannot be read. Reckoned in the decoder's order, so that both round to the same pixel.
std::optional<float> Length(std::string_view text) {
  using Unit = std::pair<std::string_view, float>;
  constexpr float pixels = 96;
  constexpr Unit perInch[] = {{"", pixels}, {"px", pixels}, {"pt", 72},   {"pc", 6},
                              {"in", 1},    {"cm", 2.54f},  {"mm", 25.4f}};
  const size_t end = text.find_last_of(".0123456789") + 1;
  const auto unit = std::ranges::find(perInch, Trim(text.substr(end)), &Unit::first);
  const auto number = ParseNumber<float>(text.substr(0, end));
  if (!number || unit == std::end(perInch)) return {};
  return unit->second == pixels ? *number : *number / unit->second * pixels;
}

/// A side that is not stated, or only as "100%", is that of the view box.
Vec2 SizeOfDrawing(std::string_view tag) {
  Attributes attributes = AttributesOf(tag);
  const std::string corners = ReplaceAll(std::string(attributes["viewBox"]), ",", " ");
  std::vector<std::string_view> box = Split(corners, ' ');
  std::erase(box, "");
  const auto side = [&](std::string_view name, size_t inBox) {
    const std::string_view stated = attributes[name];
    if (!stated.empty() && !stated.ends_with('%')) return Length(stated).value_or(0);
    return box.size() == 4 ? Length(box[inBox]).value_or(0) : 0;
  };
  return {side("width", 2), side("height", 3)};
}

}  // namespace

Result<PictureHeader> PictureHeader::Read(std::string_view bytes) {
  PictureHeader header{};
  if (bytes.starts_with(pngStart)) {
    header = {Kind::Png, SizeAt(bytes, pngStart.size(), pngStart.size() + 4, 4)};
  } else if (bytes.starts_with(jpegStart)) {
    const Jpeg jpeg = ReadJpeg(bytes);
    header = {Kind::Jpeg, jpeg.size};
    if (jpeg.scans > mostScans) return Fail("a JPEG picture in more than {0} scans", mostScans);
  } else if (bytes.find("<svg") != bytes.npos) {
    header = {Kind::Drawing, SizeOfDrawing(TagOfDrawing(bytes))};
  } else {
    return Fail("not a PNG, JPEG or SVG picture");
  }
  const auto [width, height] = header.size;
  if (!(width > 0 && height > 0)) return Fail("a picture that does not say how large it is");
  if (width > largestSide || height > largestSide) {
    return Fail("a picture of {0} x {1} pixels, of which {2} are the most in either direction", width, height,
                largestSide);
  }
  return header;
}

}  // namespace vextor
