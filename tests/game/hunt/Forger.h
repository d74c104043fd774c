// Makes up the bodies of messages. The more it has seen of a real world, the further they get past a handler's checks.
#pragma once

#include <map>
#include <vector>

#include "framework/protocol/Codec.h"
#include "tests/game/hunt/Dice.h"

namespace vextor {

class Forger {
 public:
  explicit Forger(Dice& dice) : dice_(dice) {}

  /// A real message: it and its records become patterns, and their values candidates for fields of the same name.
  void Study(const ProtocolType& type, std::string_view body);
  /// The same for the ids in the tables that the client has loaded.
  void StudyTables();

  /// It always decodes. `wildness` is the percentage of values that are extreme or unknown.
  std::string Forge(const ProtocolType& type, int wildness);

 private:
  std::string Record(const ProtocolType& type, int depth);
  std::string Invented(const ProtocolType& type, int depth);
  std::string Altered(const ProtocolType& type, std::string_view pattern, int depth);
  std::string SkillEventOf(std::string_view pattern, int depth);
  std::string Field(const FieldType& field, int depth);

  int64_t Number(const FieldType& field);
  int64_t Extreme(FieldKind kind);
  double Fraction();
  std::string Text(const FieldType& field);

  Dice& dice_;
  int wildness_ = 0;
  std::map<const ProtocolType*, std::vector<std::string>> patterns_;
  std::map<const FieldType*, std::vector<int64_t>> seenIn_;
  std::map<std::string, std::vector<int64_t>> seenAs_;  // by the name of a field or a column
  std::map<std::string_view, std::vector<std::string>> texts_;
  std::vector<int64_t> guids_;
  std::vector<std::vector<int64_t>> ids_;  // by list of a table
};

}  // namespace vextor
