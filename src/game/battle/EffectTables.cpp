/*
 * Looks up standing places, projectiles and effects by number and registers these look-ups with
 * the table loader. For a fighter's place, GetHeroPos turns team and index into a position number,
 * and GetSpecialPos then picks the row and the column pair. A failed place look-up gives the
 * default place, while an unknown effect gives null.
 */
#include "game/battle/EffectTables.h"

#include "engine/LogSystem.h"
#include "engine/lua/LuaConvert.h"
#include "framework/tables/TableLoader.h"

namespace vextor {
namespace {

constexpr int placesPerTeam = 6;
constexpr int firstPlace = 1, firstPlaceOfOtherTeam = 11;

}  // namespace

LuaValue ActorPositionDataSet::Place::ToScript(LuaEnv& env) const {
  return LuaResults{{ToLua(env, position), scale}}.ToScript(env);
}

ActorPositionDataSet::Place ActorPositionDataSet::GetHeroPos(int teamId, int teamHeroNum, int index) const {
  // Without this bound, index 10 of team 1 would become 11 and land on the other team's first
  // place.
  if (index < 0 || index >= placesPerTeam) return {};
  // Index 2 gives position 3 for team 1 and 13 for every other team id.
  return GetSpecialPos(teamHeroNum, index + (teamId == 1 ? firstPlace : firstPlaceOfOtherTeam));
}

ActorPositionDataSet::Place ActorPositionDataSet::GetSpecialPos(int specialIndex, int pos) const {
  const auto* row = ActorPositionList.Find(specialIndex);
  if (!row) return {};
  const auto place = [](const std::vector<int>& xyz, float scale) {
    // Fewer than three coordinates count as the origin, and a scale of zero or less becomes 1, so
    // a blank column never shrinks a fighter to nothing.
    return Place{xyz.size() < 3 ? Vec3{} : Vec3{float(xyz[0]), float(xyz[1]), float(xyz[2])}, scale > 0 ? scale : 1};
  };
  switch (pos) {
    case 1: return place(row->position_1, row->scale_1);
    case 2: return place(row->position_2, row->scale_2);
    case 3: return place(row->position_3, row->scale_3);
    case 4: return place(row->position_4, row->scale_4);
    case 5: return place(row->position_5, row->scale_5);
    case 6: return place(row->position_6, row->scale_6);
    case 11: return place(row->position_11, row->scale_11);
    case 12: return place(row->position_12, row->scale_12);
    case 13: return place(row->position_13, row->scale_13);
    case 14: return place(row->position_14, row->scale_14);
    case 15: return place(row->position_15, row->scale_15);
    case 16: return place(row->position_16, row->scale_16);
    // Positions 7 and 17 end here too, although the row has columns for them.
    default: return {};
  }
}

const EffectData* EffectDataSet::GetEffectData(int id) const {
  const auto* row = effectList.Find(id);
  if (!row) LogSystem::Error("错误：未知的Effect ID {0}", id);
  return row;
}

template <>
constexpr LookUps lookUpsOf<ActorPositionDataSet> =
    Offer<&ActorPositionDataSet::GetHeroPos, &ActorPositionDataSet::GetSpecialPos>;
template struct TableLoader<ActorPositionDataSet>;

template <>
constexpr LookUps lookUpsOf<BulletDataSet> = Offer<&BulletDataSet::GetBulletData>;
template struct TableLoader<BulletDataSet>;

template <>
constexpr LookUps lookUpsOf<EffectDataSet> = Offer<&EffectDataSet::GetEffectData>;
template struct TableLoader<EffectDataSet>;

}  // namespace vextor
