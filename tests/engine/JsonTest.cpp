#include <boost/json/value.hpp>
#include <gmock/gmock.h>

#include <map>

#include "engine/Geometry.h"
#include "engine/Json.h"

namespace vextor {
namespace {

using testing::ElementsAre;

enum class Stance { Calm, Fierce, Asleep = 100 };

struct Limb {
  std::string name;
  std::vector<Limb> limbs;
  bool operator==(const Limb&) const = default;
};

struct Beast {
  int level = 1;
  uint8_t stars = 0;
  int64_t guid = 0;
  float speed = 0;
  bool tame = false;
  Stance stance = Stance::Calm;
  Vec2 place;
  Color coat;
  std::optional<int> owner;
  std::array<int, 2> skills{};
  std::vector<bool> seen;
  std::map<int, std::string> cries;
  std::map<std::string, Limb> body;
  JsonValue extra;
  bool operator==(const Beast&) const = default;
};

std::vector<std::string> Texts(const JsonFaults& faults) {
  std::vector<std::string> texts;
  for (const JsonFault& fault : faults) texts.push_back(fault.Text());
  return texts;
}

TEST(Json, ARecordSurvivesWritingAndReading) {
  const Beast beast{-7,
                    255,
                    INT64_MAX,
                    0.1f,
                    true,
                    Stance::Asleep,
                    {3, 4},
                    Color::Rgb(0x123456),
                    0,
                    {5, 6},
                    {true, false},
                    {{-1, "\"嗷\"\n"}, {2, "{"}},
                    {{"7", {"tail:null", {{"tip"}}}}},
                    {1, "two"}};
  EXPECT_EQ(FromJson<Beast>(ToJson(beast), UnknownMembers::Report).value(), beast);
  EXPECT_EQ(FromJson<Beast>(ToJson(Beast{})).value(), Beast{});
  EXPECT_EQ(ToJson(Vec2{0.1f, 2}), R"({"x":0.1,"y":2})");
}

TEST(Json, ReadsWhatPeopleWrite) {
  const auto beast = FromJson<Beast>(
      "\xEF\xBB\xBF"
      R"({ // a comment
    "coat": "#FF000080", "stance": "fierce", "place": [3, 4], "level": null, "mood": 3, })");
  EXPECT_EQ(beast.value(), (Beast{.stance = Stance::Fierce, .place{3, 4}, .coat = Color::Rgb(0xFF0000, 128 / 255.f)}));
}

TEST(Json, ReportsEveryBadValueAndReadsTheRest) {
  Beast beast;
  const auto faults = ReadJson(R"({"level": 1.5, "stars": 256, "guid": 9, "speed": 1e99, "stance": "shy",
      "coat": "#12", "owner": "me", "skills": [1, 2, 3], "cries": {"x": "a", "4": "b"}, "mood": 3,
      "body": {"arm": {"limbs": [{}, {"name": 5}]}}})",
                               beast, UnknownMembers::Report);
  EXPECT_THAT(Texts(faults),
              ElementsAre("level: not a whole number: 1.5", "stars: out of range: 256", "speed: out of range: 1e+99",
                          "stance: not one of the choices: \"shy\"", "coat: not a colour: \"#12\"",
                          "owner: not a number: \"me\"", "skills[2]: one too many: 3", "cries.x: not a number: \"x\"",
                          "mood: unknown name: 3", "body.arm.limbs[1].name: not a text: 5"));
  EXPECT_EQ(beast, (Beast{.guid = 9, .skills{1, 2}, .cries{{4, "b"}}, .body{{"arm", {"", {{}, {}}}}}}));
}

TEST(Json, ASyntaxErrorNamesItsLine) {
  EXPECT_EQ(ParseJson("{\n\"a\": 1\n\"b\": 2}").error().reason, "line 3: syntax error");
  for (const std::string& text : {std::string(), std::string("{} x"), std::string(1000, '[')}) {
    EXPECT_FALSE(FromJson<Beast>(text)) << text;
  }
}

}  // namespace
}  // namespace vextor
