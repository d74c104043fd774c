#include "engine/draw/PictureHeader.h"

#include <vector>

#include "engine/Text.h"

namespace vextor {
namespace {

constexpr std::string_view pngStart("\x89PNG\r\n\x1A\n\0\0\0\rIHDR", 16);
constexpr std::string_view jpegStart = "\xFF\xD8\xFF", blanks = " \t\r\n";

/// Two numbers of `digits` bytes each, or nothing if the bytes end before.
Vec2 SizeAt(std::string_view bytes, size_t width, size_t height, size_t digits) {
  const auto number = [&](size_t at) {
    float value = 0;
    for (const unsigned char byte : bytes.substr(at, digits)) value = value * 256 + byte;
    return value;
  };
  return std::max(width, height) + digits <= bytes.size() ? Vec2{number(width), number(height)} : Vec2{};
}

/// Goes from marker to marker, as the decoder does, up to the first that begins a frame.
Vec2 SizeOfJpeg(std::string_view bytes) {
  constexpr std::string_view alone("\x00\x01\xD0\xD1\xD2\xD3\xD4\xD5\xD6\xD7", 10);  // nothing belongs to these
  constexpr std::string_view frames = "\xC0\xC1\xC2\xC3\xC5\xC6\xC7\xC9\xCA\xCB\xCD\xCE\xCF";
  for (size_t at = jpegStart.size() - 1;;) {
    at = bytes.find_first_not_of('\xFF', bytes.find('\xFF', at));
    if (at == bytes.npos) return {};
    const char marker = bytes[at++];
    if (frames.find(marker) != frames.npos) return SizeAt(bytes, at + 5, at + 3, 2);
    if (alone.find(marker) == alone.npos) at += std::max<size_t>(2, SizeAt(bytes, at, at, 2).x);
  }
}

/// What stands in the quotes behind the name; empty if the tag has no such attribute.
std::string_view Attribute(std::string_view tag, std::string_view name) {
  for (size_t at = tag.find(name); at != tag.npos; at = tag.find(name, at + 1)) {
    const std::string_view rest = Trim(tag.substr(at + name.size()));
    if (blanks.find(tag[at - 1]) == blanks.npos || !rest.starts_with('=')) continue;
    const std::string_view value = Trim(rest.substr(1));
    if (!value.empty()) return value.substr(1, value.find(value[0], 1) - 1);
  }
  return {};
}

/// In pixels; 0 for what is no length by itself, such as "100%".
float Length(std::string_view text) {
  using Unit = std::pair<std::string_view, float>;
  constexpr Unit units[] = {{"", 1},    {"px", 1},          {"pt", 96 / 72.f}, {"pc", 16},
                            {"in", 96}, {"cm", 96 / 2.54f}, {"mm", 96 / 25.4f}};
  const size_t end = std::min(text.find_last_of(".0123456789") + 1, text.size());
  const auto unit = std::ranges::find(units, Trim(text.substr(end)), &Unit::first);
  return unit == std::end(units) ? 0 : ParseNumber<float>(text.substr(0, end)).value_or(0) * unit->second;
}

/// What it does not state itself is that of its view box.
Vec2 SizeOfDrawing(std::string_view tag) {
  const std::string corners = ReplaceAll(std::string(Attribute(tag, "viewBox")), ",", " ");
  std::vector<std::string_view> box = Split(corners, ' ');
  std::erase(box, "");
  const auto side = [&](std::string_view name, size_t inBox) {
    const float stated = Length(Attribute(tag, name));
    return stated != 0 || box.size() != 4 ? stated : Length(box[inBox]);
  };
  return {side("width", 2), side("height", 3)};
}

}  // namespace

Result<PictureHeader> PictureHeader::Read(std::string_view bytes) {
  PictureHeader header{};
  if (bytes.starts_with(pngStart)) {
    header = {Kind::Png, SizeAt(bytes, pngStart.size(), pngStart.size() + 4, 4)};
  } else if (bytes.starts_with(jpegStart)) {
    header = {Kind::Jpeg, SizeOfJpeg(bytes)};
  } else if (const size_t tag = bytes.find("<svg"); tag != bytes.npos) {
    header = {Kind::Drawing, SizeOfDrawing(bytes.substr(tag, bytes.find('>', tag) - tag))};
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
