// An answer with an error changes nothing, whatever else it says: neither what the client knows nor the page.
#include <protozero/pbf_writer.hpp>

#include "engine/lua/LuaClass.h"
#include "framework/script/ScriptSystem.h"
#include "framework/tables/TextTables.h"
#include "tests/game/hunt/Forger.h"
#include "tests/game/hunt/HuntTest.h"

namespace vextor {
namespace {

constexpr int refused = 7;
constexpr int shares = 4;  // of the pages

/// These act on what they say whatever their result, lead back, or let a story wait for a tap.
const std::set<std::string_view> meantSo{
    "GameMessage_GCFriendPVPCancelRET", "GameMessage_GCGuildApproveApplyRET",  "GameMessage_GCLoginRET",
    "GameMessage_GCMaintenanceRET",     "GameMessage_GCPlotInstanceStoryRET",  "GameMessage_GCReConnectRET",
    "GameMessage_RCReEnterRoomRET",     "GameMessage_RCStartSecretAreaRoomRET"};

/// Null if it is none that reaches a player who is in the game.
const FieldType* ResultOf(const ProtocolType& type) {
  const bool answer = type.name.starts_with("GameMessage_GC") || type.name.starts_with("GameMessage_RC");
  const auto result = std::ranges::find(type.fields, "result", &FieldType::name);
  return answer && result != type.fields.end() ? &*result : nullptr;
}

/// Values by their places.
using Sight = std::map<std::string, std::string>;

/// Whatever scripts can read of it. What has been seen stays alive, or another object might take its address.
void LookAt(const LuaValue& value, const std::string& path, std::set<std::shared_ptr<void>>& seen, Sight& sight) {
  if (const auto* object = std::get_if<LuaObject>(&value.Get())) {
    if (!seen.insert(object->reach()).second) return;
    for (const LuaClassInfo* info = object->type.get(); info; info = info->base.get()) {
      for (const auto& [name, property] : info->properties)
        LookAt(property.get(Scripts().state, LuaValues{value}), path + "." + name, seen, sight);
    }
  } else if (const LuaTable table = value.Table()) {
    table.ForEach([&](const LuaValue& key, const LuaValue& entry) {
      LookAt(entry, Format("{0}[{1}]", path, key.ToString()), seen, sight);
    });
  } else {
    sight[path] = value.ToString();
  }
}

void LookAt(const Node& node, const std::string& path, Sight& sight) {
  if (!node.Shown()) return;
  sight[path] = Format("\"{0}\" {1} {2}", node.Text(), node.Icon(), node.Value());
  for (int place = 0; const Node& child : node.Children())
    LookAt(child, Format("{0}/{1}{2}", path, child.OwnName(), place++), sight);
}

class Refusals : public HuntTest, public testing::WithParamInterface<int> {
 protected:
  static constexpr const char* toast = "PopWarningWindow";

  static Sight Look() {
    Sight sight;
    std::set<std::shared_ptr<void>> seen;
    LookAt(Scripts().state.Run("return ServerDataManager.Instance").value(), "mirror", seen, sight);
    for (const Window* window : Stage::Instance().Windows()) {
      if (window->Name() != toast) LookAt(window->frame, window->Name(), sight);
    }
    return sight;
  }

  /// Full of what a success would bring. Nearly no time passes, so that nothing else changes.
  void Refuse(const ProtocolType& type, const FieldType& result) {
    std::string body = forger.Forge(type, /*wildness=*/3);
    protozero::pbf_writer(body).add_int32(result.number, refused);  // the later one counts
    refusal = type.id;
    server.Push(type.id, body);
    for (int frames = 5; frames > 0 && refusal; --frames) Pass(0.0001);
    Pass(0.0001);  // its events
    ASSERT_FALSE(refusal) << "it has not arrived";
  }

  Forger forger{dice};
  std::optional<GameMessageDefine> refusal;  ///< on its way
  const Subscription hearing = Overhear([this](const vextor::Frame& frame) {
    const GameMessageDefine id{frame.header.id};
    if (refusal == id) return refusal.reset();
    if (const ProtocolType* type = world.client.catalogue.Find(id)) forger.Study(*type, frame.body);
  });
};

TEST_P(Refusals, ChangeNeitherTheMirrorNorThePage) {
  SignIn(Means::Everything);
  forger.StudyTables();
  const std::string error = Table<ServerErrorDataSet>().GetServerErrorMsg(refused);
  std::vector<Place> pages = Places();
  std::erase_if(pages, [](auto& place) { return place.kind != Place::Kind::Page || place.name == "LoginWindow"; });
  for (size_t i = GetParam(); i < pages.size(); i += shares) {
    const Place& page = pages[i];
    Doing(Format("{0}, with refusals", page.name));
    ASSERT_TRUE(GoTo(page));
    for (int frames = 16; frames > 0; --frames) Pass(0.3);
    if (!page.here()) continue;  // a story ends by itself
    const Sight before = Look();
    for (const ProtocolType* type : world.client.catalogue.ByKey()) {
      const FieldType* result = ResultOf(*type);
      if (!result || meantSo.contains(type->name)) continue;
      SCOPED_TRACE(Format("{0} on {1}", type->name, page.name));
      ASSERT_NO_FATAL_FAILURE(Refuse(*type, *result));
      const Node said = Find(toast, "WarningText");
      EXPECT_TRUE(!said || said.Text() == error) << said.Text();
      ASSERT_TRUE(page.here());
    }
    const Sight after = Look();
    const auto [was, is] = std::ranges::mismatch(before, after);
    const auto tell = [](const Sight& sight, auto entry) {
      return entry == sight.end() ? "nothing" : Format("{0}: {1}", entry->first, entry->second);
    };
    EXPECT_EQ(tell(before, was), tell(after, is)) << "on " << page.name;
    log.lines.clear();
  }
}

INSTANTIATE_TEST_SUITE_P(Share, Refusals, testing::Range(0, shares));

}  // namespace
}  // namespace vextor
