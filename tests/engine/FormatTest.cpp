#include <gtest/gtest.h>

#include "engine/Format.h"

namespace vextor {
namespace {

TEST(Format, FillsWhatFitsAndLeavesTheRest) {
  const std::pair<const char*, const char*> cases[] = {
      {"{1}{0}{1}", "勇7勇"},       {"{0:D2}:{2:D3}", "07:-005"},       {"{3} {3:F2} {0:F1}", "0.1 0.10 7.0"},
      {"{{0}} {{{0}}}", "{0} {7}"}, {"{4} {x} {} {0", "{4} {x} {} {0"}, {R"({"gold": {0}})", R"({"gold": 7})"},
  };
  for (const auto& [format, expected] : cases) EXPECT_EQ(Format(format, 7, "勇", -5, 0.1f), expected) << format;
}

TEST(Format, ALongArgumentThatIsNamedThousandsOfTimesEndsTheText) {
  std::string format;
  while (format.size() < 1 << 20) format += "{0}";
  EXPECT_LT(Format(format, std::string(10'000, 'x')).size(), 2u << 20);
}

TEST(Format, WritesAmountsInDecimals) {
  EXPECT_EQ(Format("{0} {1} {2}", 100'000.f, 3e5, 1e15 * 9), "100000 300000 9000000000000000");
  EXPECT_EQ(Format("{0} {1} {2}", 0.1 + 0.2, 1'000'000 * 0.9, 0.00001), "0.3 900000 0.00001");
  EXPECT_EQ(Format("{0} {1}", 1234567890123456.0, -2.5f), "1234567890123456 -2.5");
}

}  // namespace
}  // namespace vextor
