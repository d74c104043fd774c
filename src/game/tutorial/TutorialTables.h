// The forced guides, the soft guides and the hints after a lost battle. The rows name kinds of conditions and steps;
// the tutorial gives these their behaviour.
#pragma once

#include "framework/tables/Table.h"

namespace vextor {

enum class GuideConditionEnum {
  END_STORY = 1,
  OPEN_WINDOW,
  OPEN_EF_WINDOW,
  LEVEL_END,
  FIRST_OPEN_WINDOW,
  LEVEL_UP,
  TOWER_FINISH,
  LEVEL_PASS,
  SEARCH_GOD,
  SYSTEM_OPEN,
};

enum class SoftGuideConditionEnum { STAGE_BETWEEN, LEVEL_BETWEEN, FIRST_OPEN_WINDOW };

enum class GuideContentEnum {
  GO_WINDOW = 1,
  GO_MAINCITY,
  DIALOG,
  ENTRANCE_UNLOCK,
  LABORER,
  SCROLL_MAINCITY,
  ENTRANCE_TIP,
  FORCE_GO,
  FORCE_TOUCH,
  PIC_EXPLAIN,
  GO_LUAWINDOW,
  SCROLL_MAINMAP,
  SDK_COMPLETE_TUR,
};

/// A condition's kind with its two parameters, which point into the row.
template <class Kind>
struct ConditionCell {
  Kind kind;
  std::string_view first, second;
};

/// A forced guide. Their chain begins at the id 99999.
struct GuideData {
  /// Those of the three that are the exact name of a kind.
  std::vector<ConditionCell<GuideConditionEnum>> Conditions() const;

  int id = 0;
  int nextid = 0;
  int priority = 0;
  std::vector<int> contentList;  ///< its steps, GuideContentData
  std::string condition1;
  std::string param11, param12;
  std::string condition2;
  std::string param21, param22;
  std::string condition3;
  std::string param31, param32;
};

/// A step of a guide.
struct GuideContentData {
  std::optional<GuideContentEnum> Kind() const;

  int id = 0;
  std::string contentType;  ///< the exact name or the number of its kind
  std::string param1, param2, param3, param4, param5, param6;
};

struct SoftGuideData {
  std::vector<ConditionCell<SoftGuideConditionEnum>> Conditions() const;

  int id = 0;
  int priority = 0;
  std::vector<int> contentList;  ///< its steps, SoftGuideContentData
  std::string condition1;
  std::string param11, param12;
  std::string condition2;
  std::string param21, param22;
  std::string condition3;
  std::string param31, param32;
};

struct SoftGuideContentData {
  int id = 0;
  std::string contentType;
  std::string param1, param2, param3, param4, param5, param6;
};

/// A hint after a lost battle.
struct FailGuideData {
  int id = 0;
  TextId title = 0;
  TextId des = 0;
  std::string pic;  ///< in the package "BattleUI"
  TextId button = 0;
  std::string jump;
};

struct GuideDataSet {
  static constexpr TableName table{"GuideData", "guideDataSet"};

  /// Null also for a row of no known kind.
  const GuideContentData* GetContent(int id) const;

  /// Without the steps that GetContent does not know, which were reported at loading.
  std::vector<const GuideContentData*> GetContents(const GuideData& guide) const;

  void OnLoadFinished();

  KeyedRows<GuideContentData, &GuideContentData::id, Duplicates::Reported> guideContentList;
  KeyedRows<GuideData, &GuideData::id, Duplicates::Reported> guideList;
  KeyedRows<SoftGuideData, &SoftGuideData::id, Duplicates::Reported> softguideList;
  std::vector<SoftGuideContentData> softguideContentList;
  std::vector<FailGuideData> failguideList;
};

}  // namespace vextor
