#include "game/gacha/ui/GachaListWindows.h"

#include <ranges>

#include "engine/Text.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/bag/ui/ItemIcons.h"
#include "game/hero/HeroTables.h"
#include "game/player/PlayerTables.h"

namespace vextor {

void GachaRecordWindow::OnInit() {
  Content("GachaUI", "RecordWindow");
  ui["close"].Click([this] { Close(); });
}

void GachaRecordWindow::Refresh() {
  struct Line {
    std::string time;
    IItem card;
  };
  std::vector<Line> lines;
  for (const GachaRecord& draw : args.GachaRecord) {
    const auto ids = Split(*draw.gachadata, ';');
    for (const std::string_view id : std::views::reverse(ids)) {
      const auto number = ParseNumber<int>(id);
      if (const auto* card = number ? Table<HeroDataSet>().GetHeroCardData(*number) : nullptr)
        lines.push_back({*draw.gachatime, card->AsItem()});
    }
  }
  const auto draw = [lines](int index, Node row) {
    const auto& [time, card] = lines[index];
    row.Page("rare", card.quality);
    row["date"].Text(time);
    row["heroName"].Text(LocalizedDataTool::GetDescriptById(card.name));
  };
  ui["listRecord"].VirtualRows(lines.size(), draw).ScrollTo(0);
}

void GachaPortraitRewardWindow::OnInit() {
  Content("GachaUI", "GetPortrait");
  ui.Touchable(false);
}

Routine GachaPortraitRewardWindow::Reveal() {
  const Node list = ui["portrait"].Clear();
  for (const itemInfo& item : args.itemList) {
    const Node entry = list.Add().ScrollIntoView();
    const auto* row = Table<PlayerHeadDataSet>().GetPlayerHeadOrFrame(item.id);
    entry["portrait"].As<IconItem>().Init(item.id, item.nums);
    entry["name"].Text(row ? LocalizedDataTool::GetDescriptById(row->name) : "");
    co_await Seconds(0.5f);
  }
}

}  // namespace vextor
