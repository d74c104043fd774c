#include <gmock/gmock.h>

#include "engine/Reflect.h"

namespace vextor {
namespace {

struct Letter {
  struct Stamp {};
  enum class Kind { Plain, Sealed };

  void Open() {}

  int64_t guid = 0;
  std::string title;
  std::vector<int> item_ids2;
  Stamp Stamp_;
};

TEST(Reflect, NamesFieldsTypesAndMembers) {
  EXPECT_THAT(fieldNames<Letter>, testing::ElementsAre("guid", "title", "item_ids2", "Stamp_"));
  EXPECT_EQ(typeName<Letter>, "Letter");
  EXPECT_EQ(typeName<Letter::Stamp>, "Stamp");
  EXPECT_EQ(nameOf<&Letter::Open>, "Open");
  EXPECT_EQ(nameOf<&Letter::title>, "title");
  EXPECT_EQ(nameOf<Letter::Kind::Sealed>, "Sealed");
}

TEST(Reflect, HandsOutTheFieldsThemselves) {
  Letter letter;
  ForEachField(letter, []<class T>(std::string_view name, T& field) {
    if constexpr (std::is_same_v<T, std::string>) field = name;
  });
  EXPECT_EQ(letter.title, "title");
}

}  // namespace
}  // namespace vextor
