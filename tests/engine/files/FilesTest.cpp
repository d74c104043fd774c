#include <sys/resource.h>

#include <csignal>
#include <future>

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

TEST_F(WholeFiles, WhoeverSavesAtTheSameMomentSpoilsNothing) {
  const Path file = Files::Persistent() / "game";
  const std::string texts[] = {std::string(320, 'a'), std::string(300, 'b')};
  const auto save = [&file](const std::string& text) {
    int lost = 0;
    for (int times = 0; times < 100; ++times) lost += !WriteFile(file, text);
    return lost;
  };
  std::future<int> first = std::async(std::launch::async, save, texts[0]),
                   second = std::async(std::launch::async, save, texts[1]);
  EXPECT_EQ(first.get() + second.get(), 0);
  EXPECT_THAT(texts, testing::Contains(ReadFile(file).value()));
}

TEST_F(WholeFiles, ALastingFolderServesOneAtATimeAndStays) {
  const Path wanted = Files::Persistent() / "temporary";
  {
    const LastingFolder first(wanted);
    const LastingFolder second(wanted);
    EXPECT_EQ(Path(first), wanted);
    EXPECT_NE(Path(second), wanted);
    WriteFile(Path(first) / "half", "a").value();
    WriteFile(Path(second) / "half", "b").value();
  }
  EXPECT_EQ(ReadFile(Path(LastingFolder(wanted)) / "half").value(), "a");
}

TEST_F(WholeFiles, WhatAKilledProgramHasLeftGoesWithTheNextOnesFirstScratchFolder) {
  const auto leave = [](const char* name) {
    const Path left = std::filesystem::temp_directory_path() / name;
    WriteFile(left / "part", "x").value();
    last_write_time(left, std::filesystem::file_time_type::clock::now() - std::chrono::hours(1));
    return left;
  };
  const Path abandoned = leave("vextor-scratch.killed"), used = leave("vextor-scratch.in-use"),
             ofOthers = leave("vextor.backup");
  std::optional<FolderLock> lock(used);
  ScratchFolder::RemoveAbandoned();
  EXPECT_FALSE(exists(abandoned));
  EXPECT_TRUE(exists(used) && exists(ofOthers));
  lock.reset();
  for (const Path& left : {used, ofOthers}) Remove(left);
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
