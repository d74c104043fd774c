/*
 * Keeps one spot for each position number and works out from it where a fighter is drawn, how
 * large and on which layer. The built-in spots come first; ArrangeBySize and then ArrangeForLevel
 * overwrite them, so the later call wins. Both write through Put, which ignores the origin, so a
 * failed table look-up leaves the earlier spot standing. PlaceOf and SummonedPlaceOf only read.
 */
#include "game/battle/Formation.h"

#include "game/battle/BattleRoom.h"
#include "game/sdk/SDKUtil.h"
#include "game/story/LevelTables.h"

namespace vextor {
namespace {

constexpr int layoutWithoutBeast = 1000;  // a row of the position table

}  // namespace

Formation::Formation(const BattleRoom& room)
    : room_(room), spots_{{1, {{240, 460, 600}, 1.2f}},  {11, {{1040, 460, 600}, 1.2f}},   //
                          {2, {{152, 300, 237}, 1.2f}},  {12, {{1106, 300, 237}, 1.2f}},   //
                          {3, {{270, 205, -500}, 1.1f}}, {13, {{1010, 205, -500}, 1.1f}},  //
                          {4, {{344, 205, -324}, 1}},    {14, {{936, 205, -324}, 1}},      //
                          {5, {{432, 205, -140}, 1}},    {15, {{848, 205, -140}, 1}},      //
                          {6, {{529, 205, 95}, 0.9f}},   {16, {{751, 205, 95}, 0.9f}},     //
                          {7, {{510, 135, -300}, 1.1f}}, {17, {{770, 135, -300}, 1.1f}}} {}

void Formation::ArrangeForLevel(std::span<const BattleHeroInfo> heros, int stage) {
  if (room_.IsNoBeastBattle()) ArrangeWithoutBeast(heros);
  for (const BattleHeroInfo& hero : heros) Put(hero.pos, SpecialSpot(hero.pos, stage));
}

void Formation::ArrangeBySize(std::span<const BattleHeroInfo> heros) {
  for (const Side side : {Side::Left, Side::Right}) {
    std::vector<int> spread;
    for (const BattleHeroInfo& hero : heros) {
      const BattlePos pos = hero.pos;
      if (pos.side() == side && !pos.IsLeader() && !pos.IsBeast()) spread.push_back(pos.number);
    }
    // Sorted, the fighters fill the row by position number, whatever the order of the records.
    // Heroes at 3, 5 and 6 take indices 2, 3 and 4 of row 3, closing the gap at 4. A fifth fighter
    // would get index 6, which GetHeroPos refuses, and keeps its spot.
    std::ranges::sort(spread);
    const int size = static_cast<int>(spread.size());
    for (int i = 0; i < size; ++i) {
      constexpr int firstHero = 2;
      Put(spread[i], Table<ActorPositionDataSet>().GetHeroPos(static_cast<int>(side), size, firstHero + i));
    }
  }
}

void Formation::ArrangeWithoutBeast(std::span<const BattleHeroInfo> heros) {
  int index = 0;
  for (const BattleHeroInfo& hero : heros) {
    const BattlePos pos = hero.pos;
    if (pos.side() != Side::Left) continue;
    // Slot 1 belongs to the beast and is skipped: with the leader first in the list, it takes 0
    // and the others 2, 3 and so on. The slots follow the order of the list, not the position
    // numbers.
    const int slot = pos.IsLeader() ? index : index + 1;
    Put(pos, Table<ActorPositionDataSet>().GetHeroPos(static_cast<int>(room_.teamId), layoutWithoutBeast, slot));
    ++index;
  }
}

/// At the origin unless the level has a layout of its own for the enemies of that stage.
Formation::Spot Formation::SpecialSpot(BattlePos pos, int stage) const {
  const LevelInfoData* level = room_.levelData;
  if (!level || level->specialposition < 1 || pos.side() != Side::Right) return {};
  // An empty list means every stage; a list of 2 and 3 leaves stage 1 with the usual spots.
  if (!level->positioneffect.empty() && std::ranges::count(level->positioneffect, stage) == 0) return {};
  return Table<ActorPositionDataSet>().GetSpecialPos(level->specialposition, pos.number);
}

void Formation::Put(BattlePos pos, const Spot& spot) {
  if (spot.position != Vec3{}) spots_[pos.number] = spot;
}

FieldPlace Formation::PlaceOf(const BattleHeroInfo& hero) const {
  const BattlePos pos = hero.pos;
  // Between players the owner decides the side, not the number, so players see their own fighters
  // on the left. The layer still comes from the original position.
  const bool swapped = room_.IsPVP() && pos.side() != Side::Apart;
  const BattlePos slot = swapped ? pos.On(hero.owner == GetSelfGuid() ? Side::Left : Side::Right) : pos;
  const auto found = spots_.find(slot.number);
  const Spot spot = found == spots_.end() ? Spot{} : found->second;
  return {slot, spot.position, spot.scale, LayerOf(pos)};
}

FieldPlace Formation::SummonedPlaceOf(const BattleHeroInfo& hero, int stage) const {
  FieldPlace place = PlaceOf(hero);
  // The level's spot applies only if the fighter was not moved to the other side. It goes into the
  // result alone, so the stored spots stay as they were.
  const Spot special = place.slot == hero.pos ? SpecialSpot(hero.pos, stage) : Spot{};
  if (special.position != Vec3{}) {
    place.position = special.position;
    place.textScale = special.scale;
  }
  return place;
}

int Formation::LayerOf(BattlePos pos) const {
  constexpr int inFront = -30, riding = -1250, beast = -1260, step = -10;
  if (pos.IsLeader()) return room_.IsNoBeastBattle() ? inFront : riding;
  if (!pos.Exists()) return inFront;  // a record may say anything
  // Higher numbers get lower layers: hero 3 has -20, hero 6 has -50 and hero 13 has -120.
  return pos.IsBeast() ? beast : pos.IsSummoned() ? inFront : step * (pos.number - 1);
}

}  // namespace vextor
