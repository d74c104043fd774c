#include "engine/device/Device.h"
#include "framework/script/ScriptSystem.h"
#include "framework/script/ScriptedWindows.h"
#include "game/city/CityEvents.h"
#include "game/gacha/GachaMainWindowArgs.h"
#include "game/hero/HeroWindowArgs.h"
#include "game/instance/InstanceArgs.h"
#include "game/leader/LeaderDevelopWindowArgs.h"
#include "game/shop/ShopWindowArgs.h"
#include "game/story/ServerSceneData.h"
#include "game/story/StoryWindowArgs.h"
#include "tests/support/MirrorTest.h"

namespace vextor {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

/// Stands in for every page, and writes down what it was opened with.
struct JumpTarget : PageWindow {
  explicit JumpTarget(std::string* opened) : opened(*opened) {}

  void InitData(const EventArgs& args) override {
    opened += Name();
    if (const auto* shop = args.As<ShopWindowArgs>()) opened += Format(" {0} {1}", shop->shopId, shop->goodsId);
    if (const auto* hero = args.As<HeroDevelopWindowArgs>()) opened += Format(" {0}", hero->functionId);
    if (const auto* leader = args.As<LeaderDevelopWindowArgs>()) opened += Format(" {0}", leader->functionId);
    if (const auto* gacha = args.As<GachaMainWindowArgs>()) opened += Format(" {0}", gacha->poolId);
    if (const auto* story = args.As<StroyMainWindowArgs>()) opened += Format(" {0}", story->chapterId);
    if (const auto* instance = args.As<ActivityInstanceWindowArgs>()) opened += Format(" {0}", instance->instanceId);
    if (args.As<ResumeInstanceArgs>()) opened += " resumed";
    if (const auto* script = args.As<LuaPageWindowArgs>()) {
      for (const LuaValue& value : script->param) opened += " " + (value.Table() ? "list" : value.ToString());
    }
  }

  std::string& opened;
};

class ParamJumps : public MirrorTest {
 protected:
  ParamJumps() {
    for (int page = 0; page < static_cast<int>(WindowPage::Length); ++page)
      world.client.windows.pages[WindowPage{page}] = [this] { return std::make_shared<JumpTarget>(&opened); };
    Mirror<ServerSceneData>().InitDataFromServer({});
  }

  std::string Follow(std::string_view jump, History history = History::Keep) {
    opened.clear();
    log.complaints.clear();
    Windows().ParamJump(jump, history);
    return opened;
  }

  std::string opened;
};

TEST_F(ParamJumps, LeadToTheirPlaceOrSayWhatIsWrong) {
  Me().level = 20;
  const struct {
    const char *jump, *opens, *error = nullptr;
  } cases[] = {
      {"Hero", "HeroDevelopWindow"},
      {"Hero,Equip", "HeroDevelopWindow 3"},
      {"Leader,Skill", "LeaderDevelopWindow 2"},
      {"PVP,PVP Main", "PVPChooseWindowPVPMainWindow"},
      {"Shop,Base Shop,Tower Store", "ShopWindow 3 -1"},
      {"Shop,Recharge,Rebate", "ShopWindow 15 -1"},
      {"Shop,Gift Shop", "ShopWindow 14 -1"},
      {"Shop,Gift Shop,77", "ShopWindow 14 77"},
      {"Gacha,Gacha ID,2", "GachaMainWindow 2"},
      {"Activity,Activity ID,007", "ActivityWindow list 0 007"},
      {"Announcement,Announcement ID,007", "ActivityWindow list 1 7"},
      {"Play,Story,0", "StoryMainWindow"},
      {"Play,Story,10101", "StoryMainWindow 101"},
      {"Play,Awake Level", "AwakeWindow resumed"},
      {"Play,Benefits Level,x", "ActivityInstanceWindow 0"},
      {"Play,Story,10105", ""},
      {"Shop", ""},
      {"Shop,Base Shop", ""},
      {"Shop,Gift Shop,x", ""},
      {"Announcement,Announcement ID", ""},
      {"", "", "ParamJump param1 Error :"},
      {"Hero, Equip", "", "ParamJump Hero param2 Error : Equip"},
      {"Shop,Recharge,Tin", "", "ParamJump Shop Recharge param3 Error :Tin"},
      {"Gacha,Gacha ID", "", "ParamJump Gacha Gacha ID param2 Error is null"},
  };
  for (const auto& [jump, opens, error] : cases) {
    SCOPED_TRACE(jump);
    EXPECT_EQ(Follow(jump), opens);
    if (error) {
      EXPECT_THAT(log.complaints, ElementsAre(HasSubstr(error)));
    } else {
      EXPECT_THAT(log.complaints, testing::IsEmpty());
    }
    Windows().ClearAllUI();
  }
}

TEST_F(ParamJumps, ALockIsToldBeforeThePlaceIsLookedAt) {
  for (const char* jump : {"PVP,Nowhere", "PVP,PVC Main", "Play,Pangu"}) {
    EXPECT_EQ(Follow(jump), "") << jump;
    EXPECT_THAT(log.complaints, testing::IsEmpty()) << jump;
    EXPECT_TRUE(Windows().IsEnforceWindowOpen(EnforceWindowPage::PopWarningWindow)) << jump;
    Windows().ClearAllUI();
  }
}

TEST_F(ParamJumps, OnlyActivitiesMayForgetTheWayBack) {
  Follow("Hero", History::Restart);
  EXPECT_TRUE(Windows().CheckBackWindowPage());
  Follow("Activity,Main Activity", History::Restart);
  EXPECT_FALSE(Windows().CheckBackWindowPage());
}

TEST_F(ParamJumps, OpenOnlyWebAddressesAndThoseWhole) {
  Follow("URL,file:///etc/passwd");
  Follow("URL,https://example.org/?ids=1,2,3");
  EXPECT_THAT(Device::OpenedUrls(), ElementsAre("https://example.org/?ids=1,2,3"));
}

TEST_F(ParamJumps, AScriptMayTakeOneOver) {
  Scripts()
      .state.Run(R"(Override("UIManager", "ParamJumpFix", function(self, jump, next) return jump == "Hero" end))")
      .value();
  EXPECT_EQ(Follow("Hero"), "");
  EXPECT_EQ(Follow("Leader"), "LeaderDevelopWindow");
}

}  // namespace
}  // namespace vextor
