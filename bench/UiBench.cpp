// What a player feels of the UI: the cost of a quiet frame, of a whole repaint, of a touch and of opening a page.
#include <benchmark/benchmark.h>

#include "engine/Platform.h"
#include "engine/device/Display.h"
#include "engine/draw/Canvas.h"
#include "engine/ui/Stage.h"
#include "engine/ui/Window.h"

namespace vextor {
namespace {

constexpr std::string_view layouts = R"({"items": {
  "Page": {"size": [1280, 720], "children": [
    {"anchor": "fill", "fill": ["#232A44", "#141826"]},
    {"name": "cards", "at": [20, 10], "size": [1240, 700], "row": "Card", "flow": "grid", "gap": 4}]},
  "Card": {"kind": "button", "size": [120, 66], "controllers": {"state": ["new", "seen"]},
           "fill": ["#3A4470", "#2A3150"], "radius": 8, "border": ["#E8C170", 1], "children": [
    {"name": "icon", "at": [4, 8], "size": [48, 48], "picture": "gem"},
    {"name": "title", "at": [56, 4], "size": [60, 30], "fontSize": 18, "text": "宝石"},
    {"name": "count", "at": [56, 34], "size": [60, 28], "fontSize": 16, "text": ""},
    {"name": "redDot", "at": [106, 2], "size": [12, 12], "fill": "#FF4444", "radius": 6, "when": "state=new"}]}}})";
constexpr std::string_view gem =
    R"(<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48"><path d="M24 2 46 20 24 46 2 20Z" fill="#6CF"/></svg>)";
constexpr int nodesOfACard = 5;

struct CardPage : Window {
  explicit CardPage(int nodes) {
    Content("Bench", "Page");
    ui["cards"].Rows(nodes / nodesOfACard, [](int i, Node card) { card.Click([] {})["count"].Text(i * 37); });
    Show();
  }
};

class Ui : public benchmark::Fixture {
 protected:
  void SetUp(benchmark::State&) override {
    WriteFile(folder_ / "UIRes/Bench/package.json", layouts).value();
    WriteFile(folder_ / "UIRes/Bench/gem.svg", gem).value();
    platform_.emplace(PlatformOptions{.folders = {folder_ / "", folder_ / "", folder_ / ""}});
  }
  void TearDown(benchmark::State&) override { platform_.reset(); }

  static void ShowFrame() {
    Loop::Instance().Step(Loop::simulatedFrame);
    Display::Instance().Screen();
  }

 private:
  ScratchFolder folder_;
  std::optional<Platform> platform_;
};

BENCHMARK_F(Ui, IdleFrameOf500Nodes)(benchmark::State& state) {
  const CardPage page(500);
  ShowFrame();
  for (auto _ : state) ShowFrame();
}

BENCHMARK_F(Ui, OneTextOf500NodesChanges)(benchmark::State& state) {
  const CardPage page(500);
  ShowFrame();
  for (int count = 0; [[maybe_unused]] auto _ : state) {
    page.ui["cards/50/count"].Text(++count % 1000);
    ShowFrame();
  }
}

BENCHMARK_F(Ui, Repaint500Nodes)(benchmark::State& state) {
  const CardPage page(500);
  ShowFrame();
  for (auto _ : state) {
    Display::Instance().Invalidate();
    ShowFrame();
  }
}

/// The dearest that 500 nodes can be: they cover the screen four times over.
void Paint500BoxesWithShadowGradientAndBorder(benchmark::State& state) {
  const Paint paint{.fill = Color::Rgb(0x3A4470),
                    .fillTo = Color::Rgb(0x2A3150),
                    .radius = 8,
                    .border = Color::Rgb(0xE8C170),
                    .borderWidth = 1,
                    .shadow = {Color::Rgb(0x000000, 0.5f), {0, 3}, 6}};
  Bitmap screen(1280, 720);
  for (auto _ : state) {
    for (int i = 0; i < 500; ++i) Canvas(screen).Box({i % 25 * 48.f, i / 25 * 34.f, 120, 66}, paint);
  }
}
BENCHMARK(Paint500BoxesWithShadowGradientAndBorder);

BENCHMARK_F(Ui, HitTest500Nodes)(benchmark::State& state) {
  const CardPage page(500);
  const Vec2 onTheLowestCard{50, 40};
  for (auto _ : state) benchmark::DoNotOptimize(Stage::Instance().HitTest(onTheLowestCard));
}

BENCHMARK_F(Ui, OpenAndPaint150Nodes)(benchmark::State& state) {
  for (auto _ : state) {
    const CardPage page(150);
    ShowFrame();
  }
}

}  // namespace
}  // namespace vextor
