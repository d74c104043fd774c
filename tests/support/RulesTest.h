// The fixture for rules that read the mirror, tell the player why not, and are offered to scripts.
#pragma once

#include "framework/tables/ConstantTables.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/time/TimeDataTool.h"
#include "tests/support/MirrorProbes.h"
#include "tests/support/MirrorTest.h"

namespace vextor {

class RulesTest : public MirrorTest {
 protected:
  /// What the toast says, which is then taken away; empty without one.
  static std::string Toast() {
    EnforceWindow* toast = Windows().FindEnforceWindow(EnforceWindowPage::PopWarningWindow);
    if (!toast) return "";
    const std::string text = toast->ui["WarningText"].Text();
    Windows().CloseEnforceWindow(*toast);
    return text;
  }
  static std::string Says(std::string_view key, const auto&... args) {
    return LocalizedDataTool::GetStringWithFormat(key, args...);
  }

  static std::vector<int64_t> Guids(const auto& players) {
    std::vector<int64_t> guids;
    for (const auto& player : players) guids.push_back(player->guid());
    return guids;
  }

  /// In place of all constants, for the rest of the test.
  void Constants(const std::map<std::string, int>& values) {
    std::string rows = R"({"name": "login_timeout", "value": "10"},)";  // without it no answer comes in time
    for (const auto& [name, value] : values) rows += Format(R"({{"name": "{0}", "value": "{1}"}},)", name, value);
    constants_.emplace(R"({"constantDatas": [)" + rows + "]}");
  }

  /// For what is led on only in the city: an empty one.
  void StandInTheCity() {
    world.client.Mode(ModType::MainCity, Make<IMod>);
    world.client.Page(WindowPage::MainCityWindow, Make<PageWindow>);
    PostEvent(MessageInternal::Transmit_Mod, EventModTransmitArgs{.type = ModType::MainCity});
    Advance(0.1);
    Windows().BackMainCity();
  }

  static void SkipSeconds(int64_t seconds) {
    TimeDataTool::SetServerTime(TimeDataTool::GetCurrentTimeAsLong() + seconds);
  }

  static void Script(const std::string& code) {
    const auto ran = RunScript(code);
    EXPECT_TRUE(ran) << ran.error().reason;
  }

 private:
  std::optional<LoadedTable<ConstantDataSet>> constants_;
};

}  // namespace vextor
