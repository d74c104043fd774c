#include "tests/game/hunt/Forger.h"

#include <boost/json/value.hpp>
#include <protozero/pbf_reader.hpp>
#include <protozero/pbf_writer.hpp>

#include "engine/time/Loop.h"
#include "framework/Client.h"
#include "framework/tables/DataManager.h"
#include "framework/tables/LoadedTable.h"
#include "game/battle/SkillEventMessages.h"

namespace vextor {
namespace {

constexpr int deepest = 6;  // a round's damage lies in a period of a hit in a period

/// "hero_id", "heroId" and "heroid" are one name.
std::string Plain(std::string_view name) {
  std::string plain;
  for (const unsigned char letter : name) {
    if (std::isalpha(letter)) plain += static_cast<char>(std::tolower(letter));
  }
  return plain;
}

/// Keeps the latest different ones.
template <class T>
void Remember(std::vector<T>& seen, T value) {
  constexpr size_t most = 48;
  if (std::ranges::find(seen, value) != seen.end()) return;
  if (seen.size() == most) seen.erase(seen.begin());
  seen.push_back(std::move(value));
}

/// The event that a SkillEvent carries in its bytes; null if it names none.
const ProtocolType* TypeOfEvent(const SkillEvent& event) {
  return MessageCatalogue::Instance().Find(GameMessageDefine{*event.msgType});
}

}  // namespace

void Forger::Study(const ProtocolType& type, std::string_view body) {
  Remember(patterns_[&type], std::string(body));
  if (&type == &TypeOf<SkillEvent>()) {
    const SkillEvent event = Decode<SkillEvent>(body).value();
    if (const ProtocolType* inner = TypeOfEvent(event)) Study(*inner, event.eventMsg);
    return;
  }
  for (protozero::pbf_reader in(body.data(), body.size()); in.next();) {
    const FieldType* field = type.FindField(in.tag());
    if (field && field->kind == FieldKind::Record) {
      Study(field->type(), in.get_string());
    } else if (field && field->kind == FieldKind::String) {
      Remember(texts_[field->name], in.get_string());
    } else if (field && in.wire_type() == protozero::pbf_wire_type::varint) {
      const int64_t number = field->kind == FieldKind::Zigzag64 ? in.get_sint64() : in.get_int64();
      Remember(seenIn_[field], number);
      Remember(seenAs_[Plain(field->name)], number);
      if (field->name.ends_with("guid")) Remember(guids_, number);
    } else {
      in.skip();
    }
  }
}

void Forger::StudyTables() {
  constexpr size_t rowsOfEach = 12;
  for (const TableRecipe* recipe : Client::Instance().tables) {
    const TableSet* set = DataManager::Instance().GetData(recipe->name.asset);
    for (const TableList& list : set ? set->Lists() : std::span<const TableList>()) {
      std::vector<int64_t> ids;
      for (size_t row = 0; row < list.Size(); row += 1 + dice_.Below(2 * list.Size() / rowsOfEach)) {
        const JsonValue cells = ParseJson(list.RowJson(row)).value();
        if (!cells.is_object()) break;
        for (const auto& [column, cell] : cells.get_object()) {
          const std::string name = Plain(column);
          if (!cell.is_int64() || cell.get_int64() == 0 || !name.ends_with("id")) continue;
          Remember(name == "id" ? ids : seenAs_[name], cell.get_int64());
        }
      }
      if (!ids.empty()) ids_.push_back(std::move(ids));
    }
  }
}

std::string Forger::Forge(const ProtocolType& type, int wildness) {
  wildness_ = wildness;
  std::string body = Record(type, deepest);
  // Whatever else is wrong with it, it mostly claims success. Of a field that comes twice the later counts.
  const auto result = std::ranges::find(type.fields, "result", &FieldType::name);
  if (result != type.fields.end() && result->kind == FieldKind::Int32 && dice_.Percent(92))
    protozero::pbf_writer(body).add_int32(result->number, 0);
  return body;
}

std::string Forger::Record(const ProtocolType& type, int depth) {
  const std::vector<std::string>& patterns = patterns_[&type];
  const bool copies = !patterns.empty() && dice_.Percent(60);
  if (copies) return Altered(type, dice_.OneOf(patterns), depth);
  return &type == &TypeOf<SkillEvent>() ? SkillEventOf({}, depth) : Invented(type, depth);
}

std::string Forger::Invented(const ProtocolType& type, int depth) {
  std::string body;
  for (const FieldType& field : type.fields) {
    const bool record = field.kind == FieldKind::Record;
    if (record && depth <= 0) continue;
    int count = dice_.Percent(record && depth < deepest - 2 ? 40 : 85);
    if (count > 0 && field.label == FieldLabel::Repeated) {
      const bool many = (!record || depth == deepest) && dice_.Percent(15);
      count += dice_.Below(many ? 14 : record && depth < deepest ? 2 : 4);
    }
    for (; count > 0; --count) body += Field(field, depth);
  }
  return body;
}

/// Values are replaced, lost and doubled.
std::string Forger::Altered(const ProtocolType& type, std::string_view pattern, int depth) {
  if (&type == &TypeOf<SkillEvent>()) return SkillEventOf(pattern, depth);
  std::string body;
  for (protozero::pbf_reader in(pattern.data(), pattern.size()); in.length() > 0;) {
    const char* start = in.data().data();
    in.next();
    const FieldType* field = type.FindField(in.tag());
    std::string encoded;
    if (field && field->kind == FieldKind::Record) {
      protozero::pbf_writer(encoded).add_message(field->number, Altered(field->type(), in.get_string(), depth - 1));
    } else {
      in.skip();
      const bool replaced = field && dice_.Percent(wildness_);
      const int wildness = std::exchange(wildness_, 70);
      encoded = replaced ? Field(*field, depth) : std::string(start, in.data().data());
      wildness_ = wildness;
    }
    for (int times = dice_.Percent(wildness_ / 2) ? 2 * (dice_.Below(3) / 2) : 1; times > 0; --times) body += encoded;
  }
  if (depth > 0 && !type.fields.empty() && dice_.Percent(50))
    body += Field(type.fields[dice_.Below(type.fields.size())], depth - 1);
  return body;
}

std::string Forger::SkillEventOf(std::string_view pattern, int depth) {
  SkillEvent event = Decode<SkillEvent>(pattern).value();
  if (const ProtocolType* inner = TypeOfEvent(event)) {
    event.eventMsg = Altered(*inner, event.eventMsg, depth);
  } else {
    static const std::vector<const ProtocolType*> kinds = [] {
      auto all = MessageCatalogue::Instance().ByKey();
      std::erase_if(all, [](auto* type) { return !type->name.starts_with("SkillEvent_"); });
      return all;
    }();
    const ProtocolType& kind = *dice_.OneOf(kinds);
    event = {.msgType = static_cast<int32_t>(kind.id), .eventMsg = Record(kind, depth)};
    if (dice_.Percent(wildness_ / 4)) event.msgType += dice_.Below(5);
  }
  return Encode(event).value();
}

std::string Forger::Field(const FieldType& field, int depth) {
  std::string encoded;
  protozero::pbf_writer out(encoded);
  switch (field.kind) {
    case FieldKind::Bool: out.add_bool(field.number, dice_.Percent(50)); break;
    case FieldKind::Enum: out.add_enum(field.number, dice_.OneOf(field.type().values).number); break;
    case FieldKind::Float: out.add_float(field.number, static_cast<float>(Fraction())); break;
    case FieldKind::Double: out.add_double(field.number, Fraction()); break;
    case FieldKind::String:
    case FieldKind::Bytes: out.add_string(field.number, Text(field)); break;
    case FieldKind::Record: out.add_message(field.number, Record(field.type(), depth - 1)); break;
    case FieldKind::Int32: out.add_int32(field.number, static_cast<int32_t>(Number(field))); break;
    case FieldKind::Int64: out.add_int64(field.number, Number(field)); break;
    case FieldKind::Zigzag64: out.add_sint64(field.number, Number(field)); break;
  }
  return encoded;
}

int64_t Forger::Number(const FieldType& field) {
  if (dice_.Percent(wildness_)) return Extreme(field.kind);
  const std::string name = Plain(field.name);
  for (const std::vector<int64_t>* seen : {&seenIn_[&field], &seenAs_[name]}) {
    if (!seen->empty() && dice_.Percent(70)) return dice_.OneOf(*seen);
  }
  const bool wide = field.kind != FieldKind::Int32;
  if (name.find("time") != name.npos && Loop::Find() && dice_.Percent(wide ? 80 : 30))
    return static_cast<int64_t>(Time::Utc()) + dice_.OneOf(std::array{-90'000, -5, 0, 2, 4000, 900'000});
  if (wide && !guids_.empty() && dice_.Percent(70)) return dice_.OneOf(guids_);
  if (!ids_.empty() && dice_.Percent(name.ends_with("id") ? 60 : 10))
    return dice_.OneOf(ids_[dice_.Below(ids_.size())]);
  return dice_.Below(dice_.OneOf(std::array{3, 3, 7, 20, 300}));
}

int64_t Forger::Extreme(FieldKind kind) {
  const int64_t most = kind != FieldKind::Int32 && dice_.Percent(75) ? INT64_MAX : INT32_MAX;
  const int64_t any = static_cast<int64_t>(dice_.Bits()) >> dice_.Below(64);
  return dice_.OneOf(std::array<int64_t, 10>{most, most, most, -most - 1, -most - 1, most - 1, -1, 0, 1000, any});
}

double Forger::Fraction() {
  constexpr double endless = std::numeric_limits<double>::infinity();
  if (!dice_.Percent(wildness_)) return dice_.Below(300) / 100.0;
  return dice_.OneOf(std::array<double, 9>{0, -1, 1e-30, 3e9, 3e38, -3e38, endless, -endless, std::nan("")});
}

std::string Forger::Text(const FieldType& field) {
  const std::vector<std::string>& seen = texts_[field.name];
  if (!seen.empty() && !dice_.Percent(wildness_)) return dice_.OneOf(seen);
  const std::string texts[] = {"",         "初来乍到",    "1,2,3",     "-2147483648|2147483647",
                               "Shop,,9",  "{0}{9}{%s%n", "[b][img]x", "[color=#][url=]\"\\\n\n",
                               "\xFF\xC0", {"a\0b c", 5}, "한글 😀",    std::string(400, 'w') + " w"};
  return dice_.OneOf(texts);
}

}  // namespace vextor
