#include <SDL.h>
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <sstream>

#include "engine/device/Device.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Element.h"
#include "practice/CommandLine.h"
#include "practice/Play.h"
#include "tests/support/LogCapture.h"

namespace vextor::practice {

using testing::HasSubstr;

class Plays : public testing::TestWithParam<Path> {};

TEST_P(Plays, RunToTheirEnd) {
  const Result<> played = Play::Run(GetParam(), {}, {});
  EXPECT_TRUE(played) << played.error().reason;
}

INSTANTIATE_TEST_SUITE_P(Practice, Plays, testing::ValuesIn(Play::All()), [](const auto& play) {
  std::string name = play.param.parent_path().filename() / play.param.stem();
  std::ranges::replace_if(
      name, [](unsigned char letter) { return !std::isalnum(letter); }, '_');
  return name;
});

size_t CountWithin(const Element& element) {
  size_t count = 1 + (element.handlers ? element.handlers->clicks.size() : 0);
  for (const auto& child : element.children) count += CountWithin(*child);
  return count;
}

size_t CountWithin(const SceneObject& object) {
  size_t count = 1;
  for (const auto& child : object.Children()) count += CountWithin(*child);
  return count;
}

TEST(TheTour, LeavesNoMoreBehindTheSecondTime) {
  Play play({}, {});
  const auto tour = [&] {
    const Result<> played = play.Perform("function Shot() end require 'steps.tour'()");
    EXPECT_TRUE(played) << played.error().reason;
    const Backstage& nodes = Backstage::Instance();
    return std::pair(CountWithin(*nodes.root) + CountWithin(*nodes.wings), CountWithin(Scene::Root()));
  };
  ASSERT_TRUE(play.Perform("require 'steps.login'('veteran')"));
  const auto [nodesAndHandlers, sceneObjects] = tour();
  EXPECT_THAT(tour(), testing::Pair(testing::Le(nodesAndHandlers), testing::Le(sceneObjects)));
}

TEST(APlayInAWindow, EndsWhenTheWindowIsClosed) {
  for (const char* hint : {SDL_HINT_VIDEODRIVER, SDL_HINT_AUDIODRIVER})
    SDL_SetHintWithPriority(hint, "dummy", SDL_HINT_OVERRIDE);
  Play play({.headless = false}, {});
  ASSERT_TRUE(play.Perform("Wait(0)"));
  Device::Quit();
  const Result<> played = play.Perform("for _ = 1, 9 do Wait(1) end");
  ASSERT_FALSE(played);
  EXPECT_THAT(played.error().reason, HasSubstr("the window has been closed"));
}

class CommandLineTest : public testing::Test {
 protected:
  ExitStatus Run(const std::vector<std::string_view>& args) {
    errors.str("");
    return RunCommandLine(args, out, errors);
  }

  ExitStatus RunPlay(std::string_view code) {
    WriteFile(scratch / "p.lua", code).value();
    return Run({"--headless", "--play", (scratch / "p.lua").c_str(), "--shots", (scratch / "shots").c_str()});
  }

  LogCapture log;
  ScratchFolder scratch;
  std::ostringstream out, errors;
};

TEST_F(CommandLineTest, AWrongRequestIsOneClearLine) {
  const std::string empty = scratch / "", file = scratch / "file";
  WriteFile(file, "").value();
  const std::pair<std::vector<std::string_view>, const char*> cases[] = {
      {{"--fast"}, "unknown option \"--fast\""},
      {{"--headless", "--play"}, "--play needs a value"},
      {{"--play", "no/such.lua"}, "no/such.lua"},
      {{"--play", empty}, empty.c_str()},
      {{"--screen", "1280"}, "--screen is a size"},
      {{"--screen", "0x720"}, "--screen is a size"},
      {{"--language", "la"}, "cn, tw or kr"},
      {{"--content", "no/such"}, "no/such is not a folder"},
      {{"--content", empty}, "SystemConfig.json is missing"},
      {{"--player", file}, "file is not a folder"},
  };
  for (const auto& [args, reason] : cases) {
    EXPECT_EQ(Run(args), ExitStatus::CannotStart) << reason;
    EXPECT_THAT(errors.str(), HasSubstr(reason));
    EXPECT_EQ(std::ranges::count(errors.str(), '\n'), 1);
  }
}

TEST_F(CommandLineTest, AFailingStepNamesFileLineAndItself) {
  const std::pair<const char*, const char*> cases[] = {
      {"\nWaitFor('Nowhere', 0.1)", R"(p.lua:2: WaitFor("Nowhere", 0.1): Nowhere is not showing)"},
      {"Tap('Nowhere')", R"(p.lua:1: Tap("Nowhere"): argument 2: expected a text, got nil)"},
      {"Shot('../outside')", R"(p.lua:1: Shot("../outside"): the name must stay inside)"},
      {"Wait(0/0)", "that time would never end"},
      {"Tap(", "p.lua:1:"},
      {"Open('ActivityWindow') Open('PVPDuanWindow')\nTap('ActivityWindow', 'BtnGo')",
       R"(p.lua:2: Tap("ActivityWindow", "BtnGo"): )"},
      {"Open('PVPDuanWindow') Tap('PVPDuanWindow', 'rank2/gone')", "has no rank2/gone; rank2 has icon, title, points"},
      {"Open('PVPDuanWindow') Expect('PVPDuanWindow', 'rank2/points', '4')", R"(it reads "400")"},
  };
  for (const auto& [code, reason] : cases) {
    EXPECT_EQ(RunPlay(code), ExitStatus::PlayFailed) << code;
    EXPECT_THAT(errors.str(), HasSubstr(reason));
  }
}

TEST_F(CommandLineTest, APlayLogsTheErrorsThatItAnnouncesAndNoOthers) {
  const std::pair<const char*, const char*> cases[] = {
      {"Wait(0)\nComplain('lost') Wait(0)", "the log says lost"},
      {"ExpectError('lost') Complain('lost') Complain('torn')", "torn"},
      {"ExpectError('lost') Complain('lost') ExpectError('torn')", R"(p.lua: no error said "torn")"},
      {"pcall(Complain, 'lost') pcall(ExpectError, 'lost')", "lost"},
  };
  const std::string complain = "function Complain(text) Script(('GameEngine.LogError %q'):format(text)) end ";
  for (const auto& [code, reason] : cases) {
    EXPECT_EQ(RunPlay(complain + code), ExitStatus::PlayFailed) << code;
    EXPECT_THAT(errors.str(), HasSubstr(reason));
  }
  EXPECT_EQ(RunPlay(complain + "ExpectError('lost') Complain('a lost key') Complain('lost again')"), ExitStatus::Done)
      << errors.str();
}

TEST_F(CommandLineTest, APlayChoosesItsEditionAndOutlivesARestart) {
  EXPECT_EQ(RunPlay(R"(Screen(320, 180) Language("kr")
      assert(Script("left = 1 return {GameEngine.Instance.config.languageType}")[1] == 2)
      Restart()
      assert(Script("return left") == nil)
      Shot("small/first"))"),
            ExitStatus::Done)
      << errors.str();
  EXPECT_TRUE(exists(scratch / "shots/small/first.png"));
}

}  // namespace vextor::practice
