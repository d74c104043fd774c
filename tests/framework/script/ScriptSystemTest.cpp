#include "engine/lua/LuaClass.h"
#include "tests/framework/script/ScriptTest.h"

namespace vextor {

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;

TEST_F(ScriptTest, MainRunsBeforeTheHotFixesAndARestartBeginsAfresh) {
  Ship("Scripts/Main.lua", "function Main() print('main', left) left = 1 HotFixUseValue.SetIntValue('k', 1) end");
  Ship("Scripts/BugFix/BugFix.lua", "print('fix', HotFixUseValue.GetIntValue('k'))");
  settings.Debug = true;
  Start();
  EXPECT_THAT(Said(), HasSubstr("main\tnil fix\tnil"));

  engine->Restart();
  Frame();
  EXPECT_THAT(Said(), HasSubstr("main\tnil"));
}

TEST_F(ScriptTest, ModulesAreAssetsNamedByTheirPath) {
  Ship("Scripts/UI/PageWindow/Shop.lua", "return {price = 3}");
  Ship("Scripts/UI/Broken.lua", "\nerror('no')");
  Ship("Secret.lua", "return 1");
  StartQuietly();
  EXPECT_EQ(Scripts().DoLuaFile("UI.PageWindow.Shop").Table().Get("price").Or(0), 3);
  EXPECT_TRUE(Scripts().DoLuaFileIfAny("UI/Absent").IsNil());
  for (const char* module : {"UI/Broken", "UI/Absent", "../Secret"}) EXPECT_TRUE(Scripts().DoLuaFile(module).IsNil());
  EXPECT_THAT(log.complaints, ElementsAre(HasSubstr("Scripts/UI/Broken.lua:2: no"), HasSubstr("'UI/Absent' not found"),
                                          HasSubstr("not found")));
}

TEST_F(ScriptTest, AHotFixKeyHoldsAValueOfEachType) {
  StartQuietly();
  EXPECT_EQ(Run(R"(local store = HotFixUseValue
      store.SetIntValue("k", 4) store.SetStringValue("k", "four")
      return store.GetIntValue("k") .. store.GetStringValue("k") .. store.GetStringValue("none")
             .. tostring(store.GetLongValue("k")))"),
            "4fournil");
}

TEST_F(ScriptTest, ScriptsReachTheRoot) {
  StartQuietly();
  Run(R"(local root = GameEngine.Instance
      root:SetGateIP("10.0.0.1", 99)
      root.config.Warning = false
      GameEngine.LogWarning("unheard")
      GameEngine.LogErrorFormat("{0}:{1:D2} {2}", root.gateIp, 7, true))");
  EXPECT_EQ(engine->gatePort, 99);
  EXPECT_THAT(log.complaints, ElementsAre("10.0.0.1:07 true"));
}

TEST_F(ScriptTest, AScriptReadsTheSettingsAgainAndLeavesTheRestAlone) {
  StartQuietly();
  WriteFile(Files::Persistent() / "extraLoginData.json", R"({"LoginIp": "10.1.1.1"})").value();
  engine->useDebugConsole = true;
  EXPECT_EQ(Run(R"(local root = GameEngine.Instance
      root.loginPort, root.bundleVersion = 1, 5
      root:LoadSystemConfig()
      root:RefixSystemConfig()
      return root.loginIp .. ":" .. root.loginPort .. " " .. root.bundleVersion)"),
            "10.1.1.1:7300 5");
  EXPECT_TRUE(engine->useDebugConsole);
}

TEST_F(ScriptTest, AScriptMayTickTheRootButNotFromWithinATick) {
  StartQuietly();
  Run(R"(local bus, root = EventSystem.Instance, GameEngine.Instance
      bus:RegisterEvent(MessageDefine.OnDonateShake, function(word) root:Tick() print(word) end)
      bus:PostEvent(MessageDefine.OnDonateShake, "first")
      bus:PostEvent(MessageDefine.OnDonateShake, "second")
      root:Tick()
      print("done"))");
  EXPECT_EQ(Said(), "first second done");
}

TEST_F(ScriptTest, ScriptsUseTheClockAndTheConversions) {
  StartQuietly();
  const std::pair<const char*, const char*> cases[] = {
      {"local d = TimeDataTool.GetDateTime(86400 + 61) return d.year .. '-' .. d.day .. ' ' .. d.hour .. ':' .. d.sec",
       "1970-2 8:1"},
      {"return TimeDataTool.DiffSpan({year = 2024, month = 2, day = 28}, {year = 2024, month = 3, day = 1, sec = 0.5})",
       "172800.5"},
      {"return TimeDataTool.GetTimeSpanShow(3725)", "01:02:05"},
      {"return ConvertTool.ToInt('17') + ConvertTool.ToInt(2.5)", "19"},
      {"return ConvertTool.ToString('{0:D3}', 7)", "007"},
  };
  for (const auto& [code, answer] : cases) EXPECT_EQ(Run(code), answer) << code;
}

TEST_F(ScriptTest, EventRecordsTravelBetweenClientAndScripts) {
  StartQuietly();
  int heard = 0;
  const auto listening = RegisterEvent(MessageDefine::OnGachaTimes, [&](const IntArg& arg) { heard = arg.intValue; });
  Run(R"(bus = EventSystem.Instance
      bus:RegisterEvent(MessageDefine.OnDonateShake, function(args) print(args and args.intValue) end)
      bus:PostEvent(MessageDefine.OnDonateShake, {intValue = "table"})
      local record = IntArg{intValue = 5}
      bus:PostEvent(MessageDefine.OnGachaTimes, record)
      record.intValue = 6)");
  PostEvent(MessageDefine::OnDonateShake, IntArg{3});
  PostEvent(MessageDefine::OnDonateShake);
  Frame();
  EXPECT_EQ(Said(), "table 3 nil");
  EXPECT_EQ(heard, 5);
}

TEST_F(ScriptTest, AMethodServesSeveralEventsAndTargetsUntilEachIsUnregistered) {
  StartQuietly();
  Run(R"(bus, a, b = EventSystem.Instance, {name = "a"}, {name = "b"}
      function hear(self) print(self.name) end
      bus:RegisterEvent(410, {method = hear, target = a})
      bus:RegisterEvent(410, {method = hear, target = b})
      bus:RegisterEvent(411, {method = hear})
      bus:RegisterEvent(411, {target = b})
      function both() bus:InvokeEvent(410) bus:InvokeEvent(411) end
      both())");
  EXPECT_EQ(Said(), "a b a");
  EXPECT_THAT(std::exchange(log.complaints, {}), testing::ElementsAre(testing::HasSubstr("there is no handler for")));
  Run("bus:UnRegisterEvent(410, {method = hear, target = b}) both()");
  EXPECT_EQ(Said(), "a a");
  Run("bus:UnRegisterEvent(411, {method = hear}) both()");
  EXPECT_EQ(Said(), "a");

  engine.reset();
  EXPECT_THAT(log.complaints, testing::IsEmpty()) << "what scripts leave registered ends with them";
}

TEST_F(ScriptTest, ClockEventsOfScriptsFireUntilUnregistered) {
  StartQuietly();
  Run(R"(local bus, ticks = EventSystem.Instance, 0
      local function tick()
        ticks = ticks + 1
        print("tick")
        if ticks == 2 then bus:UnRegisterClockEvent(1, tick) end
      end
      bus:RegisterClockEvent(1, tick, 100, false)
      bus:RegisterDateEvent(2, function() print("date") error("late") end, os.date("!*t", EventSystem.GetServerTime() // 1000 + 1))
      bus:RegisterDateEvent(2, function() print("past") end, {year = 2001}))");
  Advance(2);
  EXPECT_EQ(Said(), "tick tick date");
  EXPECT_THAT(log.complaints, Contains(HasSubstr("late")));
}

}  // namespace vextor
