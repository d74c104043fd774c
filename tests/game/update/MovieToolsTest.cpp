#include "engine/device/Display.h"
#include "engine/lua/LuaClass.h"
#include "engine/ui/Stage.h"
#include "framework/movies/MovieVideoTool.h"
#include "framework/movies/VideoTool.h"
#include "framework/script/ScriptSystem.h"
#include "practice/PracticeWorld.h"
#include "tests/support/FrameworkTest.h"

namespace vextor {
namespace {

class MovieTools : public FrameworkTest {
 protected:
  MovieTools() {
    Ship("AssetBundles/video/logo.usm", oneSecond);
    Start();
  }

  static MovieVideoTool& Tool() { return MovieVideoTool::Instance(); }
  static bool ShowsAPicture(const std::shared_ptr<Movie>& movie) { return !movie->Bounds().Empty(); }

  const std::string oneSecond = ReadFile(practice::PracticeWorld::Folder() / "content/video/logo.usm").value();
  int ends = 0;
  const Action count = [this] { ++ends; };
};

TEST_F(MovieTools, AMoviePlaysEveryPictureWithItsSoundInRealTimeAndEndsOnce) {
  Loop::Instance().timeScale = 3;
  const auto movie = Tool().PlayVideo("logo", count);
  movie->ShowIn(Stage::Root().Put(Node::Create()).FullScreen());
  Advance(0.3);
  const Bitmap early = Display::Instance().Screen();
  EXPECT_TRUE(movie->loudspeaker.Playing());

  Tool().Pause();
  const double pausedAt = Tool().progress();
  Advance(2);
  EXPECT_GT(pausedAt, 0.1);
  EXPECT_EQ(Tool().progress(), pausedAt);
  Tool().ContinuePlay();
  Advance(0.5);
  EXPECT_TRUE(movie->loudspeaker.Playing());
  EXPECT_FALSE(Display::Instance().Screen() == early);
  EXPECT_EQ(ends, 0);

  Advance(1);
  EXPECT_EQ(ends, 1);
  EXPECT_EQ(movie->DroppedFrames(), 0);
  EXPECT_EQ(Tool().progress(), 0);
  EXPECT_FALSE(ShowsAPicture(movie));
}

TEST_F(MovieTools, AMissingOrDamagedMovieReportsItsEnd) {
  std::string scrambled = oneSecond;
  for (size_t i = scrambled.size() / 8; i < scrambled.size(); i += 7) scrambled[i] ^= 0x5A;
  Ship("AssetBundles/video/cut.usm", oneSecond.substr(0, oneSecond.size() * 2 / 3));
  Ship("AssetBundles/video/scrambled.usm", scrambled);
  Ship("AssetBundles/video/empty.usm", "");
  Ship("AssetBundles/video/playlist.usm", "ffconcat version 1.0\nfile logo.usm\n");
  for (const char* name : {"missing", "../../logo", "cut", "scrambled", "empty", "playlist"}) {
    Tool().PlayVideo(name, count);
    EXPECT_EQ(ends, 0) << name;
    Advance(1.5);
    EXPECT_EQ(std::exchange(ends, 0), 1) << name;
  }
}

TEST_F(MovieTools, AMovieOpenedByTheEndCallbackPlaysThroughAndOutlivesTheDelayedRelease) {
  std::shared_ptr<Movie> second;
  Tool().PlayVideo(
      "logo", [&] { second = Tool().PrepareVideo("logo", count); }, MovieRelease::Delayed);
  Advance(4);
  ASSERT_TRUE(second);
  EXPECT_TRUE(ShowsAPicture(second));
  EXPECT_EQ(Tool().progress(), 0);
  Tool().Play();
  Advance(1.5);
  EXPECT_EQ(ends, 1);
}

TEST_F(MovieTools, WhatStaysAfterTheEndDependsOnTheRelease) {
  auto movie = Tool().PlayVideo("logo", count, MovieRelease::Delayed);
  Advance(0.3);
  Tool().Stop();
  Advance(1.9);
  EXPECT_TRUE(ShowsAPicture(movie));
  Advance(0.2);
  EXPECT_FALSE(ShowsAPicture(movie));
  EXPECT_EQ(ends, 0);

  movie = Tool().PlayVideo("logo", count, MovieRelease::Delayed);
  Advance(0.3);
  Tool().End();
  Tool().End();
  EXPECT_FALSE(ShowsAPicture(movie));
  EXPECT_EQ(ends, 1);

  Tool().PlayVideo("logo", count, MovieRelease::Never);
  Advance(1.5);
  Tool().Play();
  Advance(1.5);
  Tool().End();
  EXPECT_EQ(ends, 4);
}

TEST_F(MovieTools, AClipFromTheBundlesHasItsOwnVolumeAndIsNotDisturbedByAMissingOne) {
  Ship("Video/clip.mp4", oneSecond);
  VideoTool& tool = VideoTool::Instance();
  tool.SetSoundVolume(0.5f);
  const auto clip = tool.PrepareVideo("clip", count);
  EXPECT_EQ(tool.PlayVideo("missing", {}), nullptr);
  EXPECT_EQ(tool.PlayPreparedVideo("another", {}), clip);
  Advance(0.5);
  EXPECT_NEAR(tool.length(), 1, 0.1);
  EXPECT_EQ(clip->loudspeaker.Volume(), 0.5f);
  tool.EnableSound(false);
  EXPECT_EQ(clip->loudspeaker.Volume(), 0);
  Advance(1);
  EXPECT_EQ(ends, 1);
  EXPECT_EQ(tool.length(), 0);
}

TEST_F(MovieTools, AScriptPlaysAClipAndHearsItsEnd) {
  Ship("Video/clip.mp4", oneSecond);
  const Node screen = Stage::Root().Put(Node::Create());
  const auto run = [](const char* code) { return Scripts().state.Run(code).value(); };
  run("play = function(node) VideoTool.PlayVideo('clip', function() ended = true end, true):ShowIn(node) end");
  Scripts().state.Globals().GetFunction("play")(screen);
  Advance(0.5);
  EXPECT_TRUE(screen.Hosted());
  EXPECT_GT(run("return VideoTool.Instance.progress").Or(0.0), 0.2);
  Advance(1);
  EXPECT_TRUE(run("return ended").IsTrue());
}

}  // namespace
}  // namespace vextor
