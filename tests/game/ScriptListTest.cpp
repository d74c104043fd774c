// Goes through docs/script-interface.txt, the list of what scripts may rely on, in the running client.
#include "engine/Text.h"
#include "engine/files/Files.h"
#include "engine/lua/LuaClass.h"
#include "engine/lua/Override.h"
#include "framework/script/ScriptSystem.h"
#include "framework/windows/UIManager.h"
#include "tests/support/GameTest.h"
#include "tests/support/LogCapture.h"

namespace vextor {
namespace {

class ScriptListTest : public GameTest {
 protected:
  /// What a script writes for one of that kind; a list's kind stands in brackets. A kind without an example is a
  /// record.
  std::string Example(std::string_view kind) const {
    if (kind.starts_with('[')) return "{" + Example(kind.substr(1, kind.size() - 2)) + "}";
    const auto example = examples_.find(kind);
    return example == examples_.end() ? "{}" : example->second;
  }

  /// A line of the list as a script that uses it.
  std::string Script(const std::string& line) const {
    if (line.starts_with("override ")) {
      const auto names = Split(std::string_view(line).substr(9), '.');
      return Format("Override('{0}', '{1}', function() end) Override('{0}', '{1}', nil)", names[0], names[1]);
    }
    const size_t open = line.find('('), dot = line.find_first_of(".:");
    if (open == std::string::npos)
      return Format("local value = {0}['{1}']", Holder(line.substr(0, dot)), line.substr(dot + 1));
    std::string arguments;
    for (const std::string_view kind : Split(std::string_view(line).substr(open + 1, line.size() - open - 2), ','))
      if (!Trim(kind).empty()) arguments += (arguments.empty() ? "" : ", ") + Example(Trim(kind));
    const std::string name = line.substr(0, open);
    const std::string function =
        line[std::min(dot, open)] == ':' ? Holder(name.substr(0, dot)) + name.substr(dot) : name;
    return Format("{0}({1})", function, arguments);
  }

  /// Nil is what a missing field reads as, and what one may hold.
  bool Exists(const std::string& line) const {
    const size_t dot = line.find('.');
    const auto& classes = world.client.exports->Classes();
    const auto found = classes.find(line.substr(0, dot));
    if (line.find('(') != std::string::npos || found == classes.end()) return true;
    const std::string name = line.substr(dot + 1);
    for (const LuaClassInfo* info = found->second.get(); info; info = info->base.get())
      if (info->constants.contains(name) || info->functions.contains(name) || info->FindProperty(name)) return true;
    return line.find("DataSet.") != std::string::npos;  // a set raises an error for what it lacks
  }

  std::map<std::string, std::string, std::less<>> examples_;

 private:
  /// An object, or the class itself when there are none.
  std::string Holder(const std::string& type) const {
    if (const auto example = examples_.find(type); example != examples_.end()) return "(" + example->second + ")";
    const auto& classes = world.client.exports->Classes();
    const auto found = classes.find(type);
    return found == classes.end() || found->second->constructors.empty() ? type : type + "()";
  }
};

TEST_F(ScriptListTest, EveryLineWorksInTheRunningClient) {
  constexpr int linesAtOnce = 25;  // then what they have opened is closed
  LogCapture log;                  // the client complains of what the examples make up
  EnterCity();
  int count = 0;
  const auto text = ReadFile(practice::PracticeWorld::Folder().parent_path() / "docs/script-interface.txt").value();
  for (const std::string_view each : Split(text, '\n')) {
    const std::string line(Trim(each));
    if (line.empty() || line.starts_with('#')) continue;
    if (const size_t equals = line.find(" = "); equals != std::string::npos) {
      examples_[line.substr(0, equals)] = line.substr(equals + 3);
      continue;
    }
    EXPECT_TRUE(line.starts_with("override ") || Exists(line)) << line << ": scripts do not have it";
    const auto outcome = Scripts().state.Run(Script(line));
    EXPECT_TRUE(outcome) << line << ": " << (outcome ? "" : outcome.error().reason);
    if (++count % linesAtOnce != 0) continue;
    Advance(0.1);
    Windows().ClearAllEnforceWindow();
  }
  EXPECT_GT(count, 1000) << "the list has not been read";
}

}  // namespace
}  // namespace vextor
