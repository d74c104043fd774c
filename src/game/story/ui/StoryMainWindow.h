// The chapters of the story. One whose story has not been heard shows its cover, the others their map.
#pragma once

#include "framework/windows/PageWindow.h"
#include "game/story/ui/ChapterMap.h"

namespace vextor {

class StoryMainWindow : public PageWindow {
  void OnInit() override;
  void OnShown() override;
  void OnHide() override;
  void InitData(const EventArgs& args) override;
  void Refresh() override;
  void RecoverBackup(FightEndParam param) override;

  void ListChapters();
  void SelectInList() const;
  bool OpenNewChapter();
  void ShowChapter();
  void ShowCover();
  void OnStart();
  void Tell(const LevelStoryData* step, bool firstIn) const;
  Routine UnlockEffect();
  const LevelChapterData* Chapter() const;
  const LevelStoryData* FirstStep() const;

  std::optional<int> curChapterIndex_;
  std::optional<ChapterMap> map_;
};

}  // namespace vextor
