#include "game/unit/ui/ProcessBarCtrl.h"

#include "engine/Text.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/unit/ExperienceCurve.h"

namespace vextor {
namespace {

void CountLevelUp(const Node& text) {
  if (const auto level = ParseNumber<int>(text.Text())) text.Text(int64_t{*level} + 1);
}

/// Fills the bar to its end `times` times, and then hands the seconds of the next stage to `rest`.
void WrapBar(const Node& bar, int64_t times, float seconds, const Node& lvText, std::function<void(float)> rest) {
  if (times < 1) return rest(seconds);
  bar.ValueTo(bar.Max(), seconds).Then([=] {
    bar.Value(0);
    CountLevelUp(lvText);
    WrapBar(bar, times - 1, seconds / 2, lvText, rest);
  });
}

}  // namespace

void ProcessBarCtrl::SetProcesBarParams(const Node& bar, const ExpGain& gain, float seconds, const Node& lvText,
                                        bool islimit) {
  constexpr int highestLevelText = 111;
  const auto neededAt = [gain](int level) {
    return gain.data ? ExperienceCurve{*gain.data, gain.star}.Needed(level) : 0;
  };
  const int from = gain.exp.lvold, to = gain.exp.lvnew;
  bar.Value(static_cast<double>(*gain.exp.expold), from < 1 ? 0 : neededAt(from));
  lvText.Text(from);
  WrapBar(bar, int64_t{to} - from, seconds, lvText, [=](float lastSeconds) {
    bar.Max(to < 1 ? 1 : neededAt(to)).ValueTo(static_cast<double>(*gain.exp.expnew), lastSeconds).Then([=] {
      if (islimit) lvText.Text(LocalizedDataTool::GetDescriptById(highestLevelText));
    });
  });
}

void ProcessBarCtrl::CommonProcesssBarRun(const Node& bar, Run run) {
  bar.Value(run.startValue);
  if (run.changeLv < 1) {
    bar.ValueTo(run.endValue, run.seconds).Then(run.end);
    return;
  }
  CountLevelUp(run.lvText);  // before the bar is full, unlike a unit's
  const float seconds = run.seconds;
  run.seconds /= 2;
  run.changeLv -= 1;
  run.startValue = 0;
  bar.ValueTo(bar.Max(), seconds).Then([bar, run] { CommonProcesssBarRun(bar, run); });
}

}  // namespace vextor
