// How fast the layers of the city move.
#pragma once

#include "framework/tables/ConstantTables.h"

namespace vextor {

struct MainCityMoveData {
  int id = 0;
  std::string name;
  float speed = 0;
};

struct MainCityMoveDataSet {
  static constexpr TableName table{"MainCityMoveData", "mainCityMoveDataSet"};

  /// An unknown name is logged and reads as 1.
  float GetMoveSpeed(std::string_view name) const {
    const auto* row = moveDatas.FindOrReport(name);
    return row ? row->speed : 1;
  }

  void OnLoadFinished() { moveDatas.ReportDuplicates(); }

  NamedRows<MainCityMoveData> moveDatas;
};

}  // namespace vextor
