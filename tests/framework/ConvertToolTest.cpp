#include <gmock/gmock.h>

#include <cmath>

#include "framework/ConvertTool.h"
#include "tests/support/LogCapture.h"

namespace vextor {
namespace {

TEST(ConvertTool, ConvertsWhatItCan) {
  const LogCapture log;
  EXPECT_EQ(ConvertTool::ToInt(" +42 "), 42);
  EXPECT_EQ(ConvertTool::ToInt(2.5f), 2);
  EXPECT_EQ(ConvertTool::ToInt(3.5), 4);
  EXPECT_EQ(ConvertTool::ToInt(-2.5), -2);
  EXPECT_EQ(ConvertTool::ToFloat("1,234.5e1"), 12345);
  EXPECT_EQ(ConvertTool::ToFloatToInt("-3.9"), -3);
  EXPECT_EQ(ConvertTool::ToString(1 / 3.f), "0.3333333");
  EXPECT_TRUE(ConvertTool::CheckLongByteOne(-1, 63));
  EXPECT_FALSE(ConvertTool::CheckLongByteOne(-1, 64));
  EXPECT_THAT(log.lines, testing::IsEmpty());
}

TEST(ConvertTool, ReportsTheRestAndAnswersZero) {
  const LogCapture log;
  EXPECT_EQ(ConvertTool::ToInt("{4.2}"), 0);
  EXPECT_EQ(ConvertTool::ToInt(int64_t{2'147'483'648}), 0);
  EXPECT_EQ(ConvertTool::ToInt(std::nan("")), 0);
  EXPECT_EQ(ConvertTool::ToFloatToInt("1e20"), 0);
  EXPECT_EQ(ConvertTool::ToFloat(" "), 0);
  EXPECT_THAT(log.lines, testing::ElementsAre("[Error]:string 转 int失败！！！ 原值为{4.2}",
                                              "[Error]:long 转 int失败！！！ 原值为2147483648",
                                              "[Error]:double 转 int失败！！！ 原值为nan",
                                              "[Error]:float 转 int失败！！！ 原值为1e20",
                                              "[Error]:float 转 int失败！！！ 原值为 "));
}

}  // namespace
}  // namespace vextor
