#include "game/story/ui/ChapterWidgets.h"

#include "engine/scene/ParticleEffect.h"
#include "framework/resources/AssetPath.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/common/ui/UITool.h"
#include "game/hero/HeroTables.h"
#include "game/player/ServerDataManager.h"
#include "game/story/Campaign.h"
#include "game/story/ServerSceneData.h"
#include "game/team/LevelTeamArgs.h"

namespace vextor {
namespace {

constexpr Color WhiteOrGrey(bool white) { return white ? Color{} : Color{0.5f, 0.5f, 0.5f}; }

}  // namespace

void ChooseTeamFor(int levelId) {
  Windows().GoToPage(WindowPage::NormalPVETeamWindow, LevelTeamArgs{.sceneId = levelId});
}

void StoryChapterButton::Init(const LevelChapterData& chapter) {
  const ServerSceneData& scenes = Mirror<ServerSceneData>();
  const LevelLock lock = scenes.ChapterIsLock(chapter);
  ShowLock(lock != LevelLock::Open);
  ShowUnlockTip(lock != LevelLock::Open && lock != LevelLock::Story);
  ui.Page("difficulty", scenes.GetChapterDiffculty(chapter));
  ui["chapterNum"].Text(LocalizedDataTool::GetString(chapter.chapterNum));
  ui["chapterName"].Text(LocalizedDataTool::GetString(chapter.chapterName));
}

void StoryChapterButton::PlayUnlock() const {
  const Node holder = ui["pos"].Host(std::make_shared<ParticleEffect>(AssetPath::SceneEffect("ui_guanqia_jiesuo")));
  ui.Play("chapterunlock", [holder] { holder.Clear(); });
}

void StoryLevelBox::Init(BoxStatus state) const {
  const bool ready = state == BOX_STATUS_MAY;
  ui.Show(state != BOX_STATUS_ALREADY).Page("state", ready ? 1 : 0)["redDot"].Show(ready);
}

void StoryLevelButton::Init(const LevelInfoData* level, State state, std::function<void(int)> select) const {
  ui.Page("state", static_cast<int>(state)).Play("open").Click([level, select = std::move(select)] {
    if (!level || Refused(WhyLocked(*level))) return;
    ChooseTeamFor(level->id);
    if (select) select(level->id);
  });
}

void StoryMainComboBox::Init(std::vector<Entry> entries) const {
  Node::Names titles;
  for (const Entry& entry : entries) titles.push_back(entry.title);
  ui.Options(std::move(titles), [entries = std::move(entries)](int i, Node row) {
    const Entry& entry = entries[i];
    row.Page("state", entry.unlock ? 0 : 1)["redDot"].Show(entry.redDot);
    if (!entry.unlock && entry.firstLevel) row.AlsoClick([level = entry.firstLevel] { Refused(WhyLocked(*level)); });
  });
}

void MapLevelButton::Refresh(const LevelInfoData& level) const {
  ui["LevelName"].Text(LocalizedDataTool::GetString(level.Name));
  ui["BattleStartButton"].Text(level.physical).Click([id = level.id] { ChooseTeamFor(id); });

  std::vector<std::string> icons;
  if (const auto waves = Table<LevelDataSet>().GetBattleGroup(level.battleGroup); !waves.empty()) {
    for (const BattleEnemyInfo& enemy : waves.front()->Enemies()) {
      if (const auto* row = Table<HeroDataSet>().GetHeroData(enemy.enemyId))
        icons.push_back(UITool::GetHeroIcon(row->Icon));
    }
  }
  for (size_t i = 0; const Node& slot : Enemies()) slot.Icon(i < icons.size() ? icons[i++] : "");
}

void MapLevelButton::SetUnLock(bool enable) const {
  ui["LevelName"].Tint(WhiteOrGrey(enable));
  for (const Node& slot : Enemies()) slot.Tint(WhiteOrGrey(enable));
  ui["BattleStartButton"].Gray(!enable);
}

void ChapterButton::Refresh(const LevelChapterData& chapter, int place) {
  index = place;
  ui["ChapterNum"].Text(LocalizedDataTool::GetString(chapter.chapterNum));
  ui["ChapterName"].Text(LocalizedDataTool::GetString(chapter.chapterName));
}

void ChapterButton::Selected(bool selected) const {
  for (const char* part : {"Background", "ChapterIcon", "ChapterNum", "ChapterName"})
    ui[part].Tint(WhiteOrGrey(selected));
}

}  // namespace vextor
