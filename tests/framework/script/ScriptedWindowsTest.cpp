#include "engine/ui/Stage.h"
#include "framework/script/ScriptedWindows.h"
#include "framework/windows/NoticeCenter.h"
#include "framework/windows/UIManager.h"
#include "tests/framework/script/ScriptTest.h"

namespace vextor {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

class ScriptedWindowsTest : public ScriptTest {
 protected:
  ScriptedWindowsTest() {
    Ship("Scripts/UI/UIFunctions.lua", "function release_cs_table(data) print('release') end");
    AddLuaWindow(client, page);
    AddLuaWindow(client, popup);
  }

  /// A window whose hooks print their names and lists, with `more` added to its table `M`.
  void ShipWindow(std::string_view module, std::string_view more = "") {
    Ship(Format("Scripts/{0}.lua", module), Format(R"lua(local M = {{}}
        for _, hook in ipairs{{"OnInit", "OnShown", "OnHide", "Dispose", "SetData", "InitData", "Refresh"}} do
          M[hook] = function(data, list) print(hook .. (list and "(" .. table.concat(list, ",") .. ")" or "")) end
        end
        function M.GetPageType() return WindowPage.ActivityWindow end
        function M.GetEnforceType() return EnforceWindowPage.PVPDuanWindow end
        {0}
        return M)lua",
                                                   more));
  }

  static constexpr auto page = WindowPage::ActivityWindow;
  static constexpr auto popup = EnforceWindowPage::PVPDuanWindow;
};

TEST_F(ScriptedWindowsTest, PagesAndPopupsForwardTheirLifeToTheirModule) {
  ShipWindow("UI/PageWindow/ActivityWindow");
  ShipWindow("UI/EnforceWindow/PVPDuanWindow", "function M.IsOpaqueFullScreen() return true end");
  StartQuietly();

  Windows().GoToPage(page, LuaPageWindowArgs{{3, "gift"}});
  EXPECT_THAT(Said(), testing::AllOf(HasSubstr("OnInit OnShown"), HasSubstr("InitData(3,gift)")));
  Windows().OpenEnforceWindow(popup, IntArg{1});
  EXPECT_EQ(Said(), "OnHide OnInit OnShown SetData");
  Windows().CloseEnforceWindow();
  EXPECT_THAT(Said(), HasSubstr("OnShown Refresh"));
  Run("UIManager.Instance:OpenEnforceWindow(EnforceWindowPage.PVPDuanWindow, LuaEnforceWindowArgs{param = {7}})");
  EXPECT_EQ(Said(), "OnHide OnShown SetData(7)");
  EXPECT_THAT(log.complaints, IsEmpty());
}

TEST_F(ScriptedWindowsTest, AFreeWindowHearsEventsWhileShownAndIsGoneOnceDisposed) {
  ShipWindow("UI/LuaWindow/SginInWindow", R"(function M.OnInit(data)
        window, data.day = data.cself, 5
        window:LuaRegisterEvent(MessageDefine.OnGachaTimes, function(data, args) print(data.day + args.intValue) end)
        print((pcall(window.LuaRegisterEvent, window, MessageDefine.OnGachaTimes, print)))
      end
      function M.OnShown()
        print("OnShown")
        EventSystem.Instance:InvokeEvent(MessageDefine.OnGachaTimes, IntArg{intValue = 2})  -- too early to be heard
      end)");
  StartQuietly();
  const auto event = [] { InvokeEvent(MessageDefine::OnGachaTimes, IntArg{1}); };

  Run("UIManager.Instance:OpenLuaWindow('UI/LuaWindow/SginInWindow', {1, 2})");
  event();
  Run("window:LuaRegisterEvent(MessageDefine.OnLoginFail, function() print('late') end)");
  const auto other = [] { InvokeEvent(MessageDefine::OnLoginFail); };
  other();
  Run("window:Close()");
  event();
  other();
  EXPECT_EQ(Said(), "false OnShown SetData(1,2) 6 OnHide");

  EXPECT_EQ(Run("return UIManager.Instance:OpenLuaWindow('UI/LuaWindow/SginInWindow') == window"), "true");
  other();
  EXPECT_EQ(Said(), "OnShown SetData late") << "what is recorded while the window shows counts from its next opening";
  Run("window:Dispose()");
  EXPECT_EQ(Said(), "OnHide Dispose release");
  EXPECT_THAT(Run("window:Close()"), HasSubstr("this LuaWindow is gone"));
}

TEST_F(ScriptedWindowsTest, AFreeWindowDecidesInOnInitToCoverThePageAndMayEndInItsUpdate) {
  ShipWindow("Gift", R"(function M.OnInit(data) data.large = true end
      function M.IsOpaqueFullScreen(data) return data.large end
      function M.Update(data) data.cself:Dispose() end)");
  ShipWindow("UI/PageWindow/ActivityWindow");
  StartQuietly();
  const PageWindow* below = Windows().GoToPage(page);
  Windows().OpenLuaWindow("Gift");
  EXPECT_FALSE(below->IsShowing());
  Frame();
  EXPECT_TRUE(below->IsShowing());
  EXPECT_THAT(log.complaints, IsEmpty());
}

TEST_F(ScriptedWindowsTest, ScriptsHearOfRedDotsAndMayNameThePagesBesideTheCurrentOne) {
  client.Notice(NoticeEnum::LDotNewMail, [](NoticeParam letter) { return letter == NoticeParam{5, 8}; });
  client.NoticeNodes(NoticeEnum::LDotNewMail, [](NoticeParam) { return std::vector<NoticeParam>{{5, 8}}; });
  ShipWindow("Gift", R"(function M.OnShown(data)
        data.cself:LuaRegNotice(function(have, node) print(have and node.type == NoticeEnum.LDotNewMail) end,
                                NoticeEnum.LDotNewMail, {5})  -- the first parameter will do
      end)");
  StartQuietly();
  NoticeCenter::Instance().Init();
  Windows().OpenLuaWindow("Gift");
  Frame();
  EXPECT_EQ(Said(), "OnInit SetData true");

  Run("Override('UIManager', 'NextWindow', function() return WindowPage.ActivityWindow end)");
  EXPECT_EQ(Windows().NextWindow(), page);
  EXPECT_EQ(Windows().PreWindow(), WindowPage::Null);
}

TEST_F(ScriptedWindowsTest, AWindowWithoutAUsableModuleStillLeadsSomewhere) {
  Ship("Scripts/UI/EnforceWindow/PVPDuanWindow.lua", "return 4");
  Ship("Scripts/UI/LuaWindow/Misspelt.lua", "return {onInit = print}");
  StartQuietly();
  EXPECT_FALSE(Windows().GoToPage(page));
  EXPECT_THAT(std::exchange(log.complaints, {}),
              testing::Contains(HasSubstr("Creating LuaPageWindow UI.PageWindow.ActivityWindow fail")));

  EXPECT_FALSE(Windows().OpenEnforceWindow(popup));
  EXPECT_FALSE(Windows().OpenLuaWindow("UI/LuaWindow/Misspelt"));
  EXPECT_FALSE(Windows().OpenLuaWindow("UI/LuaWindow/Absent"));
  EXPECT_THAT(log.complaints,
              ElementsAre(HasSubstr("does not return its table of functions"),
                          HasSubstr("Creating LuaEnforceWindow UI.EnforceWindow.PVPDuanWindow fail"),
                          HasSubstr("UI/LuaWindow/Misspelt has no function OnInit"), HasSubstr("not found")));
}

TEST_F(ScriptedWindowsTest, AWindowThatFailsAsItIsMadeIsNotEntered) {
  constexpr std::string_view fails = "function M.OnInit() error('half made') end";
  for (const char* module : {"UI/PageWindow/ActivityWindow", "UI/EnforceWindow/PVPDuanWindow", "UI/LuaWindow/Offer"})
    ShipWindow(module, fails);
  ShipWindow("UI/PageWindow/MainCityWindow");
  AddLuaWindow(client, WindowPage::MainCityWindow);
  StartQuietly();
  PageWindow* const city = Windows().OpenWindow(WindowPage::MainCityWindow);
  EXPECT_FALSE(Windows().GoToPage(page));
  EXPECT_FALSE(Windows().OpenWindow(page));
  Windows().OpenEnforceWindow(popup);
  Windows().OpenLuaWindow("UI/LuaWindow/Offer");
  EXPECT_EQ(Windows().GetCurPageWindow(), city);
  EXPECT_TRUE(city->IsShowing());
  EXPECT_TRUE(Windows().EnableDrag());
  EXPECT_THAT(log.complaints, testing::Contains(HasSubstr("half made")).Times(4));
}

TEST_F(ScriptedWindowsTest, ScriptsFillListsAndTakeTaps) {
  ShipWindow("Shop", R"(function M.OnInit(data)
        data.cself:Content("Shop")
        local ui = data.cself.ui
        ui:Child("list"):Rows(3, function(index, row)
          row:Text("row " .. index):Click(function() ui:Child("price"):Text(index * 10) end)
        end)
      end)");
  StartQuietly();
  const Node ui = Windows().OpenLuaWindow("Shop")->ui;
  Advance(0.5);
  Stage::Instance().Tap(ui["list"][2]).value();
  Frame();
  EXPECT_EQ(ui["list"][1].Text(), "row 1");
  EXPECT_EQ(ui["price"].Text(), "20");
}

TEST_F(ScriptedWindowsTest, EachScriptedComponentHasItsOwnData) {
  Ship("UIRes/Shop/package.json",
       R"({"items": {"Clock": {"size": [90, 30], "children": [{"name": "title", "text": "noon"}]},
                                                "Bell": {"kind": "button", "size": [30, 30]}}})");
  Ship("Scripts/UI/ComponentReg.lua", R"(
      UIManager.Instance:RegisterLuaComponent("ui://Shop/Clock", function() return LuaComponent("Clock") end)
      UIManager.Instance:RegisterLuaComponent("ui://Shop/Bell", function() return LuaButton("Clock") end))");
  Ship("Scripts/Clock.lua", R"(return {
      ConstructFromXML = function(data) data.ticks = 0 print(data.cself:Text()) end,
      OnUpdate = function(data) data.ticks = data.ticks + 1 end})");
  StartQuietly();

  const Node early = Stage::Root().Put(Node::Create("Shop", "Clock"));
  EXPECT_EQ(Said(), "noon");
  Frame();
  const Node late = Stage::Root().Put(Node::Create("Shop", "Clock"));
  const Node bell = Stage::Root().Put(Node::Create("Shop", "Bell"));
  Frame();
  Scripts().state.Globals().Set("nodes", std::array{early, late, bell});
  EXPECT_EQ(Run("return nodes[1].dataTable.ticks .. nodes[2].dataTable.ticks .. nodes[3].dataTable.ticks"), "210");

  Said();
  early.Dispose();
  Frame();
  EXPECT_EQ(Said(), "release");
}

}  // namespace vextor
