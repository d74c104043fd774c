#include "game/bag/DropTables.h"

#include "framework/tables/TableLoader.h"

namespace vextor {

IItem DropBoxTableData::AsItem() const {
  return {.itemId = id, .icon = Icon, .name = name, .des = description, .quality = colorQuality, .maxValue = -1};
}

void DropBoxTableData::Complete() {
  if (!showList.empty()) return;
  AppendRewardColumns(showList, {{showItem1, showNum1},
                                 {showItem2, showNum2},
                                 {showItem3, showNum3},
                                 {showItem4, showNum4},
                                 {showItem5, showNum5},
                                 {showItem6, showNum6},
                                 {showItem7, showNum7},
                                 {showItem8, showNum8},
                                 {showItem9, showNum9},
                                 {showItem10, showNum10}});
}

std::vector<BoxShowItem> DropBoxTableData::Preview(int exampleCount) const {
  std::vector<BoxShowItem> preview = showList;
  if (preview.empty()) {
    for (const int item : example) preview.push_back({item, exampleCount});
  }
  return preview;
}

std::vector<BoxShowItem> DropDataSet::PreviewOf(int boxId) const {
  const DropBoxTableData* box = GetDropBoxData(boxId);
  return box ? box->Preview() : std::vector<BoxShowItem>();
}

template <>
constexpr LookUps lookUpsOf<DropDataSet> = Offer<&DropDataSet::GetDropBoxData, &DropDataSet::GetDropDataData>;
template struct TableLoader<DropDataSet>;

template <>
constexpr LookUps lookUpsOf<DropBuffDataSet> = Offer<&DropBuffDataSet::GetDropBuffByID>;
template struct TableLoader<DropBuffDataSet>;

}  // namespace vextor
