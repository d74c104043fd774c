#include "game/common/ui/HelpWindow.h"

#include "framework/tables/LocalizedDataTool.h"
#include "game/common/HelpTables.h"

namespace vextor {
namespace {

/// In the table's order.
std::vector<HelpData> HelpTopics() {
  std::vector<HelpData> topics;
  for (const HelpConfigTableData& row : Table<HelpConfigDataSet>().HelpConfigList) {
    auto topic = std::ranges::find(topics, row.maintitle, &HelpData::id);
    if (topic == topics.end()) topic = topics.insert(topic, HelpData{row.maintitle});
    topic->data.push_back(&row);
  }
  return topics;
}

void ShowHelpRow(const HelpConfigTableData* row) { PostEvent(MessageDefine::OnRefreshHelpItem, HelpItemArgs{row}); }

}  // namespace

void HelpItem::Init(HelpData helpData) {
  helpData_ = std::move(helpData);
  CloseList();
  ui["btnTitle"].Text(LocalizedDataTool::GetString(helpData_.id)).Click([this] { OnClickBtn(); });
}

void HelpItem::OnClickBtn() {
  if (isOpen_) {
    CloseList();
  } else {
    OpenList();
  }
  if (!helpData_.data.empty() && helpData_.data.front()->subtitle == 0) ShowHelpRow(helpData_.data.front());
}

void HelpItem::OpenList() {
  isOpen_ = true;
  ui["btnTitle"].Select(true);
  const auto rows = SubTitles();
  const Node list = ui["list"].Rows(
      rows.size(), [&](int i, Node button) { button.Text(LocalizedDataTool::GetString(rows[i]->subtitle)); });
  list.Index(-1).Pick([rows](int i) { ShowHelpRow(rows[i]); });
  FitTo(rows.empty() ? 0 : list.FitRows().Size().y);
  PostEvent(MessageDefine::OnRefreshHelp, HelpItemArgs{.item = ui});
}

void HelpItem::CloseList() {
  isOpen_ = false;
  ui["btnTitle"].Select(false);
  ui["list"].Clear();
  FitTo(0);
}

void HelpItem::FitTo(float listHeight) const {
  ui["list"].Size({ui["list"].Size().x, listHeight});
  ui.Size({ui.Size().x, btnHeight_ + listHeight});
}

float HelpItem::OnClickTitle(int subtitle) {
  constexpr int inViewAtOnce = 6;
  ui["btnTitle"].Press();
  float offset = 0;
  for (int i = 0; const HelpConfigTableData* row : SubTitles()) {
    const Node button = ui["list"][i];
    if (i++ >= inViewAtOnce) offset += button.Size().y;
    if (row->subtitle != subtitle) continue;
    button.Press();
    return offset;
  }
  return 0;
}

std::vector<const HelpConfigTableData*> HelpItem::SubTitles() const {
  auto rows = helpData_.data;
  std::erase_if(rows, [](const HelpConfigTableData* row) { return row->subtitle == 0; });
  return rows;
}

void HelpWindow::OnInit() {
  Content("HelpWindow");
  ui["btnClose"].Click([this] { Close(); });
  Listen(MessageDefine::OnRefreshHelpItem, &HelpWindow::OnRefreshHelpItem);
  Listen(MessageDefine::OnRefreshHelp, &HelpWindow::OnRefreshHelpMenu);
}

void HelpWindow::Refresh() {
  curItem_ = {};
  ui["cmptText"].Page("Name", 0);
  const Node titles = ui["titleList"].Clear().ScrollOffset({});
  for (HelpData& topic : HelpTopics()) titles.Add<HelpItem>().Init(std::move(topic));

  const auto& rows = Table<HelpConfigDataSet>().HelpConfigList;
  const auto wanted = std::ranges::find(rows, args.page, &HelpConfigTableData::path);
  if (wanted != rows.end() && !args.page.empty()) GoToPage(*wanted);
}

void HelpWindow::GoToPage(const HelpConfigTableData& row) {
  const Node titles = ui["titleList"];
  for (const Node& entry : titles.Children()) {
    auto& topic = entry.As<HelpItem>();
    if (topic.MainTitle() != row.maintitle) continue;
    const float further = topic.OnClickTitle(row.subtitle);
    titles.ScrollTo(entry.RowIndex());
    titles.ScrollOffset(titles.ScrollOffset() + Vec2{0, further});
  }
}

void HelpWindow::OnRefreshHelpItem(const HelpItemArgs& chosen) {
  if (chosen.tableData) ui["cmptText"].Page("Name", chosen.tableData->masterplatetype);
}

void HelpWindow::OnRefreshHelpMenu(const HelpItemArgs& unfolded) {
  const Node before = std::exchange(curItem_, unfolded.item);
  if (!before || before == curItem_) return;
  before.As<HelpItem>().CloseList();
  curItem_.ScrollIntoView();
}

}  // namespace vextor
