// Whatever costs the player something is asked once, however the server answers. The requests are found by their mark,
// so a new one is covered by itself.
#include <protozero/pbf_writer.hpp>

#include "framework/network/NetworkSystem.h"
#include "framework/network/Questions.h"
#include "framework/protocol/Costs.h"
#include "framework/protocol/MessageCatalogue.h"
#include "framework/windows/UIManager.h"
#include "game/player/PlayerMessages.h"
#include "tests/support/GameTest.h"
#include "tests/support/MirrorProbes.h"

namespace vextor {
namespace {

using practice::Fault;

/// All fields of a record hold that number, or some text.
std::string FilledWith(int number, const ProtocolType& type, int depth = 0) {
  std::string body;
  protozero::pbf_writer writer(body);
  for (const FieldType& field : type.fields) {
    switch (field.kind) {
      case FieldKind::String:
      case FieldKind::Bytes: writer.add_string(field.number, "x"); break;
      case FieldKind::Record:
        if (depth < 3) writer.add_message(field.number, FilledWith(number, field.type(), depth + 1));
        break;
      case FieldKind::Float: writer.add_float(field.number, 0); break;
      case FieldKind::Double: writer.add_double(field.number, 0); break;
      case FieldKind::Zigzag64: writer.add_sint64(field.number, number); break;
      default: writer.add_int32(field.number, number);
    }
  }
  return body;
}

class AskedOnce : public GameTest {
 protected:
  struct Purchase {
    const ProtocolType* type;
    std::string body = {};
  };

  static std::vector<Purchase> Purchases() {
    std::vector<Purchase> purchases;
    for (const auto& [id, cost] : Costs()) {
      Purchase& purchase = purchases.emplace_back(Purchase{MessageCatalogue::Instance().Find(id)});
      for (int number = 0; number < 10 && !cost.spends(purchase.body); ++number)
        purchase.body = FilledWith(number, *purchase.type);
      EXPECT_TRUE(cost.spends(purchase.body)) << purchase.type->name;
    }
    return purchases;
  }

  bool Ask(const Purchase& purchase, std::optional<Fault> fault = Fault::Silence) {
    if (fault) server.Inject(purchase.type->id, *fault);
    return SendEncoded(purchase.type->id, purchase.body);
  }

  /// As a refusal, which leaves the player where they are.
  void Answer(const Purchase& purchase) {
    const GameMessageDefine reply{static_cast<int>(purchase.type->id) + 1};
    const ProtocolType* const type = MessageCatalogue::Instance().Find(reply);
    ASSERT_TRUE(type) << "nothing can answer it";
    const auto result = std::ranges::find(type->fields, "result", &FieldType::name);
    ASSERT_NE(result, type->fields.end());
    std::string body;
    protozero::pbf_writer(body).add_int32(result->number, 1);
    server.Push(reply, body);
    Pass(0.5);
  }

  static void Pass(double seconds) {
    for (const double end = Time::Now() + seconds; Time::Now() < end;) Loop::Instance().Step(0.25);
  }

  static bool Open(EnforceWindowPage popup) { return Windows().IsEnforceWindowOpen(popup); }
  static bool Waiting() { return Open(EnforceWindowPage::TurningWaitWindow); }

  auto Received(const Purchase& purchase) const {
    return std::ranges::count(server.received, purchase.type->id, &ReceivedMessage::Id);
  }
};

TEST_F(AskedOnce, WhateverCostsThePlayerSomething) {
  EnterCity();
  const std::vector<Purchase> purchases = Purchases();
  ASSERT_GT(purchases.size(), 50u);
  for (const Purchase& purchase : purchases) {
    SCOPED_TRACE(purchase.type->name);
    server.received.clear();

    // Late, while others talk; and then twice.
    EXPECT_TRUE(Ask(purchase));
    server.Push(GameMessage_GCAttrRefresh{});
    Pass(5);
    EXPECT_TRUE(Waiting());
    EXPECT_FALSE(SendEncoded(purchase.type->id, purchase.body));
    EXPECT_FALSE(SendEncoded(purchase.type->id, std::string()));
    RunScript(Format("GameEngine.Instance:Send('{0}', {{}})", purchase.type->name));
    Answer(purchase);
    Answer(purchase);
    EXPECT_FALSE(Waiting());
    EXPECT_EQ(Received(purchase), 1);

    // Never: the player is asked, and the next connection knows nothing of it.
    EXPECT_TRUE(Ask(purchase));
    server.Push(GameMessage_GCAttrRefresh{});
    ASSERT_TRUE(AdvanceUntil([] { return Open(EnforceWindowPage::WarningWindow); }));
    EXPECT_FALSE(SendEncoded(purchase.type->id, purchase.body));
    Tap("WarningWindow", "OKButton2");
    ASSERT_TRUE(AdvanceUntil([] { return !Open(EnforceWindowPage::WarningWindow) && !Waiting(); }));
    EXPECT_EQ(Received(purchase), 2);
  }

  // Out of order: each answer ends its own wait.
  for (size_t i = 1; i < purchases.size(); ++i) {
    const Purchase &first = purchases[i - 1], &second = purchases[i];
    SCOPED_TRACE(first.type->name);
    EXPECT_TRUE(Ask(first) && Ask(second));
    Pass(0.5);
    Answer(second);
    EXPECT_TRUE(Waiting());
    EXPECT_FALSE(Ask(first, {}));
    Answer(first);
    EXPECT_FALSE(Waiting());
  }
}

/// What is asked again by itself must not surprise whoever is elsewhere by now.
TEST_F(AskedOnce, NoQuestionThatIsAskedAgainOpensAPageOrCosts) {
  EnterCity();
  Pass(2);
  for (const GameMessageDefine id : Client::Instance().Recipes<Questions>()) {
    const ProtocolType& type = *MessageCatalogue::Instance().Find(id);
    SCOPED_TRACE(type.name);
    EXPECT_FALSE(Costs().contains(id) && Costs().at(id).spends({}));
    const std::string top(Windows().GetTopWindowName());
    SendEncoded(id, type.Encode(type.Decode({}).value()), {.awaitReply = false});
    Pass(1);
    EXPECT_TRUE(practice::Visitor::InCity());
    EXPECT_EQ(Windows().GetTopWindowName(), top);
  }
}

}  // namespace
}  // namespace vextor
