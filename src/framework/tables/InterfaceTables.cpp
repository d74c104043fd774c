#include "framework/tables/InterfaceTables.h"

#include "engine/LogSystem.h"
#include "engine/Random.h"
#include "framework/script/NamedWindow.h"
#include "framework/tables/ScriptTables.h"
#include "framework/tables/TableLoader.h"

namespace vextor {
namespace {

template <class Row>
const Row* DrawRow(const RowGroups<Row>& rowsByGroup, const std::vector<int>& groups) {
  if (groups.empty()) return nullptr;
  const RowSpan<Row> rows = rowsByGroup.Find(Random::Pick(groups));
  return rows.empty() ? nullptr : Random::Pick(rows);
}

}  // namespace

std::optional<int> WindowKey::Named(std::string_view name) {
  if (const auto page = WindowNamed<WindowPage>(name)) return Of(*page);
  const auto popup = WindowNamed<EnforceWindowPage>(name);
  return popup ? std::optional(Of(*popup)) : std::nullopt;
}

std::string WindowMusicDataSet::Draw(int windowKey) const {
  const auto* row = byWindow.Find(windowKey);
  return row && !row->musicList.empty() ? Random::Pick(row->musicList) : "";
}

bool WindowMusicDataSet::IsMainCityMusic(std::string_view music) const {
  const auto* row = byWindow.Find(WindowKey::Of(WindowPage::MainCityWindow));
  return row && std::ranges::count(row->musicList, music) > 0;
}

void WindowMusicDataSet::OnLoadFinished() {
  for (const WindowMusicData& row : windowMusicData) {
    const auto key = WindowKey::Named(row.windowName);
    if (key) byWindow.Enter(*key, row);
    if (!key) LogSystem::Error("{0} id {1}: there is no window {2}", table.asset, row.id, row.windowName);
  }
}

std::string LoadingDataSet::RandLoadingPicStr(const std::vector<int>& groups) const {
  const auto* row = DrawRow(picturesByGroup, groups);
  return row ? row->des : "";
}

TextId LoadingDataSet::RandLoadingTipsDes(const std::vector<int>& groups) const {
  const auto* row = DrawRow(tipsByGroup, groups);
  return row ? row->des : 0;
}

void LoadingDataSet::OnLoadFinished() {
  picturesByGroup.EnterAll(LoadingPicList, &LoadingPicTableData::group);
  tipsByGroup.EnterAll(LoadingTipsList, &LoadingTipsTableData::group);
}

std::string SpineReplaceDataSet::GetReplaceName(std::string_view name) const {
  const auto* row = spineList.Find(name);
  return row ? row->replaceSpine : std::string(name);
}

template <>
constexpr LookUps lookUpsOf<WindowPageDataSet> = Offer<&WindowPageDataSet::GetWindowPageData>;
template struct TableLoader<WindowPageDataSet>;

template <>
constexpr LookUps lookUpsOf<WindowMusicDataSet> = [](LuaExports& exports) {
  Offer<&WindowMusicDataSet::Draw, &WindowMusicDataSet::IsMainCityMusic>(exports);
  exports.Export(typeName<WindowMusicDataSet>)
      .Function("GetWindowMusicData", [](const LuaTable& /*self*/, const LuaValue& window) {
        return AskForWindow(window, [](auto number) { return Table<WindowMusicDataSet>().GetWindowMusicData(number); });
      });
};
template struct TableLoader<WindowMusicDataSet>;

template <>
constexpr LookUps lookUpsOf<LoadingDataSet> = [](LuaExports& exports) {
  Offer<&LoadingDataSet::GetLoadingPicData, &LoadingDataSet::GetLoadingTipsData, &LoadingDataSet::RandLoadingTipsDes>(
      exports);
  OfferIfAny<&LoadingDataSet::RandLoadingPicStr>(exports);
};
template struct TableLoader<LoadingDataSet>;

template <>
constexpr LookUps lookUpsOf<SpineReplaceDataSet> = Offer<&SpineReplaceDataSet::GetReplaceName>;
template struct TableLoader<SpineReplaceDataSet>;

}  // namespace vextor
