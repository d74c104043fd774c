#include "game/common/ParamJump.h"

#include "engine/LogSystem.h"
#include "engine/Text.h"
#include "engine/device/Device.h"
#include "framework/script/ScriptSystem.h"
#include "framework/script/ScriptedWindows.h"
#include "framework/windows/UIManager.h"
#include "game/activity/ServerActivityData.h"
#include "game/city/CityEvents.h"
#include "game/gacha/GachaMainWindowArgs.h"
#include "game/hero/HeroWindowArgs.h"
#include "game/instance/InstanceArgs.h"
#include "game/leader/LeaderDevelopWindowArgs.h"
#include "game/player/ServerDataManager.h"
#include "game/searchgods/SearchGodsData.h"
#include "game/shop/ShopWindowArgs.h"
#include "game/story/ServerSceneData.h"
#include "game/story/StoryWindowArgs.h"
#include "game/unlock/Unlocks.h"

namespace vextor {
namespace {

struct Jump {
  std::optional<int> Number() const { return ParseNumber<int>(detail.value_or("")); }

  std::string_view kind;
  std::optional<std::string_view> place, detail;
  History history;
};

using Lead = std::function<void(const Jump&)>;

struct JumpRoute {
  std::string_view kind;
  std::optional<std::string_view> place;
  WindowPage lock;
  Lead lead;
};

Lead ToPage(WindowPage page, EventArgs args = {}) {
  return [=](const Jump&) { Windows().GoToPage(page, args); };
}

Lead ToShop(int shop) { return ToPage(WindowPage::ShopWindow, ShopWindowArgs{shop}); }

Lead ToShopByName(std::map<std::string_view, int> shops) {
  return [shops = std::move(shops)](const Jump& jump) {
    if (!jump.detail) return;
    const auto shop = shops.find(*jump.detail);
    if (shop == shops.end()) return LogSystem::Error("ParamJump Shop {0} param3 Error :{1}", *jump.place, *jump.detail);
    ToShop(shop->second)(jump);
  };
}

void ToGiftShop(const Jump& jump) {
  constexpr int giftShop = 14;
  if (const auto goods = jump.detail ? jump.Number() : ShopWindowArgs::noGoods)
    Windows().GoToPage(WindowPage::ShopWindow, ShopWindowArgs{giftShop, *goods});
}

enum ActivityTab { activitiesTab = 0, announcementsTab = 1 };

void OpenActivityPage(ActivityTab tab, std::optional<LuaValue> entry = {}, History history = History::Keep) {
  ServerActivityData& activities = Mirror<ServerActivityData>();
  activities.UpdateActivitysPartly(true);
  LuaValues param{ToLua(Scripts().state, activities.commonActivitys()), static_cast<int>(tab)};
  if (entry) param.push_back(*entry);
  Windows().GoToPage(WindowPage::ActivityWindow, LuaPageWindowArgs{std::move(param)}, history);
}

void ToActivities(const Jump& jump) { OpenActivityPage(activitiesTab, {}, jump.history); }
void ToActivity(const Jump& jump) { OpenActivityPage(activitiesTab, LuaValue(jump.detail.value_or("")), jump.history); }
void ToAnnouncements(const Jump&) { OpenActivityPage(announcementsTab); }

void ToAnnouncement(const Jump& jump) {
  if (const auto id = jump.Number()) OpenActivityPage(announcementsTab, LuaValue(*id));
}

void ToRealTimeMatches(const Jump&) {
  Windows().GoToPage(WindowPage::PVPChooseWindow);
  Windows().GoToPage(WindowPage::PVPMainWindow);
}

void ToPool(const Jump& jump) {
  if (!jump.detail) return LogSystem::Error("ParamJump Gacha Gacha ID param2 Error is null");
  if (const auto pool = jump.Number()) Windows().GoToPage(WindowPage::GachaMainWindow, GachaMainWindowArgs{*pool});
}

void ToStory(const Jump& jump) {
  constexpr int idsPerChapter = 100;
  const int level = jump.Number().value_or(0);
  if (level >= 1 && Mirror<ServerSceneData>().LevelIsLock(level) != LevelLock::Open)
    return Windows().ShowPopWarningByIndex("FRONT_STAGE_LOCK");
  Windows().GoToPage(WindowPage::StoryMainWindow,
                     level >= 1 ? StroyMainWindowArgs{level / idsPerChapter} : EventArgs());
}

void ToActivityInstance(const Jump& jump) {
  Windows().GoToPage(WindowPage::ActivityInstanceWindow, ActivityInstanceWindowArgs{jump.Number().value_or(0)});
}

void ToSearchGods(const Jump&) { Mirror<SearchGodsData>().RequireData(); }  // the reply opens the page

/// A kind that has a route without a place is locked as a whole.
std::vector<JumpRoute> JumpRoutes() {
  using enum WindowPage;
  using Hero = HeroDevelopWindowArgs;
  using Leader = LeaderDevelopWindowArgs;
  return {
      {"Activity", "Main Activity", Null, ToActivities},
      {"Activity", "Activity ID", Null, ToActivity},
      {"Announcement", "Announcement Main", Null, ToAnnouncements},
      {"Announcement", "Announcement ID", Null, ToAnnouncement},
      {"Hero", {}, HeroDevelopWindow, ToPage(HeroDevelopWindow)},
      {"Hero", "Develop", Null, ToPage(HeroDevelopWindow, Hero{Hero::develop})},
      {"Hero", "Detail", Null, ToPage(HeroDevelopWindow, Hero{Hero::detail})},
      {"Hero", "Equip", Null, ToPage(HeroDevelopWindow, Hero{Hero::equip})},
      {"Leader", {}, LeaderDevelopWindow, ToPage(LeaderDevelopWindow)},
      {"Leader", "Develop", Null, ToPage(LeaderDevelopWindow, Leader{Leader::OpenDeveloper})},
      {"Leader", "Skill", Null, ToPage(LeaderDevelopWindow, Leader{Leader::OpenSkill})},
      {"Leader", "Fabao", Null, ToPage(LeaderDevelopWindow, Leader{Leader::OpenFabao})},
      {"PVP", {}, PVPChooseWindow, ToPage(PVPChooseWindow)},
      {"PVP", "PVP Main", Null, ToRealTimeMatches},
      {"PVP", "PVC Main", Null, ToPage(ArenaWindow)},
      {"Shop", "Main Shop", Null, ToPage(ShopWindow)},
      {"Shop", "Base Shop", Null,
       ToShopByName({{"General Store", 1}, {"Battle Store", 2}, {"Tower Store", 3}, {"Friend Store", 4}})},
      {"Shop", "Random Shop", Null, ToShop(6)},
      {"Shop", "Recharge", Null, ToShopByName({{"Stone", 10}, {"Gold", 11}, {"Monthly Card", 12}, {"Rebate", 15}})},
      {"Shop", "Skin Shop", Null, ToShop(9)},
      {"Shop", "Gift Shop", Null, ToGiftShop},
      {"Gacha", "Gacha Main", GachaMainWindow, ToPage(GachaMainWindow)},
      {"Gacha", "Gacha ID", GachaMainWindow, ToPool},
      {"Play", "Story", Null, ToStory},
      {"Play", "Challenge Level", ChallengeInstanceWindow, ToPage(ChallengeInstanceWindow, ResumeInstanceArgs{})},
      {"Play", "InfiniteTower", InfiniteTowerWindow, ToPage(InfiniteTowerWindow)},
      {"Play", "Awake Level", AwakeWindow, ToPage(AwakeWindow, ResumeInstanceArgs{})},
      {"Play", "Benefits Level", ActivityInstanceWindow, ToActivityInstance},
      {"Play", "God Level", SearchGodWindow, ToSearchGods},
      {"Play", "Pangu", SecretAreaEntranceWindow, ToPage(SecretAreaEntranceWindow)},
  };
}

bool IsBarred(const JumpRoute& route) { return route.lock != WindowPage::Null && Refused(WhyLocked(route.lock)); }

}  // namespace

void FollowJump(std::string_view text, History history) {
  const auto parts = Split(text, ',');
  const auto part = [&](size_t n) { return n < parts.size() ? std::optional(parts[n]) : std::nullopt; };
  const Jump jump{parts.front(), part(1), part(2), history};

  if (jump.kind == "URL") {
    if (!jump.place) return;
    const Result<> opened = Device::OpenUrl(text.substr(text.find(',') + 1));  // an address may hold commas
    if (!opened) LogSystem::Error("ParamJump URL: {0}", opened.error().reason);
    return;
  }

  std::vector<JumpRoute> routes = JumpRoutes();
  std::erase_if(routes, [&](const JumpRoute& route) { return route.kind != jump.kind; });
  if (routes.empty()) return LogSystem::Error("ParamJump param1 Error :{0}", jump.kind);
  if (jump.place && !routes.front().place && IsBarred(routes.front())) return;

  const auto route = std::ranges::find(routes, jump.place, &JumpRoute::place);
  if (route != routes.end()) {
    if (!IsBarred(*route)) route->lead(jump);
  } else if (jump.place) {
    LogSystem::Error("ParamJump {0} param2 Error :{1}", jump.kind, *jump.place);
  }
}

}  // namespace vextor
