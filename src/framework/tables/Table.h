// What a table set is made of, and how it is reached: Table<HeroDataSet>().GetHeroData(id). See docs/tables.md.
//
// A set is a plain struct with a `static constexpr TableName table`. Its vectors and KeyedRows are filled from the
// file; then each row's Complete() runs, the keys are entered and the set's OnLoadFinished() builds the rest, where
// there are such. Nothing changes afterwards, and rows stay where they are until the client restarts.
#pragma once

#include <algorithm>
#include <functional>
#include <optional>
#include <span>
#include <string>
#include <unordered_map>
#include <vector>

namespace vextor {

/// A column that names a text of DescriptionDataSet.
using TextId = int;

enum class TableFolder { Region, Common };

struct TableName {
  std::string_view asset;
  std::string_view field = {};  ///< what scripts call the set; one without is not loaded until somebody asks for it
  TableFolder folder = TableFolder::Region;
};

/// Which of two rows with the same key a look-up answers. The list keeps both.
enum class Duplicates {
  LaterWins,
  FirstWins,
  Reported,  ///< a mistake in the file; the first wins
};

struct KeyPart {
  int value;
  unsigned factor = 1;
};

/// Several columns in one key: {{star, 1000}, {level}}. The numbers may come from outside, so the sum wraps around.
constexpr int CombinedKey(std::initializer_list<KeyPart> parts) {
  unsigned key = 0;
  for (const KeyPart& part : parts) key += part.value * part.factor;
  return static_cast<int>(key);
}

/// Where each key's row stands in its list.
class RowKeys {
 public:
  std::optional<size_t> Position(int key) const;
  std::optional<size_t> Position(std::string_view key) const;

  /// False when the key had a row already.
  bool Enter(int key, size_t position, Duplicates rule);
  bool Enter(const std::string& key, size_t position, Duplicates rule);

 private:
  struct TextHash : std::hash<std::string_view> {
    using is_transparent = void;
  };

  std::unordered_map<int, size_t> numbers_;
  std::unordered_map<std::string, size_t, TextHash, std::equal_to<>> texts_;
};

/// Rows in the order of the file, found by `key`: a column, or a member function that combines several.
template <class Row, auto key = &Row::id, Duplicates rule = Duplicates::LaterWins>
struct KeyedRows : std::vector<Row> {
  static constexpr Duplicates duplicates = rule;
  static decltype(auto) KeyOf(const Row& row) { return std::invoke(key, row); }

  /// Null when no row has that key.
  const Row* Find(const auto& wanted) const {
    const auto position = keys.Position(wanted);
    return position ? &(*this)[*position] : nullptr;
  }

  RowKeys keys;
};

/// A further way to find the rows of a list, built in OnLoadFinished().
template <class Row>
class RowIndex {
 public:
  void Enter(int key, const Row& row, Duplicates rule = Duplicates::LaterWins) {
    if (keys_.Enter(key, rows_.size(), rule) || rule == Duplicates::LaterWins) rows_.push_back(&row);
  }
  void EnterAll(const std::vector<Row>& rows, int Row::*column, Duplicates rule = Duplicates::LaterWins) {
    for (const Row& row : rows) Enter(row.*column, row, rule);
  }

  const Row* Find(int key) const {
    const auto position = keys_.Position(key);
    return position ? rows_[*position] : nullptr;
  }

 private:
  RowKeys keys_;
  std::vector<const Row*> rows_;
};

/// Some rows of a list, in its order.
template <class Row>
using RowSpan = std::span<const Row* const>;

/// The rows of a list that share a key, built in OnLoadFinished().
template <class Row>
class RowGroups {
 public:
  void Enter(int key, const Row& row) {
    if (keys_.Enter(key, groups_.size(), Duplicates::FirstWins)) groups_.emplace_back();
    groups_[*keys_.Position(key)].push_back(&row);
  }
  void EnterAll(const std::vector<Row>& rows, int Row::*column) {
    for (const Row& row : rows) Enter(row.*column, row);
  }

  /// Empty when no row has that key.
  RowSpan<Row> Find(int key) const {
    const auto position = keys_.Position(key);
    return position ? RowSpan<Row>(groups_[*position]) : RowSpan<Row>();
  }

 private:
  RowKeys keys_;
  std::vector<std::vector<const Row*>> groups_;
};

/// The first row that passes the test, or null.
template <class Row>
const Row* FirstRow(const std::vector<Row>& rows, const auto& test) {
  const auto found = std::find_if(rows.begin(), rows.end(), test);
  return found == rows.end() ? nullptr : &*found;
}

template <class Row>
std::vector<const Row*> RowsWhere(const std::vector<Row>& rows, const auto& test) {
  std::vector<const Row*> found;
  for (const Row& row : rows) {
    if (test(row)) found.push_back(&row);
  }
  return found;
}

/// A column of a row that may be missing; 0 or empty then.
template <class Row, class Value>
Value ValueOf(const Row* row, Value Row::*column) {
  return row ? row->*column : Value{};
}

/// The row at a position counted from 0, or null.
template <class Row>
const Row* RowAt(const std::vector<Row>& rows, int64_t position) {
  return position >= 0 && position < std::ssize(rows) ? &rows[position] : nullptr;
}

struct TableRecipe;

/// Defined in TableLoader.h.
template <class Set>
struct TableLoader {
  static const TableRecipe& Recipe();
};

namespace table_detail {

template <class Set>
inline const Set* loaded = nullptr;

void LoadIfKnown(std::string_view asset);
[[noreturn]] void Unavailable(std::string_view asset);

}  // namespace table_detail

/// Null until the resources are up to date, for the few who may run before that.
template <class Set>
const Set* FindTable() {
  if (!table_detail::loaded<Set>) table_detail::LoadIfKnown(Set::table.asset);
  return table_detail::loaded<Set>;
}

/// A set whose file is missing is empty.
template <class Set>
const Set& Table() {
  const Set* set = FindTable<Set>();
  if (!set) table_detail::Unavailable(Set::table.asset);
  return *set;
}

}  // namespace vextor
