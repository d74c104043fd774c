#include <sys/resource.h>

#include <csignal>

#include "engine/files/Assets.h"
#include "engine/files/Files.h"
#include "tests/support/EngineTest.h"

namespace vextor {
namespace {

using WholeFiles = EngineTest;

TEST_F(WholeFiles, AFullDiskLeavesTheOldFileWhole) {
  const Path file = Files::Persistent() / "saves/game";
  ASSERT_TRUE(WriteFile(file, "old"));

  rlimit before{};
  getrlimit(RLIMIT_FSIZE, &before);
  const rlimit nearlyFull{100, before.rlim_max};
  std::signal(SIGXFSZ, SIG_IGN);
  setrlimit(RLIMIT_FSIZE, &nearlyFull);
  const Result<> written = WriteFile(file, std::string(200, 'x'));
  setrlimit(RLIMIT_FSIZE, &before);

  EXPECT_FALSE(written);
  EXPECT_EQ(ReadFile(file).value(), "old");
  EXPECT_EQ(std::ranges::distance(std::filesystem::directory_iterator(file.parent_path())), 1);
}

TEST_F(WholeFiles, AssetNamesCannotLeaveThePackage) {
  const Path secret = Files::Persistent() / "secret";
  ASSERT_TRUE(WriteFile(secret, "s"));
  Ship("a/b..c", "fine");
  EXPECT_EQ(Assets::Read("a/b..c"), "fine");
  for (const char* name : {"../persistent/secret", "a/../../persistent/secret", secret.c_str(), "a", ""}) {
    EXPECT_EQ(Assets::Read(name), std::nullopt) << name;
  }
}

}  // namespace
}  // namespace vextor
