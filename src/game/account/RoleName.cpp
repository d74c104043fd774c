#include "game/account/RoleName.h"

#include "engine/Random.h"
#include "engine/Utf8.h"
#include "framework/tables/MaskWordDataSet.h"
#include "game/account/AccountTables.h"

namespace vextor {
namespace {

constexpr size_t fewestLetters = 2, mostLetters = 14;
constexpr int mostDraws = 49;

constexpr std::pair<char32_t, char32_t> allowedRanges[] = {
    {'0', '9'}, {'A', 'Z'}, {'a', 'z'}, {0x0800, 0x9FA5}, {0xAC00, 0xD7FF}};

bool IsAllowed(char32_t letter) {
  return std::ranges::any_of(allowedRanges,
                             [=](auto range) { return letter >= range.first && letter <= range.second; });
}

}  // namespace

bool IsWellFormedRoleName(std::string_view name) {
  const std::u32string letters = ToCodePoints(name);
  return letters.size() >= fewestLetters && letters.size() <= mostLetters && letters.front() > '9' &&
         std::ranges::all_of(letters, IsAllowed);
}

std::optional<std::string> RandomRoleName() {
  using Row = RandomNameTableData;
  const auto& rows = Table<RandomNameDataSet>().RandomNameList;
  for (int draw = 0; draw < mostDraws && !rows.empty(); ++draw) {
    std::string name;
    int parts = 0;
    for (const auto column : {&Row::firstname, &Row::middlename, &Row::lastname}) {
      const std::string& part = rows[Random::Range(0, static_cast<int>(rows.size()))].*column;
      name += part;
      parts += !part.empty();
    }
    if (parts >= 2 && !MaskWordDataSet::Instance().IsMaskWord(name)) return name;
  }
  return std::nullopt;
}

}  // namespace vextor
