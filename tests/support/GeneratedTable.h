// Makes up the file of any table set from nothing but its recipe. Every cell of row n holds n, in its own way.
#pragma once

#include <boost/json/serialize.hpp>
#include <boost/json/value.hpp>

#include "framework/tables/LoadedTable.h"
#include "tests/support/LogCapture.h"

namespace vextor {

class GeneratedTable {
 public:
  /// Rows are numbered from 1.
  GeneratedTable(const TableRecipe& recipe, int rowsPerList) {
    const LogCapture probing;
    const auto empty = recipe.load("{}");
    for (const TableList& list : empty->Lists()) {
      const JsonValue pattern = Pattern(recipe, list.name);
      auto& rows = lists[list.name].emplace_array();
      for (int n = 1; n <= rowsPerList; ++n) Fill(rows.emplace_back(pattern), "", n);
    }
  }

  std::string Text() const { return serialize(lists); }

  boost::json::object lists;
  size_t cellBytes = 0;  ///< what the rows take at the very least

 private:
  /// A row with one element in each of its lists. The loader tells the types: a bad value becomes the default.
  static JsonValue Pattern(const TableRecipe& recipe, std::string_view list) {
    const auto asLoaded = [&](const JsonValue& row) {
      const auto set = recipe.load(Format(R"({{"{0}": [{1}]}})", list, serialize(row)));
      return ParseJson(set->FindList(list)->RowJson(0)).value();
    };
    JsonValue row = asLoaded(nullptr);
    if (!row.is_object()) return row;
    for (auto& column : row.get_object()) {
      if (column.value().is_array()) column.value() = boost::json::array(1);
    }
    return asLoaded(row);
  }

  void Fill(JsonValue& cell, std::string_view column, int n) {
    if (cell.is_object()) {
      for (auto& member : cell.get_object()) Fill(member.value(), member.key(), n);
    } else if (cell.is_array()) {
      for (JsonValue& element : cell.get_array()) Fill(element, column, n);
      cellBytes += sizeof(std::vector<int>);
    } else if (cell.is_string()) {
      cell = TextFor(column, n);
      cellBytes += sizeof(std::string);
    } else if (cell.is_bool()) {
      cell = n % 2 == 1;
      cellBytes += sizeof(bool);
    } else {
      cell = n;
      cellBytes += sizeof(int);
    }
  }

  /// The few texts that a set looks into have to make sense.
  static std::string TextFor(std::string_view column, int n) {
    if (column == "window" || column == "windowName") return "ShopWindow";
    if (column == "contentType") return "DIALOG";
    if (column.find("time") != column.npos) return Format("{0}:{1:D2}", n / 60 % 24, n % 60);
    return Format("text {0}", n);
  }
};

}  // namespace vextor
