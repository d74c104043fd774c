#include "game/searchgods/ui/SearchPopups.h"

#include "framework/audio/AudioManager.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/searchgods/SearchGodsTables.h"

namespace vextor {
namespace {

void UncoverSearchMap() { PostEvent(MessageDefine::OnRefreshSearchGodWindow); }

}  // namespace

void IntelligenceWindow::OnInit() {
  AddPackage("UIRes/Weather");
  Content("SearchGodWindow", "IntelligenceWindow");
  ui["touch"].Click([this] { Close(); });
}

void IntelligenceWindow::Refresh() {
  WhenClosed(UncoverSearchMap);
  const auto* region = Table<SearchGodsDataSet>().GetSearchGodsMainData(args.searchid);
  if (!region) return;
  ui["textName"].Text(LocalizedDataTool::GetDescriptById(region->regionname));
  ui["textMoster"].Text(LocalizedDataTool::GetDescriptById(region->oldgodsname));
  ui["textMosterDes"].Text(LocalizedDataTool::GetDescriptById(region->oldgodsdes));
  ShowRegionMap(ui["mapLoader"], region->regionpic);
  ui["monster01"].As<BossFigure>().InitSpine(region->oldgodsId, BossFigure::Entrance::Still);
  ui["weatherIcon"].Icon(ShowRegionWeather(ui, region->weather));
  AudioManager::Instance().PlayUIEffectVoic("openMap");
}

void NewRegionWindow::OnInit() {
  Content("SearchGodWindow", "NewRegionWindow");
  ui["touch"].Click([this] { Close(); });
}

void NewRegionWindow::Refresh() {
  WhenClosed(UncoverSearchMap);
  ui.Page("stage", args.stage)["regionName"].Text(args.levelName);
  ShowRegionMap(ui["bgLoader"], args.mapName);
  ui["weather/weatherLoader"].Icon(args.weatherUrl);
}

void SearchEndWindow::OnInit() {
  Content("SearchGodWindow", "SearchEndWindow");
  for (const char* button : {"btnEnd", "btnComplete"}) ui[button].Click([this] { Close(); });
}

void SearchEndWindow::Refresh() {
  constexpr double full = 100;
  WhenClosed(args.closeCB);
  ui.Page("complete", args.isAllComplete ? 1 : 0).Page("stage", args.stage)["mapName"].Text(args.levelName);
  ShowRegionMap(ui["map"], args.mapName);
  ShowButtons(args.progress <= 0);
  ui["expBar"].Value(0, full).ValueTo(args.progress * full, args.progress > 0 ? 1 : 0).Then([this] {
    ShowButtons(true);
  });
}

void SearchEndWindow::ShowButtons(bool shown) const {
  for (const char* button : {"btnEnd", "btnComplete"}) ui[button].Show(shown);
}

}  // namespace vextor
