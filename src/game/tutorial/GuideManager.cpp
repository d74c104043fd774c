#include "game/tutorial/GuideManager.h"

#include "engine/Text.h"
#include "engine/ui/Stage.h"
#include "framework/windows/UIManager.h"
#include "framework/windows/WindowEvents.h"
#include "framework/windows/WindowTargets.h"
#include "game/city/CityArgs.h"
#include "game/city/CityEvents.h"
#include "game/common/Help.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/room/RoomWay.h"
#include "game/sdk/SDKUtil.h"
#include "game/searchgods/SearchGodsEvents.h"
#include "game/story/StoryEvents.h"
#include "game/tutorial/GuideConditions.h"
#include "game/tutorial/GuideWindowArgs.h"

namespace vextor {
namespace {

int NumberIn(std::string_view cell) { return ParseNumber<int>(cell).value_or(0); }

std::optional<WindowPage> PageOfStep(const GuideContentData& step) {
  const auto page = WindowNamed<WindowPage>(step.param1);
  if (!page) LogSystem::Error("guide step {0}: no page {1}", step.id, step.param1);
  return page;
}

}  // namespace

Action LeavingBattleFor(WindowPage page) {
  return [way = StoryFightEndArgs{.end = FightEndParam::ENTER_OTHERSYS, .windowPage = page}] {
    PostEvent(MessageDefine::TransmitMod, EventModTransmitArgs{.type = ModType::MainCity, .args = way});
  };
}

GuideManager::GuideManager() {
  using enum GuideConditionEnum;
  const auto on = [this](MessageDefine event, EventHandler handler) {
    life_.Keep(RegisterEvent(event, std::move(handler)));
  };
  on(MessageDefine::GuideOpenWindow,
     [this](const GuideOpenWindowArgs& page) { CheckGuide(OPEN_WINDOW, int(page.window)); });
  on(MessageDefine::GuideOpenEnforceWindow,
     [this](const GuideOpenEnforceWindowArgs& popup) { CheckGuide(OPEN_EF_WINDOW, int(popup.window)); });
  on(MessageDefine::GuideLevelEnd, [this](const LevelArgs& level) { CheckGuide(LEVEL_END, level.levelId); });
  on(MessageDefine::GuideFirstOpenWindow,
     [this](const LevelArgs& level) { CheckGuide(FIRST_OPEN_WINDOW, level.levelId); });
  on(MessageDefine::Guide_Tower_Finish, [this] { CheckGuide(TOWER_FINISH); });
  on(MessageDefine::OnSearchGodsBothLevel,
     [this](const SearchGodsBothLevelEventArg& grade) { CheckGuide(SEARCH_GOD, grade.gradeId); });
  on(MessageDefine::TransmitMod, [this](const EventModTransmitArgs& next) {
    if (next.type == ModType::Login) ClearGuide();  // it is not for whoever signs in next
  });
}

bool GuideManager::CheckGuide(GuideConditionEnum kind, std::optional<int> value) {
  const GuideData* guide = isGuideState ? nullptr : GuideDueAt(kind, value);
  if (guide) Start(*guide);
  return guide != nullptr;
}

void GuideManager::ForceStartGuide(int guideId) {
  const auto& guides = Table<GuideDataSet>().guideList;
  if (const auto first = std::ranges::find(guides, guideId, &GuideData::id); first != guides.end()) Start(*first);
}

void GuideManager::ClearGuide() {
  isGuideState = false;
  steps_.Drop();
  whileGuiding_.End();
}

void GuideManager::DoContent() {
  if (isGuideState) return steps_.GoOn();
  InvokeEvent(OnGuideOver);
}

void GuideManager::Start(const GuideData& guide) {
  std::deque<Action> steps;
  for (const GuideContentData* step : Table<GuideDataSet>().GetContents(guide))
    steps.push_back([this, step] { Do(*step); });
  curGuide_ = guide.id;
  isGuideState = true;
  whileGuiding_.End();
  whileGuiding_.Run(EndWithCity());
  steps_.Start(std::move(steps), [this] {
    whileGuiding_.End();
    Mirror<ServerPlayerData>().SetNewBie(curGuide_);
    isGuideState = false;
    InvokeEvent(OnGuideOver);
  });
}

/// A battle may come between, to which the player returns or into which others lead. What they have not seen of the
/// lesson by then begins anew. One that a battle's result begins leads to the city first.
Routine GuideManager::EndWithCity() {
  co_await Until(FreeInCity);
  co_await Until([] { return !FreeInCity(); });
  ClearGuide();
}

/// A step that waits returns; the others have ended when they leave the switch.
void GuideManager::Do(const GuideContentData& step) {
  using enum GuideContentEnum;
  using Popup = EnforceWindowPage;
  const Action end = steps_.End();
  switch (*step.Kind()) {
    case GO_WINDOW:
      if (const auto page = PageOfStep(step)) Windows().GoToPage(*page);
      if (Stage::Instance().inputEnabled) break;
      steps_.whileStep.Run([end]() -> Routine {  // the page is still unfolding
        co_await Until([] { return Stage::Instance().inputEnabled; });
        end();
      });
      return;
    case GO_MAINCITY:
      if (OnPage(WindowPage::MainCityWindow)) break;  // it would not be shown anew
      steps_.whileStep.Keep(cityShown_.Connect(end));
      return Windows().BackMainCity();
    case DIALOG:
      return steps_.Await(Popup::GuideDialogWindow,
                          GuideDialogWindowArgs{NumberIn(step.param1), end, {step.param2, step.param3, step.param4}});
    case ENTRANCE_UNLOCK:
      return steps_.Await(Popup::EntranceUnlockWindow, EntranceUnlockWindowArgs{NumberIn(step.param1), end});
    case LABORER:  // for somebody's DoContent, or until the player has gone home without it
      steps_.whileStep.After(0, [this] {
        // What has begun the lesson may still be on its way.
        steps_.whileStep.Keep(RegisterEvent(MessageDefine::GuideOpenWindow, [this](const GuideOpenWindowArgs& page) {
          if (page.window == WindowPage::MainCityWindow) ClearGuide();
        }));
      });
      return;
    case SCROLL_MAINCITY:
      PostEvent(MessageDefine::GuideScrollMainCity,
                GuideScrollMainCityArgs{ParseNumber<float>(step.param1).value_or(0) / 100});
      break;
    case ENTRANCE_TIP:
      return steps_.Await(Popup::GuideBubbleWindow,
                          GuidePointerArgs{.target = {step.param1, step.param2, step.param6},
                                           .bubble = {NumberIn(step.param3), step.param4, NumberIn(step.param5)},
                                           .end = end});
    case FORCE_GO: ForceGo(step); break;
    case FORCE_TOUCH:
      return steps_.Await(Popup::ForceGuildMainCitySysWIndow,
                          GuidePointerArgs{.target = {step.param1, step.param2, step.param3}, .end = end});
    case PIC_EXPLAIN: {
      std::vector pages{step.param1, step.param2, step.param3, step.param4, step.param5, step.param6};
      std::erase(pages, "");
      return steps_.Await(Popup::PicExplainWindow, PicExplainWindowArgs{pages, end});
    }
    case GO_LUAWINDOW: Windows().OpenLuaWindow(step.param1); break;
    case SCROLL_MAINMAP: PostEvent(MessageDefine::GuideScrollMainMap, GuideScrollMainMapArgs{step.param1}); break;
    case SDK_COMPLETE_TUR: Sdk().Af_Compolete_Turorial(); break;
  }
  end();
}

/// Its pointer stays when the guide goes on, and leads out of the battle.
void GuideManager::ForceGo(const GuideContentData& step) {
  const auto page = PageOfStep(step);
  if (!page) return;
  Windows().OpenEnforceWindow(
      EnforceWindowPage::ForceGuildBattleFinishWIndow,
      GuidePointerArgs{.target = {step.param2, step.param3, step.param4}, .touched = LeavingBattleFor(*page)});
}

}  // namespace vextor
