#include <SDL_image.h>
#include <gmock/gmock.h>

#include "engine/draw/Picture.h"
#include "engine/draw/PictureHeader.h"
#include "tests/support/Hex.h"

namespace vextor {
namespace {

using testing::HasSubstr;

constexpr char png[] = "89 50 4E 47 0D 0A 1A 0A 00 00 00 0D 49 48 44 52 ";

std::string Scans(int count) {
  std::string scans;
  for (int i = 0; i < count; ++i) scans += FromHex("FF DA 00 08 01 01 00 01 3F 00");
  return scans;
}

const std::string smallJpeg = FromHex("FF D8 FF C0 00 0B 08 00 01 00 01 01 01 11 00") + Scans(1);

TEST(Picture, OneThatIsTooLargeIsRefusedByItsFirstBytes) {
  const struct {
    const char* what;
    std::string bytes;
    const char* reason;
  } cases[] = {
      {"a wide PNG", FromHex(std::string(png) + "00 00 10 01 00 00 00 01"), "4097 x 1 pixels"},
      {"a high PNG", FromHex(std::string(png) + "00 00 00 01 FF FF FF FF"), "1 x 4294967"},
      {"a cut PNG", FromHex(std::string(png) + "00 00 00 01 00"), "does not say"},
      {"a JPEG with other segments, filling and stray bytes",
       FromHex("FF D8 FF E0 00 04 FF C0 AB FF FF FF 01 FF C2 00 11 08 20 00 00 10 03"), "16 x 8192 pixels"},
      {"a JPEG in many scans, behind a mark that hides none", smallJpeg + FromHex("FF 02 7F FF") + Scans(100),
       "in more than 100 scans"},
      {"a JPEG without a frame", FromHex("FF D8 FF E0 00 04 00 00"), "does not say"},
      {"a cut JPEG", FromHex("FF D8 FF C0 00"), "does not say"},
      {"a drawing", "<?xml version='1.0'?>\n<svg stroke-width=\"1\" width = '9e9' height='5000'/>", " x 5000 pixels"},
      {"a drawing in centimetres", R"(<svg stroke-width="1" height="8" width="200cm"/>)", "x 8 pixels"},
      {"a drawing as large as its view box", R"(<svg width="100%" viewBox="0 0 5000 8"/>)", "5000 x 8 pixels"},
      {"a drawing behind a smaller one in a comment, which the decoder does not know",
       "<!-- > <svg width='1' height='1'> --><svg width='5000' height='5000'/>", "does not say"},
      {"a drawing within a drawing", "<svg width='1' height='1'><svg width='5000' height='5000'/></svg>",
       "does not say"},
      {"a drawing with two widths", "<svg width='5000' width='1' height='1'/>", "does not say"},
      {"a drawing in units of its letters", "<svg width='5000em' height='1' viewBox='0 0 1 1'/>", "does not say"},
      {"a drawing with a word before the width", "<svg width is='5000' height='1' viewBox='0 0 1 1'/>", "5000 x 1 "},
      {"a drawing without a size", "<svg><rect width='1' height='1'/></svg>", "does not say"},
      {"no picture", "GIF89a", "not a PNG"},
      {"nothing", "", "not a PNG"},
  };
  for (const auto& [what, bytes, reason] : cases) {
    const auto picture = Picture::Decode(bytes);
    ASSERT_FALSE(picture) << what;
    EXPECT_THAT(picture.error().reason, HasSubstr(reason)) << what;
  }
}

TEST(Picture, OnlyTheChunksThatMakeAPngReachItsDecoder) {
  const std::string png = Bitmap(3, 2).Png().value();
  const size_t afterHeader = 33;
  const std::string foreign = FromHex("00 00 00 04") + "TEXT" + "text" + FromHex("00 00 00 00");  // nobody may skip it
  const std::string cases[] = {png.substr(0, afterHeader) + foreign + png.substr(afterHeader), png + foreign,
                               png + FromHex("FF FF FF FF") + "IDAT" + "cut off"};
  for (const std::string& bytes : cases) EXPECT_EQ(Picture::Decode(bytes).value().Size(), Vec2(3, 2));
}

TEST(Picture, AnInterlacedPngOfSixteenBitGreysWithAHoleIsReadAsAnyOther) {
  const std::string bytes = FromHex(
      std::string(png) +
      "00 00 00 02 00 00 00 03 10 00 00 00 01 BB 16 6D 88 00 00 00 02 74 52 4E 53 12 34 2F D3 49 5E 00 00 00 18 49 "
      "44 41 54 18 D3 63 60 60 60 F8 FF 9F A1 A1 81 41 C8 04 48 FE FF 0F 00 2A AB 06 43 EA 34 59 D7 00 00 00 00 49 "
      "45 4E 44 AE 42 60 82");
  const Bitmap pixels = Picture::Decode(bytes).value().Original();
  const std::vector<Pixel> read(pixels.Row(0), pixels.Row(3));
  EXPECT_THAT(read, testing::ElementsAre(0xFF000000, 0xFF808080, 0xFF808080, 0xFFFFFFFF, 0xFFFFFFFF, 0));
}

TEST(Picture, WhatFollowsAPhotographIsNoPartOfIt) {
  const std::string film = FromHex("FF D9") + Scans(200);  // of its moment, as phones add it
  EXPECT_EQ(PictureHeader::Read(smallJpeg + film).value().size, Vec2(1, 1));
}

TEST(Picture, ItsFirstBytesTellTheSizeThatItIsDecodedIn) {
  const std::string drawing =
      R"(<!-- a <svg> -->< svg width="228.6mm" height="47.4pt"><rect width="9" height="9"/></svg>)";
  for (const std::string& bytes : {drawing, Bitmap(4096, 3).Png().value()}) {
    const Bitmap decoded = Bitmap::Adopt(IMG_Load_RW(SDL_RWFromConstMem(bytes.data(), bytes.size()), 1));
    const Picture picture = Picture::Decode(bytes).value();
    EXPECT_EQ(picture.Size(), decoded.Size());
    EXPECT_TRUE(picture.Pixels() == decoded);
  }
}

}  // namespace
}  // namespace vextor
