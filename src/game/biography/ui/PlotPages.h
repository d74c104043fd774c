// What others may open of a plot that has been played.
#pragma once

namespace vextor {

struct PlotAchivesDataTable;

// These tell the player if there is nothing to see yet.
void OpenPlotMap(int plotId);
void OpenPlotCollection(int plotId);

void ShowEndingPicture(const PlotAchivesDataTable& ending);

}  // namespace vextor
