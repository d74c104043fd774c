#include <gtest/gtest.h>

#include "engine/Capped.h"

namespace vextor {
namespace {

TEST(Capped, StopsAtTheEndThatItWouldPass) {
  EXPECT_EQ(CappedSum(INT32_MAX, 1), INT32_MAX);
  EXPECT_EQ(CappedSum(INT32_MIN, -1), INT32_MIN);
  EXPECT_EQ(CappedSum(INT32_MAX, INT32_MIN), -1);
  EXPECT_EQ(CappedDifference(INT32_MIN, 1), INT32_MIN);
  EXPECT_EQ(CappedDifference(0, INT32_MIN), INT32_MAX);
  EXPECT_EQ(CappedProduct(INT64_MIN, -1), INT64_MAX);
  EXPECT_EQ(CappedProduct(INT64_MAX, -2), INT64_MIN);
  EXPECT_EQ(CappedProduct(INT32_MAX, 2), 4'294'967'294);
  EXPECT_EQ(CappedInt(INT64_MIN), INT32_MIN);
}

}  // namespace
}  // namespace vextor
