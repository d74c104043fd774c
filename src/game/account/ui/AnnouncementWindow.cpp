#include "game/account/ui/AnnouncementWindow.h"

#include "engine/LogSystem.h"
#include "engine/device/Device.h"

namespace vextor {
namespace {

enum View { withLink, withoutLink };

}  // namespace

void AnnouncementWindow::OnInit() {
  Content("LoginWindow", "AnnouncementWindow");
  ui["btnClose"].Click([this] { Close(); });
  ui["view"].Click([this] {
    if (const auto opened = Device::OpenUrl(args.url); !opened) LogSystem::Error("{0}", opened.error().reason);
  });
}

void AnnouncementWindow::Refresh() {
  ui["textAnnouncement/textAnnouncement"].Text(args.announcement);
  ui["textAnnouncement"].Scroll({0, 0});
  ui.Page("View", args.url.empty() ? withoutLink : withLink);
}

}  // namespace vextor
