// The fixture for rules that read the mirror, tell the player why not, and are offered to scripts.
#pragma once

#include "framework/script/ScriptSystem.h"
#include "framework/tables/ConstantTables.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/time/TimeDataTool.h"
#include "framework/windows/NoticeCenter.h"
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

  /// A red dot as a window sees it: it changes only when the mirror asks for a pass.
  struct Dot {
    bool lit = false;
    Subscription hearing;
  };
  static std::unique_ptr<Dot> Watch(NoticeEnum kind) {
    NoticeCenter::Instance().Init();
    auto dot = std::make_unique<Dot>();
    dot->hearing = NoticeCenter::Instance().RegisterReceiver([&lit = dot->lit](bool have) { lit = have; }, kind);
    Frame();
    return dot;
  }

  static std::vector<int64_t> Guids(const auto& players) {
    std::vector<int64_t> guids;
    for (const auto& player : players) guids.push_back(player->guid());
    return guids;
  }

  /// In place of all constants, for the rest of the test.
  void Constants(const std::map<std::string, int>& values) {
    std::string rows;
    for (const auto& [name, value] : values) rows += Format(R"({{"name": "{0}", "value": "{1}"}},)", name, value);
    constants_.emplace(R"({"constantDatas": [)" + rows + "]}");
  }

  static void SkipSeconds(int64_t seconds) {
    TimeDataTool::SetServerTime(TimeDataTool::GetCurrentTimeAsLong() + seconds);
  }

  /// Runs it with `mirror` at hand.
  static void Script(const std::string& code) {
    const auto ran = Scripts().state.Run("local mirror = ServerDataManager.Instance\n" + code, "test");
    EXPECT_TRUE(ran) << ran.error().reason;
  }

 private:
  std::optional<LoadedTable<ConstantDataSet>> constants_;
};

}  // namespace vextor
