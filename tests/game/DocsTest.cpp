// The Lua examples in docs/, run as their readers would run them: those about plays are plays, all others are scripts.
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "practice/Play.h"
#include "tests/support/LogCapture.h"

namespace vextor::practice {

std::vector<std::string> LuaExamples(const Path& page) {
  constexpr std::string_view begin = "```lua\n", end = "```";
  const std::string text = ReadFile(page).value();
  std::vector<std::string> examples;
  for (size_t at = text.find(begin); at != text.npos; at = text.find(begin, at)) {
    at += begin.size();
    examples.push_back(text.substr(at, text.find(end, at) - at));
  }
  return examples;
}

class Docs : public testing::TestWithParam<const char*> {};

TEST_P(Docs, HaveExamplesThatRun) {
  const std::vector<std::string> examples = LuaExamples(PracticeWorld::Folder().parent_path() / "docs" / GetParam());
  EXPECT_THAT(examples, testing::Not(testing::IsEmpty()));
  for (const std::string& example : examples) {
    const LogCapture log;
    Play play({}, {});
    const bool signsIn = example.find("steps.login") != example.npos;
    if (!signsIn) play.Perform("require 'steps.login'('veteran') WaitFor 'MainCityWindow' Wait(8)").value();
    const bool isPlay = GetParam() == std::string_view("plays.md");
    const Result<> played = play.Perform(isPlay ? example : "Script [==[" + example + "]==]");
    EXPECT_TRUE(played) << played.error().reason << "\n" << example;
    const Result<> after = play.Perform("Wait(12) assert(not Shown('WarningWindow'), 'a request was not answered')");
    EXPECT_TRUE(after) << after.error().reason << "\n" << example;
  }
}

INSTANTIATE_TEST_SUITE_P(, Docs, testing::Values("plays.md", "scripts.md", "tables.md"));

}  // namespace vextor::practice
