// The codec's rules, on a small protocol of its own. The game's records are tested in tests/game/ProtocolTest.cpp.
#include <gmock/gmock.h>

#include "framework/event/EventArgs.h"
#include "framework/protocol/Family.h"
#include "framework/protocol/MessageCatalogue.h"
#include "tests/support/Hex.h"

namespace vextor {

enum Ripeness : int32_t { RIPENESS_ROTTEN = -1, RIPENESS_RIPE = 2, RIPENESS_PRESERVED = 5000 };

template <>
constexpr std::array farValues<Ripeness>{RIPENESS_PRESERVED};

struct Pear {
  Optional<1, int32_t> weight;
  Optional<2, bool> washed;
  Repeated<3, int32_t> pips;
  Undeclared undeclared;
};

struct PearBasket {
  static constexpr GameMessageDefine messageId{7001};
  Optional<1, int64_t> guid;
  Optional<2, Zigzag64> debt;
  Optional<3, std::string> label;
  Optional<4, ByteString> seal;
  Optional<5, Pear> best;
  Repeated<6, Pear> pears;
  Optional<7, Ripeness, RIPENESS_ROTTEN> ripeness;
  Repeated<8, Ripeness> history;
  Optional<9, float> price;
  Optional<10, std::string> password;
  Repeated<20, PearBasket> baskets;
  Undeclared undeclared;
};

struct PearOrder {
  Required<1, int32_t> count;
  Undeclared undeclared;
};

namespace {

using testing::ElementsAre;
using testing::EndsWith;

const MessageFamily orchard = Family<Ripeness, Pear, PearBasket, PearOrder>();

std::string HexOf(const auto& record) { return ToHex(Encode(record).value()); }

TEST(Fields, AbsentOnesReadAsTheirDefaultAndAreNotWritten) {
  PearBasket basket;
  EXPECT_EQ(basket.guid, 0);
  EXPECT_EQ(basket.label, "");
  EXPECT_EQ(basket.best->weight, 0);
  EXPECT_EQ(basket.ripeness, RIPENESS_ROTTEN);
  EXPECT_EQ(HexOf(basket), "");

  basket = {.guid = 0, .label = "", .best = Pear{}};
  EXPECT_EQ(HexOf(basket), "08 00 1A 00 2A 00");

  basket.guid = basket.debt;  // absent, like its source
  basket.label = {};
  basket.best.Edit().weight += 3;
  EXPECT_EQ(HexOf(basket), "2A 02 08 03");
}

TEST(Fields, ARequiredOneIsAlwaysWrittenButNeverMissed) {
  EXPECT_EQ(HexOf(PearOrder{}), "08 00");
  EXPECT_EQ(Decode<PearOrder>("").value().count, 0);
}

TEST(Fields, ServeWhereTheirValuesDo) {
  PearBasket basket{.guid = 7, .label = "green", .pears = {{.weight = 30}, {.weight = 10}, {.weight = 20}}};
  std::ranges::sort(basket.pears, {}, &Pear::weight);
  EXPECT_EQ(std::ranges::find(basket.pears, 20, &Pear::weight) - basket.pears.begin(), 1);
  EXPECT_EQ(Format("{0:D2} {1} {2}", basket.guid, basket.label, PearOrder{.count = basket.guid}.count), "07 green 7");

  const std::string copy = basket.label;
  const std::string_view view = basket.label;
  basket.password = view;
  EXPECT_TRUE(basket.password == copy && basket.password == *basket.label && basket.password != "red");
}

TEST(Codec, ReadsEveryFormAndWritesTheUsualOne) {
  const struct {
    const char *what, *read, *written;
  } cases[] = {
      {"the later number wins", "08 AC 02 08 05", "08 05"},
      {"the later text wins", "1A 01 61 1A 01 62", "1A 01 62"},
      {"bytes are joined", "22 01 AA 22 01 BB", "22 02 AA BB"},
      {"any order", "1A 01 61 10 05 08 01", "08 01 10 05 1A 01 61"},
      {"sub-records merge", "2A 06 08 01 10 01 18 07 2A 04 08 02 18 08", "2A 08 08 02 10 01 18 07 18 08"},
      {"runs of a list join", "32 02 08 01 08 09 32 00 32 02 08 03", "08 09 32 02 08 01 32 00 32 02 08 03"},
      {"packed and unpacked mix", "2A 08 18 01 1A 02 02 03 1A 00", "2A 06 18 01 18 02 18 03"},
      {"packed enums", "42 03 02 88 27", "40 02 40 88 27"},
      {"a number as fixed 32 bits", "0D FF FF FF FF", "08 FF FF FF FF FF FF FF FF FF 01"},
      {"a zigzag number as fixed 64 bits", "11 FD FF FF FF FF FF FF FF", "10 05"},
      {"overlong headers", "88 00 01 9A 00 01 61 CD 00 00 00 C0 3F", "08 01 1A 01 61 4D 00 00 C0 3F"},
      {"undeclared fields follow in their order", "F8 07 05 08 01 5A 01 61 65 01 02 03 04",
       "08 01 F8 07 05 5A 01 61 65 01 02 03 04"},
      {"an undeclared group", "5B 08 07 63 64 5C 08 01", "08 01 5B 08 07 63 64 5C"},
      {"undeclared in a sub-record", "2A 04 78 01 08 02", "2A 04 08 02 78 01"},
  };
  for (const auto& [what, read, written] : cases) {
    const auto basket = Decode<PearBasket>(FromHex(read));
    ASSERT_TRUE(basket) << what << ": " << basket.error().reason;
    EXPECT_EQ(HexOf(PearBasket(*basket)), written) << what;
  }
}

TEST(Codec, RefusesBadInputAndNamesThePlace) {
  const std::pair<const char*, const char*> cases[] = {
      {"08 01 2A 02 10 02", "PearBasket.best.washed: Unexpected boolean value"},
      {"32 00 32 04 08 01 10 02 08 01", "PearBasket.pears.washed: Unexpected boolean value"},
      {"38 03", "PearBasket.ripeness: No Vextor.GameMessage.Ripeness enum is mapped to the wire-value 3"},
      {"42 02 02 03 08 01", "PearBasket.history: No Vextor.GameMessage.Ripeness enum is mapped to the wire-value 3"},
      {"0A 01 01", "PearBasket.guid: the wire type does not suit the field"},
      {"18 01", "PearBasket.label: the wire type does not suit the field"},
      {"28 01", "PearBasket.best: the wire type does not suit the field"},
      {"08", "PearBasket.guid: the input ends inside a field"},
      {"08 80", "PearBasket.guid: the input ends inside a field"},
      {"4D 00 00", "PearBasket.price: the input ends inside a field"},
      {"2A 05 08 01", "PearBasket.best: the input ends inside a field"},
      {"2A 02 08 80 08 01", "PearBasket.best.weight: the input ends inside a field"},
      {"2A 03 1A 01 80 08 01", "PearBasket.best.pips: the input ends inside a field"},
      {"1A FF FF FF FF FF FF FF FF FF 01", "PearBasket.label: the input ends inside a field"},
      {"08 80 80 80 80 80 80 80 80 80 80 01", "PearBasket.guid: a number is longer than ten bytes"},
      {"00 00", "PearBasket, field 0: not a field number"},
      {"5E 00", "PearBasket, field 11: not a wire type"},
      {"5B 08 07", "PearBasket, field 11: the input ends inside a field"},
  };
  for (const auto& [bytes, reason] : cases) EXPECT_EQ(Decode<PearBasket>(FromHex(bytes)).error().reason, reason);
}

TEST(Codec, RefusesToWriteAnUndeclaredEnumNumber) {
  EXPECT_EQ(Encode(PearBasket{.guid = 1, .ripeness = Ripeness{3}}).error().reason,
            "PearBasket: No wire-value is mapped to the enum Vextor.GameMessage.Ripeness.3 at position 3");
}

TEST(Codec, AHostileBodyExhaustsNeitherStackNorMemory) {
  PearBasket nested;
  for (int i = 0; i < WireReader::maxDepth; ++i) nested = {.baskets = {nested}};
  EXPECT_TRUE(Decode<PearBasket>(*Encode(nested)));
  EXPECT_THAT(Decode<PearBasket>(*Encode(PearBasket{.baskets = {nested}})).error().reason, EndsWith("too deeply"));

  EXPECT_THAT(Decode<PearBasket>(std::string(100'000, '\x5B')).error().reason, EndsWith("too deeply"));

  const std::string emptyBasket = FromHex("A2 01 00");
  std::string many;
  for (size_t i = 0; i <= WireReader::maxListBytes / sizeof(PearBasket); ++i) many += emptyBasket;
  EXPECT_EQ(Decode<PearBasket>(many).error().reason, "PearBasket.baskets: the lists are too long");
}

TEST(Codec, LengthsOfAnySizeSurviveTheGrowingBuffer) {
  for (const size_t size : {120, 123, 124, 125, 126, 3000, 4096, 16'380, 16'384, 100'000}) {
    const PearBasket inner{.label = std::string(size, 'x'), .best = Pear{.pips = std::vector<int32_t>(size / 8, -1)}};
    const auto outer = Decode<PearBasket>(*Encode(PearBasket{.baskets = {{.label = inner.label}, inner}})).value();
    ASSERT_EQ(outer.baskets.size(), 2);
    EXPECT_EQ(outer.baskets[0].label, inner.label);
    EXPECT_EQ(outer.baskets[1].best->pips, inner.best->pips);
  }
}

TEST(Codec, AnEnumAloneIsFieldOne) {
  EXPECT_EQ(HexOf(RIPENESS_RIPE), "08 02");
  EXPECT_EQ(HexOf(RIPENESS_ROTTEN), "08 FF FF FF FF FF FF FF FF FF 01");
  EXPECT_EQ(Decode<Ripeness>(FromHex("08 88 27")).value(), RIPENESS_PRESERVED);
  EXPECT_FALSE(Encode(Ripeness{0}));
  EXPECT_FALSE(Decode<Ripeness>(FromHex("08 03")));
  EXPECT_FALSE(Decode<Ripeness>(""));  // which reads as 0
}

TEST(Codec, PrintsWhatIsPresentButNoSecret) {
  const PearBasket basket{.debt = -3,
                          .label = "green",
                          .best = Pear{.weight = -1, .pips = {4, 5}},
                          .ripeness = RIPENESS_RIPE,
                          .price = 1.5f,
                          .password = "sesame"};
  EXPECT_EQ(Print(basket), R"(PearBasket{debt: -3, label: "green", best: {weight: -1, pips: 4, pips: 5}, )"
                           R"(ripeness: RIPENESS_RIPE, price: 1.5, password: ***})");
  EXPECT_EQ(TypeOf<Pear>().Print(FromHex("10 01 78 01 08")),
            "Pear{washed: true, 15: <2 bytes>, <the input ends inside a field>}");
}

TEST(MessageCatalogue, CarriesAMessageThatIsKnownOnlyByItsId) {
  MessageCatalogue catalogue;
  catalogue.Add(orchard);
  EXPECT_EQ(catalogue.Find(GameMessageDefine{}), nullptr);

  const ProtocolType* type = catalogue.Find(PearBasket::messageId);
  ASSERT_EQ(type, catalogue.Find("PearBasket"));
  const EventArgs basket = type->Decode(FromHex("08 07 40 02")).value();
  EXPECT_THAT(basket.As<PearBasket>()->history, ElementsAre(RIPENESS_RIPE));
  EXPECT_EQ(ToHex(type->Encode(basket).value()), "08 07 40 02");

  EXPECT_FALSE(type->Decode(FromHex("08")));
  EXPECT_FALSE(type->Encode(Pear{}));
  EXPECT_FALSE(type->Encode(EventArgs()));
}

}  // namespace
}  // namespace vextor
