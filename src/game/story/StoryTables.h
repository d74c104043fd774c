// The dialogs of the story, the biographies and the tutorial, and who speaks them.
#pragma once

#include "framework/tables/Table.h"

namespace vextor {

/// Somebody else on the stage.
struct DialogTarget {
  int align = 0;
  int x = 0;
  int y = 0;
  int character = 0;
};

/// A line of a dialog.
struct StoryData {
  void Complete() {
    if (!dialogTargets.empty()) return;
    if (character1 != 0) dialogTargets.push_back({align1, x1, y1, character1});
    if (character2 != 0) dialogTargets.push_back({align2, x2, y2, character2});
  }

  int id = 0;
  int dialogId = 0;
  int align = 0;
  int x = 0;
  int y = 0;
  int character = 0;  ///< the speaker, a StoryCharacter
  int characterAniIn = 0;
  std::string spineAni;
  std::string frame;
  std::string text;  ///< the line itself, not a key
  int textAniIn = 0;
  int textAniOut = 0;
  std::string voice;
  int align1 = 0, x1 = 0, y1 = 0, character1 = 0;
  int align2 = 0, x2 = 0, y2 = 0, character2 = 0;
  std::vector<DialogTarget> dialogTargets;  ///< those of the two others that are not 0
};

struct StoryCharacter {
  int id = 0;
  std::string spine;
  int fashionid = 0;
  std::string pic;
  int faceLeft = 0;  ///< 1, or -1 to mirror; a factor of the width, so 0 shows nobody
  float scale = 0;
  std::string name;  ///< the name itself
  std::string frame;
};

struct StoryDataSet {
  static constexpr TableName table{"StoryData", "storyDataSet"};

  RowSpan<StoryData> GetStoryData(int dialogId) const { return linesByDialog.Find(dialogId); }
  const StoryCharacter* GetStoryCharacter(int id) const { return storyCharList.Find(id); }

  void OnLoadFinished() { linesByDialog.EnterAll(storyList, &StoryData::dialogId); }

  std::vector<StoryData> storyList;
  KeyedRows<StoryCharacter, &StoryCharacter::id, Duplicates::Reported> storyCharList;

  RowGroups<StoryData> linesByDialog;
};

}  // namespace vextor
