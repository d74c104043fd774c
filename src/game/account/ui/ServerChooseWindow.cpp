#include "game/account/ui/ServerChooseWindow.h"

namespace vextor {
namespace {

struct Tab {
  std::string_view button;
  std::vector<serverinfo> ServerListDataAgs::*servers;
};

/// In the order of the pages of "ServeTypeChoose".
constexpr std::array<Tab, 3> tabs{{{"BtnRecent", &ServerListDataAgs::recents},
                                   {"BtnRecommend", &ServerListDataAgs::recommends},
                                   {"BtnAll", &ServerListDataAgs::servers}}};

enum Badge { noBadge, newBadge, recommendedBadge };

}  // namespace

void ServerChooseWindow::OnInit() {
  Content("LoginWindow", "ServerChooseWindow");
  ui["btnClose"].Click([this] { Close(); });
  for (const Tab& tab : tabs) ui[tab.button].Click([this, tab] { List(args.list.*tab.servers); });
}

void ServerChooseWindow::Refresh() {
  const auto first =
      std::find_if(tabs.begin(), tabs.end() - 1, [&](Tab tab) { return !(args.list.*tab.servers).empty(); });
  ui.Page("ServeTypeChoose", static_cast<int>(first - tabs.begin()));
  List(args.list.*first->servers);
}

void ServerChooseWindow::List(const std::vector<serverinfo>& servers) {
  ui.Page("state", servers.empty() ? "empty" : "normal");
  ui["listServerChoose"].VirtualRows(servers.size(), [this, servers](int index, Node row) {
    const serverinfo& server = servers[index];
    row["serverName"].Text(server.name);
    row.Page("status", server.status);
    row.Page("new", server.isrecommend ? recommendedBadge : server.isnew ? newBadge : noBadge);
    row.Click([this, server] {
      if (args.chosen) args.chosen(server);
      Close();
    });
  });
}

}  // namespace vextor
