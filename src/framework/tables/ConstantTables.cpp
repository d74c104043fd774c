#include "framework/tables/ConstantTables.h"

#include "framework/tables/ConstantDataTool.h"
#include "framework/tables/TableLoader.h"

namespace vextor {

int ConstantDataSet::GetConststar_limit(int level) const {
  const int* limit = RowAt(star_limit, int64_t{level} - 1);
  return limit ? *limit : 0;
}

void ConstantDataSet::OnLoadFinished() {
  constantDatas.ReportDuplicates();
  constantLocalDatas.ReportDuplicates("Local");
  if (constantDatas.empty()) return;  // a missing file has been reported
  const ConstantData* limits = GetConstantDataByName("star_limit");
  if (limits) star_limit = ConstantDataTool::ParseListInt(limits->name, limits->value);
}

const std::string* ConstDataSet::GetConstValue(std::string_view key) const {
  const auto position = constDataDic.Position(key);
  return position ? &dicValue[*position] : nullptr;
}

void ConstDataSet::OnLoadFinished() {
  if (dicKey.size() != dicValue.size()) {
    LogSystem::Error("{0}: {1} keys but {2} values", table.asset, dicKey.size(), dicValue.size());
  }
  for (size_t i = 0; i < std::min(dicKey.size(), dicValue.size()); ++i) {
    constDataDic.Enter(dicKey[i], i, Duplicates::LaterWins);
  }
}

template <>
constexpr LookUps lookUpsOf<ConstantDataSet> =
    Offer<&ConstantDataSet::GetConstantDataByName, &ConstantDataSet::GetConstantLocalDataByName,
          &ConstantDataSet::GetDropDataData, &ConstantDataSet::GetConststar_limit>;
template struct TableLoader<ConstantDataSet>;

template <>
constexpr LookUps lookUpsOf<ConstDataSet> = Offer<&ConstDataSet::GetConstValue>;
template struct TableLoader<ConstDataSet>;

}  // namespace vextor
