#include "game/guild/ui/MyGuildWindowCmpt.h"

#include "framework/network/Unprompted.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/time/TimeDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/bag/DropTables.h"
#include "game/bag/ui/ClientRewardListTool.h"
#include "game/chat/ChatPlayerData.h"
#include "game/chat/ui/ChatButton.h"
#include "game/common/ShownLine.h"
#include "game/common/ui/UITool.h"
#include "game/friend/PlayerInfoWindowArgs.h"
#include "game/guild/GuildEvents.h"
#include "game/guild/GuildQuestions.h"
#include "game/guild/GuildRequests.h"
#include "game/guild/GuildTables.h"
#include "game/guild/ServerGuildData.h"
#include "game/guild/ui/CmptManageTag.h"
#include "game/player/ServerDataManager.h"
#include "game/shop/ShopWindowArgs.h"

namespace vextor {
namespace {

constexpr std::pair<std::string_view, MemberColumn> memberHeaders[] = {
    {"nickName", MemberColumn::Name}, {"level", MemberColumn::Level}, {"position", MemberColumn::Position}};

ServerGuildData& OwnGuild() { return Mirror<ServerGuildData>(); }

Action Opening(EnforceWindowPage popup) {
  return [popup] { Windows().OpenEnforceWindow(popup); };
}

void FillMemberItem(const Node& row, const guildmemberInfo& member) {
  const bool online = member.last_logout_time == 0;
  row.Page("state", online ? 0 : 2).Page("self", Mirror().IsSelf(member.guid) ? 1 : 0);
  row["name"].Text(ShownLine(*member.name));
  row["level"].Text(member.level);
  row["position"].Text(GuildRoleTitle(member.role));
  row["week"].Text(member.weekcontribution);
  row["total"].Text(member.totalcontribution);
  row["time"].Text(online ? "" : TimeDataTool::GetOfflineDesc(member.last_logout_time));
}

/// Only the check-in has rewards and a button.
void FillWelfare(const Node& entry, const GuildWelfareViewDataTable& row) {
  const auto& table = Table<GuildDataSet>();
  const bool isCheckIn = row.id == table.GetGuildConstInt("GuildCheckInSort");
  entry["icon"].Icon(UITool::GetDuanIcon(row.pic));
  entry["title"].Text(LocalizedDataTool::GetString(row.name));
  entry["description"].Text(LocalizedDataTool::GetString(row.description));
  entry.Page("sginIn", isCheckIn && !OwnGuild().CanCheckIn() ? 1 : 0);
  entry["btnSignIn"].Show(isCheckIn).Click(SendMsgAskGuildCheckIn);

  const Node rewards = entry["itemList"].Clear();
  const auto* box = Table<DropDataSet>().GetDropBoxData(table.GetGuildConstInt("OnceSignContribution"));
  if (isCheckIn && box)
    ClientRewardListTool::GetShowItemList(box->Preview(), rewards, {.shownum = true, .usetip = true});
}

void FillActivityEntrance(const Node& button, const GuildActivityDataTable& row) {
  const bool locked = row.offShelf == 1;
  button.Page("lock", locked ? "yes" : "no");
  button["title"].Text(locked ? "" : LocalizedDataTool::GetString(row.name));
  button["textEntrance"].Text(locked ? "" : LocalizedDataTool::GetString(row.des));
}

}  // namespace

void MyGuildWindowCmpt::OnInit() {
  const Node info = Info();
  for (const auto& [header, column] : memberHeaders) info[header].Click([this, by = column] { SortBy(by); });
  info["cmptManageTag/cmptGuildManage/btnQuitGuild"].Click(AskToLeaveGuild);
  info["cmptManageTag/cmptGuildManage/btnSetting"].Click(Opening(EnforceWindowPage::ApplyRqstWindow));
  info["btnBecomePresident"].Hide().Click(AskToBecomePresident);
  info["btnApplyList"].Click(Opening(EnforceWindowPage::GuildApplyWindow));
  info["btnGuildList"].Click(Opening(EnforceWindowPage::GuildListWindow));
  info["btnGuildStore"].Click(
      [] { Windows().GoToPage(WindowPage::ShopWindow, ShopWindowArgs{ConstantDataTool::GetIntVal("guild_shop_id")}); });
  ui["cmptChat"].As<ChatButton>();
}

void MyGuildWindowCmpt::OnShow(SmartResWindow& mother) {
  using enum MessageDefine;
  shown_.End();
  const auto listen = [this](MessageDefine event, EventHandler handler) {
    shown_.Keep(RegisterEvent(event, std::move(handler)));
  };
  listen(OnAskGuildInfoRet, [this] {
    RefreshGuild();
    const Unprompted byTheNews;
    SendMsgAskGuildMemberList();
  });
  listen(OnAskSetGuildInfoRet, [this] { RefreshGuild(); });
  for (const MessageDefine event : {OnAskGuildMemberListRET, OnAskGuildApproveApplyRET, OnAskSetGuildRole})
    listen(event, [this] { ReloadMembers(); });
  listen(OnDealApproveApply,
         [](const GuildUseArgs& deal) { SendMsgAskApproveApplyGuild(deal.playerguid, deal.param); });
  listen(OnAskGuildCheckIn, [this] { RefreshBonus(); });
  listen(OnGetGuidMemberInfoRet, [this](const GuildMemberInfoArgs& push) {
    if (!hasMembers_) return;
    OwnGuild().UpdateMembers(push.members);
    ShowMembers();
  });
  listen(OnRefreshGuildData, [this, &mother](const RefreshGuildData& duty) { RefreshGuildEntrance(mother, duty); });

  mother.RegNoticeDot(Info()["btnApplyList"], NoticeEnum::LDotGuildApplys);
  mother.RegNoticeDot(ui["btnGuildBonus"], NoticeEnum::LDotGuildCheckIn);
  mother.RegNoticeDot(ui["btnGuildActivity"], NoticeEnum::LDotGuildDuty);
}

void MyGuildWindowCmpt::Init(Record record) {
  Info()["cmptManageTag"].As<CmptManageTag>().ForgetDraft();
  nextDownwards_.clear();
  order_.reset();
  for (const auto& [header, column] : memberHeaders) Info()[header].Page("hideArrow", 0);
  if (record == Record::JustReceived) {
    RefreshGuild();
    SendMsgAskGuildMemberList();
  } else {
    SendMsgAskGuildInfo();
  }
  ui.Page("page", std::exchange(isDutyOut_, false) ? "guildActivity" : "guildInfo");
  Info()["cmptManageTag"].Page("tag", 0);
}

void MyGuildWindowCmpt::RefreshGuild() {
  ShowCard();
  RefreshBonus();
}

void MyGuildWindowCmpt::ShowCard() const {
  if (const auto& guild = OwnGuild().myGuildInfo) Info()["cmptManageTag"].As<CmptManageTag>().InitData(*guild);
}

void MyGuildWindowCmpt::RefreshBonus() const {
  const auto& rows = Table<GuildDataSet>().GuildWelfareViewList;
  ui["guildBonusPage/guildBonusList"].Rows(rows.size(),
                                           [&](int index, Node entry) { FillWelfare(entry, rows[index]); });
}

void MyGuildWindowCmpt::RefreshGuildEntrance(SmartResWindow& mother, const RefreshGuildData& duty) {
  const Node list = ui["guildActivityPage/listEntrance"].Clear();
  if (!duty.dutyData) return;
  for (const GuildActivityDataTable& row : Table<GuildDataSet>().GuildActivityList) {
    const Node button = list.Add().Click([] { Windows().ShowPopWarningByIndex("ACTIVITY_INSTANCE_CLOSE"); });
    FillActivityEntrance(button, row);
    button["redDot"].Hide();
  }
  if (list.Count() == 0) return;
  list[0].Click([this] { OpenGuildDuty(); });
  mother.RegNoticeDot(list[0], NoticeEnum::LDotGuildDutyIndex0);
}

void MyGuildWindowCmpt::OpenGuildDuty() {
  if (!OwnGuild().guildDutyData) return;
  isDutyOut_ = true;
  Windows().GoToPage(WindowPage::HunterWindow);
}

// Members

void MyGuildWindowCmpt::ReloadMembers() {
  hasMembers_ = true;
  SortAgain();
  ShowMembers();
}

/// With all that is told of them beside the list.
void MyGuildWindowCmpt::ShowMembers() const {
  DrawMembers();
  ShowCard();
  Info()["btnBecomePresident"].Show(OwnGuild().CheckBeLeader());
  Info()["onlineNum"].Text(OwnGuild().CountOnlineMember());
  SmartResWindow::SetUpdateNotice();
}

void MyGuildWindowCmpt::DrawMembers() const {
  Info()["listMember"].VirtualRows(OwnGuild().mMemberlist.size(), [this](int index, Node row) {
    const guildmemberInfo* member = RowAt(OwnGuild().mMemberlist, index);
    if (!member) return;
    FillMemberItem(row, *member);
    row.Click([this, tapped = *member] { OpenMenuOf(tapped); });
  });
}

void MyGuildWindowCmpt::SortBy(MemberColumn column) {
  const bool ascending = nextDownwards_.erase(column) == 0;
  if (ascending) nextDownwards_.insert(column);
  order_ = {column, ascending};
  SortMembers(OwnGuild().mMemberlist, column, ascending);
  for (const auto& [header, own] : memberHeaders)
    Info()[header].Page("hideArrow", own != column ? 0 : ascending ? 1 : 2);
  DrawMembers();
}

void MyGuildWindowCmpt::SortAgain() const {
  if (!order_) return;
  const auto [column, ascending] = *order_;
  SortMembers(OwnGuild().mMemberlist, column, true);
  if (!ascending) SortMembers(OwnGuild().mMemberlist, column, false);  // of names it only turns the order round
}

void MyGuildWindowCmpt::OpenMenuOf(const guildmemberInfo& member) const {
  if (Mirror().IsSelf(member.guid)) return;
  const Rect bounds = ui.Bounds();
  Windows().OpenEnforceWindow(
      EnforceWindowPage::PlayerInfoWindow,
      PlayerInfoWindowArgs{.playerInfo = std::make_shared<ChatPlayerData>(GuildPlayerInfo(member)),
                           .pos = bounds.Center(),
                           .size = bounds.Size(),
                           .asGuildMember = true});
}

}  // namespace vextor
