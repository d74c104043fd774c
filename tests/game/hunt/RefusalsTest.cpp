// An answer with an error changes nothing, whatever else it says: neither what the client knows nor the page.
#include <protozero/pbf_writer.hpp>

#include "framework/tables/TextTables.h"
#include "tests/game/hunt/Forger.h"
#include "tests/game/hunt/HuntTest.h"
#include "tests/game/hunt/Sight.h"

namespace vextor {
namespace {

constexpr int refused = 7;
constexpr int shares = 4;  // of the pages

/// These act on what they say whatever their result, lead back, or let a story wait for a tap.
const std::set<std::string_view> meantSo{
    "GameMessage_GCFriendPVPCancelRET", "GameMessage_GCGuildApproveApplyRET", "GameMessage_GCLoginRET",
    "GameMessage_GCMaintenanceRET",     "GameMessage_GCPVCGetAllRewardRET",   "GameMessage_GCPlotInstanceStoryRET",
    "GameMessage_GCReConnectRET",       "GameMessage_RCReEnterRoomRET",       "GameMessage_RCStartSecretAreaRoomRET"};

/// Null if it is none that reaches a player who is in the game.
const FieldType* ResultOf(const ProtocolType& type) {
  const bool answer = type.name.starts_with("GameMessage_GC") || type.name.starts_with("GameMessage_RC");
  const auto result = std::ranges::find(type.fields, "result", &FieldType::name);
  return answer && result != type.fields.end() ? &*result : nullptr;
}

class Refusals : public HuntTest, public testing::WithParamInterface<int> {
 protected:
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
    const Sight before = Sight::OfAll();
    for (const ProtocolType* type : world.client.catalogue.ByKey()) {
      const FieldType* result = ResultOf(*type);
      if (!result || meantSo.contains(type->name)) continue;
      SCOPED_TRACE(Format("{0} on {1}", type->name, page.name));
      ASSERT_NO_FATAL_FAILURE(Refuse(*type, *result));
      const Node said = Find(Sight::toast, "WarningText");
      EXPECT_TRUE(!said || said.Text() == error) << said.Text();
      ASSERT_TRUE(page.here());
    }
    const Sight after = Sight::OfAll();
    EXPECT_EQ(after.ChangeSince(before), "") << "on " << page.name;
    log.lines.clear();
  }
}

INSTANTIATE_TEST_SUITE_P(Share, Refusals, testing::Range(0, shares));

}  // namespace
}  // namespace vextor
