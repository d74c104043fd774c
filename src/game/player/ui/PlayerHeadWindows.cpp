#include "game/player/ui/PlayerHeadWindows.h"

#include "framework/network/Send.h"
#include "framework/windows/UIManager.h"
#include "game/bag/ui/PriceLabels.h"
#include "game/common/ui/UITool.h"
#include "game/player/PlayerMessages.h"
#include "game/player/PlayerTables.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"

namespace vextor {
namespace {

struct PortraitMarks {
  bool owned = true, worn = false, isNew = false;
};

void FillPlayerPortraitItem(const Node& item, const PlayerHeadTableData& row, PortraitMarks marks) {
  item.Icon(UITool::GetHeadOrFrameIcon(row.icon));
  item.Page("lock", marks.owned ? 0 : 1).Page("save", marks.worn ? 1 : 0).Page("new", marks.isNew ? 1 : 0);
}

bool OwnsPortrait(const PlayerHeadTableData& row) { return Mirror<ServerBagData>().HasItem(row.id); }

std::vector<const PlayerHeadTableData*> PortraitsOnOffer(const std::vector<PlayerHeadTableData>& all) {
  auto rows = Mirror<ServerBagData>().GetChannelHeadList(all);
  std::ranges::stable_sort(rows, {}, [](const auto* row) { return std::pair(!OwnsPortrait(*row), row->id); });
  return rows;
}

}  // namespace

void PlayerHeadChangeWindow::OnInit() {
  Content("PersonWindow", "HeadChange");
  ui["btnClose"].Click([this] { Close(); });
  ui["head/description/headChange"].Click([this] { OnSave(); });
  ui.OnPage("change", [this] { OnTagChange(); });
  Listen(MessageDefine::OnAlterSummonerRET, &PlayerHeadChangeWindow::OnChanged);
  Listen(MessageDefine::OnAlterSummonerFrameRET, &PlayerHeadChangeWindow::OnChanged);
  Listen(MessageDefine::OnAttrRefresh, &PlayerHeadChangeWindow::OnChanged);  // before the reply, or after it
}

void PlayerHeadChangeWindow::OnShown() {
  RegNoticeNew(ui["tagPortrait"], NoticeEnum::LNewAllPortrait);
  RegNoticeNew(ui["tagFrame"], NoticeEnum::LNewAllPortraitFrame);
  SetUpdateNotice();
  OpenAnim();
}

void PlayerHeadChangeWindow::SetData(const EventArgs&) {
  const auto& table = Table<PlayerHeadDataSet>();
  const ServerPlayerData& player = Mirror<ServerPlayerData>();
  const ServerBagData& bag = Mirror<ServerBagData>();
  portraits_ = {PortraitsOnOffer(table.playerHeadList), table.GetPlayerHeadData(player.portrait()),
                bag.GetNewPortraitCopy()};
  frames_ = {PortraitsOnOffer(table.playerFrameList), table.GetPlayerFrameData(player.portraitFrame()),
             bag.GetNewPortraitFrameCopy()};
  saved_ = nullptr;
  ui.Page("change", 0);
  OnTagChange();
}

bool PlayerHeadChangeWindow::IsCurrent(const PlayerHeadTableData& row) const {
  return row.id == Mirror<ServerPlayerData>().portraitFrame() || row.id == Mirror<ServerPlayerData>().portrait();
}

void PlayerHeadChangeWindow::OnTagChange() {
  RefreshList();
  ui["head/listHead"].ScrollTo(0);
  ServerBagData& bag = Mirror<ServerBagData>();
  if (OnFrames() ? bag.ClearNewPortraitFrame() : bag.ClearNewPortrait()) SetUpdateNotice();
}

void PlayerHeadChangeWindow::RefreshList() {
  if (portraits_.chosen) ui["preview/head"].Icon(UITool::GetHeadOrFrameIcon(portraits_.chosen->icon));
  if (frames_.chosen) ui["preview/frame"].Icon(UITool::GetHeadOrFrameIcon(frames_.chosen->icon));

  Tab& tab = Shown();
  ShowDescript(tab.chosen);
  const Node list = ui["head/listHead"].VirtualRows(tab.rows.size(), [this, &tab](int index, Node item) {
    const PlayerHeadTableData* row = tab.rows[index];
    FillPlayerPortraitItem(item, *row, {OwnsPortrait(*row), IsCurrent(*row), tab.unseen.contains(row->id)});
    item.Click([this, &tab, row] {
      tab.chosen = row;
      tab.unseen.erase(row->id);
      RefreshList();
    });
  });
  const auto chosen = std::ranges::find(tab.rows, tab.chosen);
  list.Index(chosen == tab.rows.end() ? -1 : static_cast<int>(chosen - tab.rows.begin()));
}

void PlayerHeadChangeWindow::ShowDescript(const PlayerHeadTableData* row) const {
  enum Offer { mayWear, worn, notOwned };
  const Node description = ui["head/description"];
  description["icon"].Icon(row ? UITool::GetHeadOrFrameIcon(row->icon) : "");
  description["texthead"].Text(row ? LocalizedDataTool::GetString(row->name) : "");
  description["textdes"].Text(row ? LocalizedDataTool::GetString(row->describe) : "");
  description.Page("button", !row || !OwnsPortrait(*row) ? notOwned : IsCurrent(*row) ? worn : mayWear);
}

void PlayerHeadChangeWindow::OnSave() {
  constexpr double secondsBetween = 1;
  const PlayerHeadTableData* chosen = Shown().chosen;
  if (!chosen) return;
  const double now = Time::Now(TimeBase::Real);
  if (lastSaveTime_ && now - *lastSaveTime_ < secondsBetween)
    return Windows().ShowPopWarningByIndex("OPERATION_FREQUENTLY");
  lastSaveTime_ = now;
  saved_ = chosen;
  if (OnFrames()) {
    Send(GameMessage_CGAlterSummonerFrame{.portraitframe = chosen->id});
  } else {
    Send(GameMessage_CGAlterSummoner{.portrait = chosen->id});
  }
}

void PlayerHeadChangeWindow::OnChanged() {
  RefreshList();
  if (!saved_ || !IsCurrent(*saved_)) return;  // it may be an expired one that the server has taken back
  saved_ = nullptr;
  Windows().ShowPopWarningByIndex("HEADICO_CHANGE");
}

void PlayerHeadExistWindow::OnInit() {
  Content("PersonWindow", "WarningWindow");
  ui["OKButton2"].Click([this] { Close(); });
}

void PlayerHeadExistWindow::Refresh() {
  if (!args.data) return;
  ui["textName"].Text(LocalizedDataTool::GetString(args.data->name));
  FillPlayerPortraitItem(ui["headIcon"], *args.data, {});
  ui["cmptRes"].As<ResourcesComponent>().Init(args.data->convert, args.data->number);
}

}  // namespace vextor
