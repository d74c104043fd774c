#include "game/battle/Formation.h"

#include "game/battle/BattleConst.h"
#include "game/battle/BattleRoom.h"
#include "game/battle/ConstValue.h"
#include "game/sdk/SDKUtil.h"
#include "game/story/LevelTables.h"

namespace vextor {
namespace {

constexpr int acrossTheField = BattleConst::RIGHT_LEADER_POS - BattleConst::LEFT_LEADER_POS;
constexpr int layoutWithoutBeast = 1000;  // a row of the position table

/// As the left side's position of the same role.
constexpr int RoleOf(int pos) {
  return pos > acrossTheField && pos <= BattleConst::MAX_HERO_NUM_INBATTLE ? pos - acrossTheField : pos;
}

}  // namespace

Formation::Formation(const BattleRoom& room)
    : room_(room), places_{{1, {{240, 460, 600}, 1.2f}},  {11, {{1040, 460, 600}, 1.2f}},   //
                           {2, {{152, 300, 237}, 1.2f}},  {12, {{1106, 300, 237}, 1.2f}},   //
                           {3, {{270, 205, -500}, 1.1f}}, {13, {{1010, 205, -500}, 1.1f}},  //
                           {4, {{344, 205, -324}, 1}},    {14, {{936, 205, -324}, 1}},      //
                           {5, {{432, 205, -140}, 1}},    {15, {{848, 205, -140}, 1}},      //
                           {6, {{529, 205, 95}, 0.9f}},   {16, {{751, 205, 95}, 0.9f}},     //
                           {7, {{510, 135, -300}, 1.1f}}, {17, {{770, 135, -300}, 1.1f}}} {}

void Formation::ArrangeForLevel(std::span<const BattleHeroInfo> heros, int stage) {
  if (room_.IsNoBeastBattle()) ArrangeWithoutBeast(heros);
  for (const BattleHeroInfo& hero : heros) Put(hero.pos, SpecialPlace(hero.pos, stage));
}

void Formation::ArrangeBySize(std::span<const BattleHeroInfo> heros) {
  for (const int team : {1, 2}) {
    std::vector<int> side;
    for (const BattleHeroInfo& hero : heros) {
      if (GetTeamIdByPos(hero.pos) == team && RoleOf(hero.pos) > BattleConst::LEFT_GODBEAST_POS)
        side.push_back(hero.pos);
    }
    std::ranges::sort(side);
    const int size = static_cast<int>(side.size());
    for (int i = 0; i < size; ++i) {
      Put(side[i], Table<ActorPositionDataSet>().GetHeroPos(team, size, BattleConst::LEFT_GODBEAST_POS + i));
    }
  }
}

void Formation::ArrangeWithoutBeast(std::span<const BattleHeroInfo> heros) {
  int index = 0;
  for (const BattleHeroInfo& hero : heros) {
    if (GetTeamIdByPos(hero.pos) != 1) continue;
    const int slot = hero.pos == BattleConst::LEFT_LEADER_POS ? index : index + 1;
    Put(hero.pos, Table<ActorPositionDataSet>().GetHeroPos(room_.teamId, layoutWithoutBeast, slot));
    ++index;
  }
}

/// At the origin unless the level has a layout of its own for the enemies of that stage.
Formation::Place Formation::SpecialPlace(int pos, int stage) const {
  const LevelInfoData* level = room_.levelData;
  if (!level || level->specialposition < 1 || GetTeamIdByPos(pos) != 2) return {};
  if (!level->positioneffect.empty() && std::ranges::count(level->positioneffect, stage) == 0) return {};
  return Table<ActorPositionDataSet>().GetSpecialPos(level->specialposition, pos);
}

void Formation::Put(int pos, const Place& place) {
  if (place.position != Vec3{}) places_[pos] = place;
}

int Formation::DrawnAt(const BattleHeroInfo& hero) const {
  const int role = RoleOf(hero.pos);
  if (!room_.IsPVP() || role < 1 || role > BattleConst::LEFT_SUMMONED_POS) return hero.pos;
  return hero.owner == GetSelfGuid() ? role : role + acrossTheField;
}

Formation::Place Formation::PlaceOf(const BattleHeroInfo& hero) const {
  const auto found = places_.find(DrawnAt(hero));
  return found == places_.end() ? Place{} : found->second;
}

Formation::Place Formation::SummonedPlaceOf(const BattleHeroInfo& hero, int stage) const {
  const Place special = DrawnAt(hero) == hero.pos ? SpecialPlace(hero.pos, stage) : Place{};
  return special.position != Vec3{} ? special : PlaceOf(hero);
}

int Formation::LayerOf(int pos) const {
  constexpr int inFront = -30, riding = -1250, beast = -1260, step = -10;
  switch (RoleOf(pos)) {
    case BattleConst::LEFT_LEADER_POS: return ConstValue::avatarLayer + (room_.IsNoBeastBattle() ? inFront : riding);
    case BattleConst::LEFT_GODBEAST_POS: return ConstValue::avatarLayer + beast;
    case BattleConst::LEFT_SUMMONED_POS: return ConstValue::avatarLayer + inFront;
    default: return ConstValue::avatarLayer + step * (pos - 1);
  }
}

}  // namespace vextor
