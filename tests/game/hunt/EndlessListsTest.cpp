// Whatever a server lists, it lists thousands of, and every place in the game bears it (docs/hunts.md).
#include <protozero/buffer_string.hpp>
#include <protozero/pbf_writer.hpp>

#include "framework/network/NetworkSystem.h"
#include "framework/protocol/MessageCatalogue.h"
#include "framework/protocol/Wire.h"
#include "tests/game/hunt/HuntTest.h"

namespace vextor {
namespace {

constexpr int copies = 3000;
constexpr int mostNodes = 60'000;  // some 80 MB
constexpr int shares = 4;          // of the places

bool IsRecord(const FieldType* field, const RawField& raw) {
  return field && field->kind == FieldKind::Record && raw.wireType == WireType::length_delimited;
}

/// Mirrors keep one entry of each guid.
std::string WithOwnGuids(const ProtocolType& type, std::string_view entry, int copy) {
  constexpr int64_t unused = 700'000'000;
  std::string own;
  protozero::pbf_writer writer(own);
  while (!entry.empty()) {
    const RawField raw = RawField::Take(entry);
    const FieldType* field = type.FindField(raw.number);
    if (IsRecord(field, raw) && field->label != FieldLabel::Repeated) {
      writer.add_message(raw.number, WithOwnGuids(field->type(), raw.payload, copy));
    } else if (field && field->kind == FieldKind::Int64 && field->name.find("guid") != field->name.npos) {
      writer.add_int64(raw.number, unused + copy);
    } else {
      own += raw.whole;
    }
  }
  return own;
}

/// Each list of records goes on with copies of its last entry.
std::string Lengthened(const ProtocolType& type, std::string_view body) {
  std::string longer;
  protozero::pbf_writer writer(longer);
  std::map<const FieldType*, std::string_view> last;
  while (!body.empty()) {
    const RawField raw = RawField::Take(body);
    const FieldType* field = type.FindField(raw.number);
    if (IsRecord(field, raw) && field->label != FieldLabel::Repeated) {
      writer.add_message(raw.number, Lengthened(field->type(), raw.payload));
      continue;
    }
    longer += raw.whole;
    if (IsRecord(field, raw)) last[field] = raw.payload;
  }
  for (const auto& [field, entry] : last) {
    for (int copy = 0; copy < copies; ++copy)
      writer.add_message(field->number, WithOwnGuids(field->type(), entry, copy));
  }
  return longer;
}

int CountNodes(const Node& node) {
  int nodes = 1;
  for (const Node& child : node.Children()) nodes += CountNodes(child);
  return nodes;
}

class EndlessLists : public HuntTest, public testing::WithParamInterface<int> {
 protected:
  /// Hands each message on to its handler, but longer.
  struct Lengthener {
    Result<bool> operator()(const vextor::Frame& frame) const {
      const GameMessageDefine id{frame.header.id};
      const ProtocolType* type = MessageCatalogue::Instance().Find(id);
      if (const Result<bool> taken = scripts ? scripts(frame) : false; !type || !taken || *taken) return taken;
      const auto longer = type->Decode(Lengthened(*type, frame.body));
      if (longer) Client::Instance().dispatcher.Dispatch(id, *longer, {});
      return longer.has_value();  // one that is too long for the client arrives as it was
    }

    decltype(NetworkSystem::scripted) scripts;
  };

  const Subscription lengthening = Loop::Instance().On(FrameStep::Input, [] {
    NetworkSystem* network = NetworkSystem::Find();
    if (network && !network->scripted.target<Lengthener>()) network->scripted = Lengthener{network->scripted};
  });
};

TEST_P(EndlessLists, HoldUpNoPageAndNoBattle) {
  SignIn(Means::Everything);
  const std::vector<Place> places = Places();
  for (size_t i = GetParam(); i < places.size(); i += shares) {
    const Place& place = places[i];
    Doing(Format("{0}, with endless lists", place.name));
    GoTo(place);
    EXPECT_LE(CountNodes(Stage::Root()), mostNodes) << place.name;
    log.lines.clear();
  }
}

INSTANTIATE_TEST_SUITE_P(Share, EndlessLists, testing::Range(0, shares));

}  // namespace
}  // namespace vextor
