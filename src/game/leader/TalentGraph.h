// The talents of a leader's artifact: how far each is lit, which may be lit next, and for how many light points.
#pragma once

#include <string_view>
#include <vector>

#include "game/leader/LeaderRecords.h"

namespace vextor {

struct LeaderFabaoTalent;
struct TalentTableData;

enum class TalentState { Open, Locked, Lit, Full };

struct Talent {
  /// An entry of a leader's talents is the talent's id times this, plus its level.
  static constexpr int idsInGroup = 100;

  /// A strengthening talent counts from 1.
  int ShownLevel(int realLevel) const;

  const LeaderFabaoTalent* node;
  const TalentTableData* row;  ///< of its level, which a request names; null when the table lacks it
  int level;
  TalentState state = TalentState::Locked;
};

class TalentGraph {
 public:
  /// A talent that the record does not list is of level 0.
  explicit TalentGraph(const LeaderInfo& leader);

  /// In the order of the table.
  const std::vector<Talent>& Talents() const { return talents_; }
  /// Null for an id that is none of them.
  const Talent* Find(int id) const;
  /// The id of the first that needs no neighbour; 0 without one.
  int StartId() const;
  std::vector<const Talent*> Neighbours(const Talent& talent) const;

  /// Of its next level. It grows with every level that any talent has.
  int64_t CostOf(const Talent& talent) const;

  /// The page of the line between two: "lock", "current" or "light".
  static std::string_view LineState(const Talent& a, const Talent& b);

 private:
  std::vector<Talent> talents_;
  int64_t levelsLit_ = 0;
};

}  // namespace vextor
