// The heroes' biographies: branching stories on a map of points. A point runs story steps, and a step offers choices.
#pragma once

#include "framework/tables/Table.h"

namespace vextor {

struct PlotMainDataTable {
  int id = 0;
  int sort = 0;
  int type = 0;  ///< 0: the biography of the hero `heroid`
  TextId name = 0;
  std::string smallpic;
  std::string pic;
  int heroid = 0;
  int num = 0;
  int difficult = 0;
  int limit = 0;
  std::string window;
  int startpointid = 0;
  int maxmapreward = 0;
  std::vector<int> adviselevel;
};

/// A point on the map.
struct PlotPointDisplayDataTable {
  int id = 0;
  int plotid = 0;
  int pointid = 0;
  TextId name = 0;
  std::string pic;
  int hide = 0;
  int start = 0;
  int reward = 0;
  int enddisplay = 0;
  int important = 0;
  int startstoryid = 0;
  int des = 0;
};

/// A story step.
struct PlotStoryInfoDataTable {
  int id = 0;
  int storygroup = 0;
  int pointid = 0;
  int storytype = 0;
  std::vector<int> levelid;
  int questiontext = 0;
  bool autoenter = false;
  std::string inscreen;
  std::string outscreen;
  std::string backgroundmusic;
  float volume = 0;
  std::string backgroundpicture;
  std::string rolepicture;
  int leveldes = 0;
  int endtitle = 0;
  int enddes = 0;
  bool important = false;
  bool endstory = false;
  int directconnect = 0;
  int windes = 0;
  int losedes = 0;
  int ignoreherolimitbattle = 0;
};

struct PlotPointOptionData {
  TextId text = 0;
  int vectortype = 0;
  std::string param;
  int target = 0;
  int condition = 0;
  std::string conditionparameter;
  int conditiontext = 0;
};

/// The choices after a story step.
struct PlotPointConectDataTable {
  void Complete();

  int id = 0;  ///< the step's
  int plotpointid = 0;
  int type = 0;
  bool affect = false;
  int text1 = 0, vectortype1 = 0;
  std::string param1;
  int target1 = 0, condition1 = 0;
  std::string conditionparameter1;
  int conditiontext1 = 0;
  int text2 = 0, vectortype2 = 0;
  std::string param2;
  int target2 = 0, condition2 = 0;
  std::string conditionparameter2;
  int conditiontext2 = 0;
  int text3 = 0, vectortype3 = 0;
  std::string param3;
  int target3 = 0, condition3 = 0;
  std::string conditionparameter3;
  int conditiontext3 = 0;
  int text4 = 0, vectortype4 = 0;
  std::string param4;
  int target4 = 0, condition4 = 0;
  std::string conditionparameter4;
  int conditiontext4 = 0;
  std::vector<PlotPointOptionData> optionList;  ///< those of the four whose `vectortype` is not 0
};

/// A picture to be collected.
struct PlotAchivesDataTable {
  int id = 0;  ///< its point's
  int plotid = 0;
  std::string pic;
  std::string smallpic;
  int name = 0;
};

/// An earlier point, and the pieces of line that lead from it.
struct PrePoint {
  int prePoint = 0;
  std::vector<std::string> lineList;
};

/// How a point is drawn.
struct PlotUIConfigDataTable {
  void Complete();

  int id = 0;
  std::string uiname;
  int beforepoint1 = 0;
  std::vector<std::string> line1;
  int beforepoint2 = 0;
  std::vector<std::string> line2;
  int beforepoint3 = 0;
  std::vector<std::string> line3;
  int beforepoint4 = 0;
  std::vector<std::string> line4;
  std::vector<PrePoint> prePointList;  ///< those of the four whose point is not 0
};

/// Scripts may replace each of its functions.
struct PlotDataSet {
  static constexpr TableName table{"PlotData", "plotDataSet"};

  const PlotMainDataTable* GetPlotMainDataTable(int id) const;
  const PlotMainDataTable* GetPlotMainDataTableByHero(int heroId) const;
  const PlotPointDisplayDataTable* GetPlotPointDisplayDataTable(int id) const;
  RowSpan<PlotPointDisplayDataTable> GetPointList(int plotId) const;
  const PlotStoryInfoDataTable* GetPlotStoryInfoDataTable(int id) const;
  const PlotPointConectDataTable* GetPlotPointConectDataTable(int id) const;
  const PlotUIConfigDataTable* GetPlotUIConfigConectDataTable(int id) const;
  RowSpan<PlotAchivesDataTable> GetAchievesList(int plotId) const;
  const PlotAchivesDataTable* GetAchivesData(int id) const;

  void OnLoadFinished();

  KeyedRows<PlotMainDataTable> PlotMainList;
  KeyedRows<PlotPointDisplayDataTable> PlotPointDisplayList;
  KeyedRows<PlotStoryInfoDataTable> PlotStoryInfoList;
  KeyedRows<PlotPointConectDataTable> PlotPointConectList;
  KeyedRows<PlotAchivesDataTable> PlotAchivesList;
  KeyedRows<PlotUIConfigDataTable> PlotUIConfigList;

  RowIndex<PlotMainDataTable> biographyByHero;
  RowGroups<PlotPointDisplayDataTable> pointsByPlot;
  RowGroups<PlotAchivesDataTable> picturesByPlot;
};

}  // namespace vextor
