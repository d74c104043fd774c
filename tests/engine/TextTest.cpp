#include <gmock/gmock.h>

#include "engine/Text.h"

namespace vextor {
namespace {

TEST(Text, OnlyAWholeNumberThatFitsIsRead) {
  EXPECT_EQ(ParseNumber<int>(" +12\t"), 12);
  EXPECT_EQ(ParseNumber<int>("-2147483648"), INT32_MIN);
  EXPECT_EQ(ParseNumber<float>("-1.5e2"), -150);
  for (const char* text : {"", " ", "+", "+-1", "1 2", "1.0", "0x10", "2147483648"})
    EXPECT_FALSE(ParseNumber<int>(text)) << text;
  for (const char* text : {"nan", "inf", "1e99", "1,5"}) EXPECT_FALSE(ParseNumber<float>(text)) << text;
}

TEST(Text, EmptyPiecesCountAndReplacementsAreNotSearchedAgain) {
  EXPECT_THAT(Split(",a,,b,", ','), testing::ElementsAre("", "a", "", "b", ""));
  EXPECT_EQ(ReplaceAll("aaab", "aa", "aaa"), "aaaab");
  EXPECT_EQ(ReplaceAll("ab", "", "x"), "ab");
}

}  // namespace
}  // namespace vextor
