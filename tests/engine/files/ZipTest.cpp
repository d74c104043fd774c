#include <gmock/gmock.h>

#include "engine/Text.h"
#include "engine/files/Zip.h"

namespace vextor {
namespace {

using testing::ElementsAre;

class Zip : public testing::Test {
 protected:
  Zip() {
    for (const char* name : {"Root/z.txt", "Root/b.manifest", "Root/sub/c.txt"}) WriteFile(folder / name, name).value();
  }
  std::vector<std::string> Names() const { return ZipReader::Open(archive).value().Names(); }
  void Write(std::vector<ZipEntry> entries) const { WriteZip(archive, entries, Compression::None).value(); }

  ScratchFolder folder;
  const Path archive = folder / "archive.zip", out = folder / "out";
};

TEST_F(Zip, AFolderGoesInAndComesOutOnlyWithItsPassword) {
  ASSERT_TRUE(ZipHelper::Zip(folder / "Root/", archive, "secret"));
  EXPECT_THAT(Names(), ElementsAre("Root/z.txt", "Root/sub/c.txt"));
  EXPECT_FALSE(ZipHelper::UnZip(archive, out));
  EXPECT_FALSE(ZipHelper::UnZip(archive, out, "wrong"));
  ASSERT_TRUE(ZipHelper::UnZip(archive, out, "secret"));
  EXPECT_EQ(ReadFile(out / "Root/sub/c.txt").value(), "Root/sub/c.txt");
}

TEST_F(Zip, TheArchiveDoesNotDependOnDatesOrPermissions) {
  ZipHelper::Zip(folder / "Root/z.txt", archive).value();
  const std::string before = ReadFile(archive).value();
  last_write_time(folder / "Root/z.txt", last_write_time(archive) - std::chrono::hours(50));
  permissions(folder / "Root/z.txt", std::filesystem::perms::owner_all);
  ZipHelper::Zip(folder / "Root/z.txt", archive).value();
  EXPECT_EQ(ReadFile(archive).value(), before);
}

TEST_F(Zip, MissingInputsAreFailures) {
  EXPECT_FALSE(ZipHelper::Zip(folder / "nothing", archive));
  EXPECT_FALSE(ZipHelper::ZipFile(folder / "nothing", archive));
  EXPECT_FALSE(IsFile(archive));
  EXPECT_FALSE(ZipHelper::UnZip(archive, out));

  const Path files[] = {folder / "Root/sub/c.txt", folder / "nothing", folder / "Root/z.txt"};
  EXPECT_FALSE(ZipHelper::ZipFiles(files, archive));
  EXPECT_THAT(Names(), ElementsAre("c.txt"));
  EXPECT_TRUE(ZipHelper::ZipFiles({}, archive));
  EXPECT_THAT(Names(), ElementsAre());
}

TEST_F(Zip, UnpackingStopsAtADamagedEntry) {
  Write({{"first", std::string("sound")}, {"second", std::string("fragile")}});
  WriteFile(archive, ReplaceAll(ReadFile(archive).value(), "fragile", "cracked")).value();
  EXPECT_FALSE(ZipHelper::UnZip(archive, out));
  EXPECT_THAT(FilesBelow(out).value(), ElementsAre("first"));
}

TEST_F(Zip, AnEntryIsNotUnpackedBeyondItsRecordedSizeOrTheLimit) {
  const auto field = [](uint32_t size) { return std::string(reinterpret_cast<const char*>(&size), sizeof size); };
  constexpr uint32_t size = 1'234'567;
  const ZipEntry entry{"bomb", std::string(size, 'x')};
  for (const auto& [claimed, reason] : {std::pair(100u, "longer than its recorded size"), {1u << 30, "larger than"}}) {
    WriteZip(archive, {&entry, 1}, Compression::Deflate).value();
    WriteFile(archive, ReplaceAll(ReadFile(archive).value(), field(size), field(claimed))).value();
    const auto bytes = ZipReader::Open(archive).value().Read("bomb");
    ASSERT_FALSE(bytes);
    EXPECT_THAT(bytes.error().reason, testing::HasSubstr(reason));
  }
}

TEST_F(Zip, NoEntryLeavesTheFolder) {
  for (const std::string& name :
       {std::string("../escaped"), std::string("a\\..\\..\\escaped"), (folder / "escaped").string()}) {
    Write({{name, std::string("x")}});
    EXPECT_FALSE(ZipHelper::UnZip(archive, out)) << name;
    EXPECT_FALSE(IsFile(folder / "escaped")) << name;
  }
}

}  // namespace
}  // namespace vextor
