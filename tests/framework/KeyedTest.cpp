#include <gmock/gmock.h>

#include "framework/Keyed.h"

namespace vextor {
namespace {

struct Entry {
  int id;
  char letter;
};

TEST(Keyed, KeepsTheOrderOfArrivalThroughReplacingAndErasing) {
  Keyed<Entry, &Entry::id> entries;
  entries.Refill(std::vector<Entry>{{9, 'a'}, {3, 'b'}, {7, 'c'}, {9, 'A'}});
  EXPECT_FALSE(entries.Set({7, 'C'}));
  EXPECT_TRUE(entries.Set({1, 'd'}));
  entries.Erase(3);
  entries.Erase(3);

  std::string letters;
  for (const Entry& entry : entries) letters += entries.Find(entry.id)->letter;
  EXPECT_EQ(letters, "ACd");
  EXPECT_EQ(entries.Find(3), nullptr);
}

}  // namespace
}  // namespace vextor
