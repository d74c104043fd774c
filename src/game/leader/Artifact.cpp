#include "game/leader/Artifact.h"

#include "engine/Format.h"
#include "engine/Text.h"
#include "framework/tables/ConstantDataTool.h"
#include "game/leader/LeaderTables.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"

namespace vextor {
namespace {

int ArtifactMaxLevel(const LeaderInfo& leader) {
  return ValueOf(Table<LeaderMainDataSet>().GetLeaderMainData(leader.config_id), &LeaderMainTableData::fabaomaxlevel);
}

}  // namespace

bool IsArtifactOpen() {
  return Mirror<ServerPlayerData>().level() >= ConstantDataTool::GetIntVal("guide_lock_artifact");
}

const LeaderFabaoProperty* ArtifactRowOf(const LeaderInfo& leader) {
  return Table<LeaderMainDataSet>().GetLeaderFabaoTableByIdAndLv(leader.fabao_id, leader.fabao_level);
}

bool IsArtifactAtMaxLevel(const LeaderInfo& leader) { return leader.fabao_level == ArtifactMaxLevel(leader); }

SacrificeYield SacrificeYield::Of(std::span<const EquipPtr> pieces) {
  SacrificeYield yield;
  for (const EquipPtr& piece : pieces) {
    const auto* row = Table<LeaderMainDataSet>().GetFaBaoSacrificeByStartAndQuality(piece->star(), piece->quality());
    yield.exp += ValueOf(row, &LeaderFabaoSacrifice::exppoint);
    yield.lightPoints += ValueOf(row, &LeaderFabaoSacrifice::skillpoint);
  }
  return yield;
}

LevelProjection ProjectArtifact(const LeaderInfo& leader, int64_t gain) {
  return ProjectLevel(leader.fabao_level, leader.fabao_exp, gain, [&](int level) {
    const auto* row = Table<LeaderMainDataSet>().GetLeaderFabaoTableByIdAndLv(leader.fabao_id, level);
    return row ? row->exp : -1;
  });
}

int64_t ArtifactGainPercent(const LeaderInfo& leader, int64_t gain) {
  const LevelProjection reached = ProjectArtifact(leader, gain);
  const int within = reached.level < ArtifactMaxLevel(leader) ? std::abs(reached.Percent()) : 0;
  return (int64_t{reached.level} - leader.fabao_level) * 100 + within;
}

bool ArtifactReachesLeader(const LeaderInfo& leader, int64_t gain) {
  return std::max(*leader.fabao_level, ProjectArtifact(leader, gain).level) >= leader.level;
}

double ArtifactBarValue(int64_t exp, int needed) {
  if (needed < 1) return 0;
  const int64_t percent = std::clamp<int64_t>(exp, 0, needed) * 100 / needed;
  return static_cast<double>(percent * needed) / 100;
}

std::vector<AttributeWithBonus> LeaderAttributes(const HeroAttr& attr) {
  std::vector<AttributeWithBonus> lines;
  for (const AttributeRow& row : PropertyManageCtrl::Rows(attr)) {
    const auto value = PropertyManageCtrl::SplitHeroPropertyValue(row.value);
    lines.push_back({row.name, std::string(Trim(value.val1)), std::string(Trim(value.val2))});
  }
  return lines;
}

std::vector<AttributeWithBonus> ArtifactAttributes(const HeroAttr& attr, const LeaderFabaoProperty& artifact) {
  std::vector<AttributeWithBonus> lines = LeaderAttributes(attr);
  for (int position = 0; AttributeWithBonus & line : lines) {
    const int id = AttributeAtPlace(++position);
    const int own = PropertyManageCtrl::GetLeaderProValue(id, &artifact);
    const bool isRate = id >= ATE_CRIRATE;
    line.base = Format(isRate ? "{0}%" : "{0}", own);
    if (isRate) {
      if (line.bonus.starts_with('-')) line.bonus.clear();
    } else {
      const int64_t beyond = ParseNumber<int64_t>(line.bonus).value_or(own) - own;
      line.bonus = beyond >= 1 ? std::to_string(beyond) : "";
    }
  }
  return lines;
}

}  // namespace vextor
