/*
 * Turns the loaded plot rows into the shapes the game reads and answers lookups on them. Complete
 * gathers a row's numbered columns into one list, and OnLoadFinished then enters rows into the
 * indexes by hero and by plot. The getters search those lists and indexes and pass both the key
 * and what they found to Overridable, which is where a script's replacement comes in. The indexes
 * are empty until OnLoadFinished has run, so lookups by hero or by plot depend on it.
 */
#include "game/biography/PlotTables.h"

#include "framework/tables/ScriptTables.h"
#include "framework/tables/TableLoader.h"

namespace vextor {

void PlotPointConectDataTable::Complete() {
  optionList = {{text1, vectortype1, param1, target1, condition1, conditionparameter1, conditiontext1},
                {text2, vectortype2, param2, target2, condition2, conditionparameter2, conditiontext2},
                {text3, vectortype3, param3, target3, condition3, conditionparameter3, conditiontext3},
                {text4, vectortype4, param4, target4, condition4, conditionparameter4, conditiontext4}};
  // Closes the gaps, so a position in the list is not the column number: with vectortypes 1, 0, 2,
  // 0 the third group of columns ends up at index 1. The dialog window numbers its buttons, and
  // the option it sends, by this position.
  std::erase_if(optionList, [](const PlotPointOptionData& option) { return option.vectortype == 0; });
}

void PlotUIConfigDataTable::Complete() {
  // Each point is paired with its own line pieces before unused slots are dropped, so the two
  // cannot slip apart.
  prePointList = {{beforepoint1, line1}, {beforepoint2, line2}, {beforepoint3, line3}, {beforepoint4, line4}};
  std::erase_if(prePointList, [](const PrePoint& earlier) { return earlier.prePoint == 0; });
}

const PlotMainDataTable* PlotDataSet::GetPlotMainDataTable(int id) const {
  return Overridable<&PlotDataSet::GetPlotMainDataTable>(id, PlotMainList.Find(id));
}

// Finds plots of type 0 only, because OnLoadFinished enters no others in this index.
const PlotMainDataTable* PlotDataSet::GetPlotMainDataTableByHero(int heroId) const {
  return Overridable<&PlotDataSet::GetPlotMainDataTableByHero>(heroId, biographyByHero.Find(heroId));
}

const PlotPointDisplayDataTable* PlotDataSet::GetPlotPointDisplayDataTable(int id) const {
  return Overridable<&PlotDataSet::GetPlotPointDisplayDataTable>(id, PlotPointDisplayList.Find(id));
}

RowSpan<PlotPointDisplayDataTable> PlotDataSet::GetPointList(int plotId) const {
  return Overridable<&PlotDataSet::GetPointList>(plotId, pointsByPlot.Find(plotId));
}

const PlotStoryInfoDataTable* PlotDataSet::GetPlotStoryInfoDataTable(int id) const {
  return Overridable<&PlotDataSet::GetPlotStoryInfoDataTable>(id, PlotStoryInfoList.Find(id));
}

const PlotPointConectDataTable* PlotDataSet::GetPlotPointConectDataTable(int id) const {
  return Overridable<&PlotDataSet::GetPlotPointConectDataTable>(id, PlotPointConectList.Find(id));
}

const PlotUIConfigDataTable* PlotDataSet::GetPlotUIConfigConectDataTable(int id) const {
  return Overridable<&PlotDataSet::GetPlotUIConfigConectDataTable>(id, PlotUIConfigList.Find(id));
}

RowSpan<PlotAchivesDataTable> PlotDataSet::GetAchievesList(int plotId) const {
  return Overridable<&PlotDataSet::GetAchievesList>(plotId, picturesByPlot.Find(plotId));
}

const PlotAchivesDataTable* PlotDataSet::GetAchivesData(int id) const {
  return Overridable<&PlotDataSet::GetAchivesData>(id, PlotAchivesList.Find(id));
}

void PlotDataSet::OnLoadFinished() {
  if (LetScriptMend<"PlotDataSet.OnLoadFinished">(*this)) {
    JsonFaults none;  // no list of this set minds a key that comes twice
    ForEachField(*this, [&](std::string_view, auto& field) {
      // Tested at compile time: a field without a `keys` member generates no call at all.
      if constexpr (requires { field.keys; }) CompleteRows(field, none);
    });
  }
  // The indexes are filled after the mending above, so they are built from the rows as the scripts
  // left them.
  for (const auto& plot : PlotMainList) {
    // Other types may carry a heroid too; entering them would let them compete with the hero's
    // biography for the same key.
    if (plot.type == 0) biographyByHero.Enter(plot.heroid, plot);
  }
  pointsByPlot.EnterAll(PlotPointDisplayList, &PlotPointDisplayDataTable::plotid);
  picturesByPlot.EnterAll(PlotAchivesList, &PlotAchivesDataTable::plotid);
}

template <>
constexpr LookUps lookUpsOf<PlotDataSet> = [](LuaExports& exports) {
  Offer<&PlotDataSet::GetPlotMainDataTable, &PlotDataSet::GetPlotMainDataTableByHero,
        &PlotDataSet::GetPlotPointDisplayDataTable, &PlotDataSet::GetPlotStoryInfoDataTable,
        &PlotDataSet::GetPlotPointConectDataTable, &PlotDataSet::GetPlotUIConfigConectDataTable,
        &PlotDataSet::GetAchivesData>(exports);
  // These two return a RowSpan, while those passed to Offer return a pointer to one row. A new
  // getter belongs with those of its own return type.
  OfferIfAny<&PlotDataSet::GetPointList, &PlotDataSet::GetAchievesList>(exports);
};
// Must stay below lookUpsOf<PlotDataSet>: a specialization has to be declared before anything
// instantiates the template for that type.
template struct TableLoader<PlotDataSet>;

}  // namespace vextor
