// The entries of the help window.
#pragma once

#include "framework/tables/Table.h"

namespace vextor {

struct HelpConfigTableData {
  int id = 0;
  int maintitle = 0;  ///< the topic that it belongs to
  int subtitle = 0;
  int masterplatetype = 0;  ///< its layout
  std::string path;         ///< the page or popup that it explains
};

struct HelpConfigDataSet {
  static constexpr TableName table{"HelpConfigData", "helpConfigDataSet"};

  std::vector<HelpConfigTableData> HelpConfigList;
};

}  // namespace vextor
