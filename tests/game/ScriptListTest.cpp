// Holds docs/script-interface.txt, the list of what scripts may rely on, against the running client. The file says what
// no program knows: arguments, kinds, examples. What else the doors give to scripts is added to it in
// build/script-interface.txt, for those who write scripts.
#include <regex>

#include "engine/Text.h"
#include "engine/files/Files.h"
#include "engine/lua/LuaClass.h"
#include "engine/lua/Override.h"
#include "engine/scene/Scene.h"
#include "framework/protocol/MessageCatalogue.h"
#include "framework/script/ScriptSystem.h"
#include "framework/tables/DataManager.h"
#include "framework/tables/LoadedTable.h"
#include "framework/windows/UIManager.h"
#include "game/common/ui/BookControl.h"
#include "tests/support/GameTest.h"
#include "tests/support/LogCapture.h"

namespace vextor {
namespace {

/// Something that a class offers, such as `:GetRank(guid, page int?) -> RankInfo` or `level int`.
struct Entry {
  std::string text;
  std::string access;  // ":" of an object, "." of the class; a field without either is an object's
  std::string name;    // none: a constructor
  bool call = false;
  std::vector<std::string> arguments;
  std::string gives;
};

struct ListedClass {
  std::string base, example;
  std::vector<Entry> entries, fields;  // the fields make a record: IntArg{intValue = 3}
  std::set<std::string> overrides;
};

/// Cuts at the commas that stand in no brackets.
std::vector<std::string> Parts(std::string_view text) {
  std::vector<std::string> parts{""};
  int depth = 0;
  for (const char letter : text) {
    depth += (std::string_view("([{").find(letter) != std::string::npos) -
             (std::string_view(")]}").find(letter) != std::string::npos);
    if (letter == ',' && depth == 0) {
      parts.emplace_back();
    } else {
      parts.back().push_back(letter);
    }
  }
  for (std::string& part : parts) part = Trim(part);
  std::erase(parts, "");
  return parts;
}

/// Without the mark of what may be left out.
std::string_view Bare(std::string_view kind) { return kind.substr(0, kind.find('?')); }

std::vector<Entry> Entries(std::string_view text) {
  static const std::regex form(R"(([.:]?)(\w*)(\(([^()]*)\))?(?:(?: ->)? (.+))?)"), argumentName(R"(^\w+ )");
  std::vector<Entry> entries;
  for (const std::string& part : Parts(text)) {
    std::smatch found;
    EXPECT_TRUE(std::regex_match(part, found, form)) << part;
    entries.push_back({part, found[1], found[2], found[3].matched, Parts(found[4].str()), found[5]});
    for (std::string& kind : entries.back().arguments) kind = std::regex_replace(kind, argumentName, "");
  }
  return entries;
}

class ScriptListTest : public GameTest {
 protected:
  ScriptListTest() {
    static const std::regex head(R"((\w+)(?:: (\w+))?(?: \{(.*)\})?(?: = (.*))?)");
    reference = ReadFile(practice::PracticeWorld::Folder().parent_path() / "docs/script-interface.txt").value();
    ListedClass* current = nullptr;
    std::string line;
    for (const std::string_view piece : Split(reference, '\n')) {
      if (piece.starts_with('#')) continue;
      line += line.empty() ? piece : Trim(piece);
      if (line.ends_with(',')) continue;  // goes on in the next
      std::smatch found;
      if (line.starts_with("  override ")) {
        for (const Entry& hook : Entries(line.substr(11))) current->overrides.insert(hook.name);
      } else if (line.starts_with(' ')) {
        std::ranges::move(Entries(line), std::back_inserter(current->entries));
      } else if (std::regex_match(line, found, head)) {
        EXPECT_FALSE(list.contains(found[1])) << found[1] << " is listed twice";
        current = &list[found[1]];
        *current = {found[2], found[4], {}, Entries(found[3].str()), {}};
      } else {
        EXPECT_EQ(line, "");
      }
      line.clear();
    }
  }

  /// What a script writes for one of that kind.
  std::string Example(std::string_view kind) const {
    kind = Bare(kind);
    const std::string_view inside = kind.substr(1, kind.size() - 2);
    if (kind.starts_with('[')) {
      std::string items;
      for (const std::string& item : Parts(inside)) items += Example(item) + ", ";
      return "{" + items + "}";
    }
    if (const size_t colon = inside.find(": "); kind.starts_with('{') && colon != std::string::npos)
      return Format("{{[{0}] = {1}}}", Example(inside.substr(0, colon)), Example(inside.substr(colon + 2)));
    if (const auto found = list.find(kind); found != list.end()) {
      const auto& [name, listed] = *found;
      if (!listed.example.empty()) return listed.example;
      if (!listed.fields.empty()) return Made(name, listed);
      for (const Entry& entry : listed.entries) {
        if (entry.name.empty()) return name + Arguments(entry);
        if (!entry.call && entry.gives.empty()) return name + "." + entry.name;
      }
    }
    if (const LuaClassInfo* const numbers = NumbersNamed(kind)) {
      return numbers->name + "." + numbers->constants.begin()->first;
    }
    if (const auto* const type = world.client.catalogue.Find(kind)) {
      for (const FieldType& field : type->fields) {
        if (field.kind <= FieldKind::Bool && field.label != FieldLabel::Repeated && field.name != "result")
          return Format("{{{0} = {1}}}", field.name, field.kind == FieldKind::Bool ? "true" : "1");
      }
      return "{}";
    }
    ADD_FAILURE() << kind << ": no such kind";
    return "nil";
  }

  /// An enumeration; else null.
  const LuaClassInfo* NumbersNamed(std::string_view name) const {
    const auto& classes = world.client.exports->Classes();
    const auto found = classes.find(name);
    return found == classes.end() || found->second->constants.empty() ? nullptr : found->second.get();
  }

  /// A record with all its fields. One that is no class is a plain table.
  std::string Made(const std::string& name, const ListedClass& listed) const {
    std::string text = world.client.exports->Classes().contains(name) ? name + "{" : "{";
    for (const Entry& field : listed.fields) text += Format("['{0}'] = {1}, ", field.name, Example(field.gives));
    return text + "}";
  }

  /// With `least`, nothing is given where that is allowed.
  std::string Arguments(const Entry& entry, bool least = false) const {
    std::string text;
    for (const std::string& kind : entry.arguments)
      text += (text.empty() ? "" : ", ") + (least && kind.ends_with('?') ? "nil" : Example(kind));
    return "(" + text + ")";
  }

  /// Nil is what any field and answer may be.
  bool Fits(std::string_view kind, const LuaValue& value) const {
    kind = Bare(kind);
    if (kind.starts_with('(')) return Fits(Parts(kind.substr(1, kind.size() - 2)).front(), value);  // several answers
    static const std::map<std::string_view, std::string_view> plain{
        {"int", "number"},   {"guid", "number"},       {"number", "number"}, {"text", "string"},
        {"flag", "boolean"}, {"function", "function"}, {"date", "table"}};
    const std::string type = value.TypeName();
    if (value.IsNil() || kind.empty() || kind == "any") return true;
    if (const auto found = plain.find(kind); found != plain.end()) return type == found->second;
    if (type == "number") return NumbersNamed(kind);
    for (auto own = list.find(type); own != list.end(); own = list.find(own->second.base))
      if (own->first == kind) return true;
    return type == kind || type == "table" || type == "MessageRecord";
  }

  void Try(const std::string& place, const std::string& script, const std::string& kind) {
    auto outcome = Scripts().state.Run("return " + script);
    if (!outcome) {  // an earlier call may have led elsewhere
      GoThere();
      outcome = Scripts().state.Run("return " + script);
    }
    EXPECT_TRUE(outcome) << place << ": " << script << ": " << (outcome ? "" : outcome.error().reason);
    EXPECT_TRUE(!outcome || Fits(kind, *outcome)) << place << " is a " << outcome->TypeName();
  }

  virtual void GoThere() {}

  bool Lists(const std::string& type, std::string_view name) const {
    const auto found = list.find(type);
    return found != list.end() && (std::ranges::count(found->second.entries, name, &Entry::name) ||
                                   std::ranges::count(found->second.fields, name, &Entry::name));
  }

  std::string reference;
  std::map<std::string, ListedClass, std::less<>> list;
};

/// Where there are objects of some classes, and the way there from the city.
struct Place {
  std::string_view sign;  ///< in the examples of these classes
  std::string_view way;
  ModType mode;
};
constexpr Place places[] = {
    {"GetCurBattleMod", "GameEngine.Instance:EnterTestBattle()", ModType::Battle_Test},
    {"GetCurMiniGameMod",
     "EventSystem.Instance:PostEvent(MessageDefine.TransmitMod, EventModTransmitArgs{type = ModType.MiniGame})",
     ModType::MiniGame},
    {"ModBattle_SecretArea", "ServerDataManager.Instance:SendMsgEnterSecterScene(1)", ModType::Battle_SecretArea},
    {"", "", ModType::MainCity}};

class ScriptListPlaceTest : public ScriptListTest, public testing::WithParamInterface<Place> {
 protected:
  static ModType PlaceOf(const ListedClass& listed) {
    return std::ranges::find_if(
               places, [&](const Place& place) { return listed.example.find(place.sign) != std::string::npos; })
        ->mode;
  }

  void GoThere() override {
    watching_.clear();
    GameEngine::Instance().Restart();
    Frame();
    GameEngine::Instance().useDebugConsole = true;
    WatchEvents();
    practice::Visitor().GoToCity().value();
    if (!GetParam().way.empty()) {
      ASSERT_TRUE(Scripts().state.Run(std::string(GetParam().way)));
      ASSERT_TRUE(Reach(GetParam().mode));
      Advance(3);
    }
    SceneObject& object = Scene::Root().AddChild("book");
    object.Add<BookControl>();
    const LuaTable given = Scripts().state.NewTable();  // what a script's function receives
    given.Set("object", &object);
    Scripts().state.Globals().Set("given", given);
    ASSERT_TRUE(Scripts().state.Run("ShareManager.Instance:SaveScreenShot()"));  // there is a picture to share
  }

 private:
  /// What the client posts meanwhile must be as listed.
  void WatchEvents() {
    for (const auto& [name, id] : world.client.exports->Classes().at("MessageDefine")->constants) {
      watching_.push_back(RegisterEvent(EventId(id.As<int>().value()), [this, name = name](const EventArgs& args) {
        if (args.As<LuaValue>()) return;  // a script's own
        const auto* const message = world.client.catalogue.Find(args.Type());
        const std::string kind = message ? std::string(message->name)
                                 : args  ? args.ToScript(Scripts().state).TypeName()
                                         : "";
        const auto asListed = [&](const Entry& event) {
          return event.name == name &&
                 (kind.empty() ? event.arguments[0].ends_with('?') : Bare(event.arguments[0]) == kind);
        };
        EXPECT_TRUE(!Lists("MessageDefine", name) || std::ranges::any_of(list["MessageDefine"].entries, asListed))
            << name << " came with " << kind;
      }));
    }
  }

  std::vector<Subscription> watching_;
};

TEST_P(ScriptListPlaceTest, EveryLineWorks) {
  constexpr int classesAtOnce = 5;  // then what they have opened is closed
  LogCapture log;                   // the client complains of what the examples make up
  Start();
  GoThere();
  int count = 0;
  for (const auto& [name, listed] : list) {
    if (PlaceOf(listed) != GetParam().mode || name == "MessageDefine" || name == "MessageInternal") continue;
    if (name == "EngineBehaviour" || name == "ScriptedMessages") continue;  // of a client without a GameEngine
    if (!listed.fields.empty()) Try(name, Made(name, listed), "any");
    for (const Entry& entry : listed.entries) {
      const bool ofObject = entry.access == ":" || (entry.access.empty() && !entry.gives.empty());
      const std::string owner = ofObject ? "(" + Example(name) + ")" : name;
      const std::string member =
          entry.name.empty() ? owner : owner + (entry.access.empty() ? "." : entry.access) + entry.name;
      const std::string place = name + " " + entry.text;
      Try(place, entry.call ? member + Arguments(entry) : member, entry.gives);
      if (entry.text.find('?') != std::string::npos) Try(place, member + Arguments(entry, true), entry.gives);
    }
    if (++count % classesAtOnce != 0) continue;
    Advance(0.1);
    Windows().ClearAllEnforceWindow();
  }
  for (const std::string& line : log.complaints) EXPECT_EQ(line.find("has no field"), std::string::npos) << line;
}

INSTANTIATE_TEST_SUITE_P(, ScriptListPlaceTest, testing::ValuesIn(places));

TEST_F(ScriptListTest, EventsBringWhatTheListSays) {
  EnterCity();
  for (const Entry& event : list["MessageDefine"].entries) {
    Try(event.text,
        Format(R"((function()
          local id, bus, got = MessageDefine.{0}, EventSystem.Instance
          local function take(record) got = record end
          bus:RegisterEvent(id, take)
          bus:InvokeEvent(id, {1})
          bus:UnRegisterEvent(id, take)
          return assert(got)
        end)())",
               event.name, Example(event.arguments[0])),
        event.arguments[0]);
  }
}

TEST_F(ScriptListTest, NamesNothingThatScriptsLack) {
  const auto& classes = world.client.exports->Classes();
  for (const auto& [type, listed] : list) {
    const auto found = classes.find(type);
    const LuaClassInfo* base = found != classes.end() ? found->second->base.get() : nullptr;
    EXPECT_EQ(listed.base, base ? base->name : "") << type;
    for (const Entry& entry : listed.entries) {
      if (entry.call || found == classes.end() || !found->second->type) continue;  // a call that they lack fails
      const LuaClassInfo* owner = found->second.get();
      while (owner && !owner->constants.contains(entry.name) && !owner->properties.contains(entry.name))
        owner = owner->base.get();
      EXPECT_TRUE(owner) << type << "." << entry.name << ": scripts do not have it";
    }
    for (const std::string& hook : listed.overrides)
      EXPECT_TRUE(Overrides::Hooks().contains(type + "." + hook)) << type << "." << hook << " cannot be overridden";
  }
}

TEST_F(ScriptListTest, TheRestIsWrittenDown) {
  EnterCity();
  std::map<std::string, std::set<std::string>> rest;
  const auto add = [&](const std::string& type, const std::string& name, std::string_view before = "",
                       std::string_view after = "") {
    if (name != "Instance" && !Lists(type, name)) rest[type].insert(Format("{0}{1}{2}", before, name, after));
  };
  for (const auto& [type, info] : world.client.exports->Classes()) {
    for (const auto& [name, value] : info->constants) add(type, name, ".");
    for (const auto& [name, property] : info->properties) add(type, name);
    for (const auto& [name, forms] : info->functions) add(type, name, ":", "(...)");
  }
  for (const auto& [name, property] : world.client.exports->Classes().at("DataManager")->properties) {
    const TableSet* const set = DataManager::Instance().GetData(name);
    for (const TableList& part : set ? set->Lists() : std::span<const TableList>())
      add(std::string(set->TypeName()), std::string(part.name));
  }
  for (const std::string_view hook : Overrides::Hooks()) {
    const auto names = Split(hook, '.');
    const std::string type(names[0]), name(names[1]);
    if (!list[type].overrides.contains(name)) rest[type].insert("override " + name);
  }

  reference += "\n\n# Without a line in docs/script-interface.txt\n";
  for (const auto& [type, names] : rest) {
    reference += "\n" + type + "\n";
    for (const std::string& name : names) reference += "  " + name + "\n";
  }
  EXPECT_THAT(reference, testing::HasSubstr("\nModType\n")) << "nothing is known of the doors";
  EXPECT_TRUE(WriteFile(practice::PracticeWorld::Folder().parent_path() / "build/script-interface.txt", reference));
}

}  // namespace
}  // namespace vextor
