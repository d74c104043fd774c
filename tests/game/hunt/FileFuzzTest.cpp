// Throws damaged pictures and movies at their readers, a thousand of them in ./test (docs/hunts.md).
#include <SDL_image.h>
#include <gmock/gmock.h>
#include <sys/resource.h>

#include <chrono>
#include <ctime>
#include <sstream>

#include "engine/draw/Picture.h"
#include "engine/files/Files.h"
#include "engine/movie/MovieDecoder.h"
#include "practice/PracticeWorld.h"
#include "tests/game/hunt/Damage.h"

namespace vextor {
namespace {

using Clock = std::chrono::steady_clock;

Bitmap Colourful(int width, int height) {
  Bitmap picture(width, height);
  for (int y = 0; y < height; ++y) {
    for (int x = 0; x < width; ++x) picture.Row(y)[x] = 0xFF000000 | x * 7 << 16 | y * 11 << 8 | x * y;
  }
  return picture;
}

std::string Jpeg(Bitmap picture) {
  const std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)> surface(
      SDL_CreateRGBSurfaceWithFormatFrom(picture.Row(0), picture.Width(), picture.Height(), 32,
                                         picture.Width() * static_cast<int>(sizeof(Pixel)), SDL_PIXELFORMAT_ARGB8888),
      SDL_FreeSurface);
  const ScratchFolder folder;
  IMG_SaveJPG(surface.get(), (folder / "picture").c_str(), 80);
  return ReadFile(folder / "picture").value();
}

/// Whether it is taken for a picture.
bool ReadPicture(const std::string& bytes) {
  const auto picture = Picture::Decode(bytes);
  if (picture) picture->Pixels();  // a drawing is not rasterised before
  return picture.has_value();
}

bool ReadMovie(const std::string& bytes) {
  constexpr int mostFrames = 20;
  const auto decoder = MovieDecoder::Open([&] { return std::make_unique<std::istringstream>(bytes); });
  return decoder && !(*decoder)->NextFrames(mostFrames).empty();
}

struct Seed {
  bool (*read)(const std::string& bytes);
  std::string bytes;
};

/// They are small: of a large movie, nearly all the work goes into pixels that no damage has touched.
std::vector<Seed> Seeds() {
  const Path movie = practice::PracticeWorld::Folder() / "../tests/game/hunt/movie.mp4";
  std::vector<Seed> seeds{{ReadPicture, Colourful(40, 30).Png().value()},
                          {ReadPicture, Jpeg(Colourful(40, 30))},
                          {ReadMovie, ReadFile(movie).value()}};
  const char* folder = std::getenv("FUZZ_FILES");
  for (const Path& file : folder ? FilesBelow(folder).value() : std::vector<Path>()) {
    std::string bytes = ReadFile(folder / file).value();
    const bool picture = ReadPicture(bytes);
    if (picture || ReadMovie(bytes)) seeds.push_back({picture ? ReadPicture : ReadMovie, std::move(bytes)});
  }
  return seeds;
}

/// Sizes and counts are numbers of four bytes, mostly near the beginning.
void Exaggerate(std::string& bytes, Dice& dice) {
  constexpr std::string_view numbers[] = {"\xFF\xFF\xFF\xFF", "\x7F\xFF\xFF\xFF", {"\0\0\xFF\xFF", 4}, {"\0\1\0\0", 4}};
  const size_t at = dice.Below(dice.Percent(50) ? std::min<size_t>(bytes.size(), 1000) : bytes.size());
  bytes.replace(at, 4, dice.OneOf(numbers));
}

TEST(FileFuzz, ADamagedPictureOrMovieCostsNeitherTheClientNorItsMemory) {
  constexpr std::clock_t patience = 30 * CLOCKS_PER_SEC;  // of work, however busy the machine is
  constexpr long mostKilobytes = 2 << 20;
  const char* seconds = std::getenv("FUZZ_SECONDS");
  const auto end = Clock::now() + std::chrono::seconds(seconds ? std::atoi(seconds) : 0);
  const char* again = std::getenv("FUZZ_SEED");
  const uint64_t first = again ? std::stoull(again) : seconds ? std::random_device()() : 1;
  const std::vector<Seed> seeds = Seeds();
  Dice dice(first);

  int files = 0, shown = 0;
  std::clock_t longest = 0;
  std::cout << "seed " << first << ", " << seeds.size() << " files to begin from" << std::endl;
  for (; files < 1000 || Clock::now() < end; ++files) {
    Seed seed = seeds[dice.Below(seeds.size())];
    do {
      if (dice.Percent(30)) {
        Exaggerate(seed.bytes, dice);
      } else {
        Damage(seed.bytes, dice);
      }
    } while (dice.Below(3));

    const std::clock_t before = std::clock();
    shown += seed.read(seed.bytes);
    longest = std::max(longest, std::clock() - before);
    ASSERT_LT(longest, patience) << "file " << files;
    rusage used{};
    getrusage(RUSAGE_SELF, &used);
    ASSERT_LT(used.ru_maxrss, mostKilobytes) << "file " << files;
  }
  std::cout << files << " files, of which " << shown << " showed something; the longest took "
            << static_cast<double>(longest) / CLOCKS_PER_SEC << " s\n";
  EXPECT_GT(shown, files / 10);
  EXPECT_LT(shown, files);
}

}  // namespace
}  // namespace vextor
