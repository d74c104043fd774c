// A relic or a curse as every window tells of it, and what it takes to raise or recharge one.
#pragma once

#include <string>

#include "game/secretarea/SecretAreaEnums.h"
#include "game/secretarea/SecretAreaTables.h"
#include "game/secretarea/ServerSecretData.h"

namespace vextor {

/// What the server answers. The client knows beforehand, and refuses by itself.
enum class ImproveResult { Done = 0, HighestLevel = 4733, NoMoney = 4734, FullyCharged = 4735 };

class Relic {
 public:
  using Row = SecretareaHalidomAndCurseTableData;

  /// One that nobody owns yet, or a curse.
  explicit Relic(const Row& row) : row(&row) {}
  explicit Relic(const ServerHalidomData& owned) : row(owned.rawData), state_(owned.halidomData) {}
  /// None if the table lacks it.
  static std::optional<Relic> Of(const HalidomData& record);

  bool IsCurse() const { return row->iscurse == 1; }
  bool WearsOut() const { return row->WearsOut(); }
  bool HasLevels() const { return !IsCurse() && row->effecttype == SecretArea_HalidomType_Value; }
  int Level() const { return state_ ? *state_->level : 0; }
  int Uses() const;  ///< of one that nobody owns: those that it comes with

  /// Null where the table ends.
  const SecretareaHalidomLevelTableData* LevelRow(int level) const;
  const SecretareaHalidomLevelTableData* LevelRow() const { return LevelRow(Level()); }

  std::string Name() const;
  std::string Title() const;  ///< "name +2"
  std::string Text() const;
  std::string TextWithBonuses() const;  ///< a line for each
  std::string Bonuses() const;          ///< in one line
  std::string Badge() const;            ///< for a small cell: the uses left, or else its level; empty if nobody owns it

  // Improving is a level more, or for one that wears out a use more. It is paid in the run's money.
  bool FullyImproved() const;
  int Price() const;
  ImproveResult ResultOfImproving(int64_t money) const;

  const Row* row;

 private:
  std::optional<HalidomData> state_;
};

}  // namespace vextor
