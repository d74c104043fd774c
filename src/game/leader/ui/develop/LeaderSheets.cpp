#include "game/leader/ui/develop/LeaderSheets.h"

#include "engine/scene/Figure.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/common/CommonEnum.h"
#include "game/common/ui/UITool.h"
#include "game/leader/Artifact.h"
#include "game/leader/LeaderTables.h"

namespace vextor {
namespace {

void ShowSheetRows(const Node& sheet, const std::vector<AttributeWithBonus>& attributes) {
  for (size_t place = 0; const AttributeWithBonus& attribute : attributes) {
    const Node row = AttributeRowIn(sheet, place++).Page("property", attribute.bonus.empty() ? "base" : "plus");
    row["title"].Text(attribute.name);
    row["BaseProperty"].Text(attribute.base);
    row["plusProperty"].Text(attribute.bonus);
  }
}

struct LevelBlock {
  void ShowIn(const Node& block) const {
    block["CurrentValue"].Text(level);
    block["MaxValue"].Text(limit);
    block["n6"].Value(filled, needed);
    block["n6/title"].Text(isFull ? LocalizedDataTool::GetString("FULL_LV") : Format("{0}/{1}", exp, needed));
  }

  int level, limit;
  int64_t exp;
  int needed;
  double filled;
  bool isFull;
};

}  // namespace

Node ChildFrom(const Node& first, size_t distance) {
  if (distance == 0) return first;
  const Node parent = first.Parent();
  if (!first.Supplied()) return parent[Format("{0}+{1}", first.OwnName(), distance)];
  const std::vector<Node> children = parent.Children();
  const size_t place = first.Place() + distance;
  return place < children.size() ? children[place] : Node();
}

// The first is the health's, whatever its name says.
Node AttributeRowIn(const Node& sheet, size_t place) { return ChildFrom(sheet["ATKComponent"], place); }

void ShowLeaderSheet(const Node& sheet, const LeaderInfo& leader) {
  ShowSheetRows(sheet, LeaderAttributes(*leader.attr));
  const auto& table = Table<LeaderMainDataSet>();
  LevelBlock{.level = leader.level,
             .limit = table.GetLeaderMaxLevel(),
             .exp = leader.exp,
             .needed = ValueOf(table.GetLeaderExpData(leader.level), &LeaderExpTableData::exp),
             .filled = static_cast<double>(*leader.exp),
             .isFull = leader.level == table.GetLeaderMaxLevel()}
      .ShowIn(sheet["LevelComponent"]);
}

void ShowArtifactSheet(const Node& sheet, const LeaderInfo& leader) {
  const LeaderFabaoProperty* artifact = ArtifactRowOf(leader);
  if (!artifact) return;
  ShowSheetRows(sheet, ArtifactAttributes(*leader.attr, *artifact));
  ShowArtifactLevel(sheet["LevelComponent"], leader);
  const auto* row = Table<LeaderMainDataSet>().GetLeaderMainData(leader.config_id);
  sheet["n31"].Text(LocalizedDataTool::GetDescriptById(ValueOf(row, &LeaderMainTableData::fabaoname)));
}

void ShowArtifactLevel(const Node& block, const LeaderInfo& leader) {
  const LeaderFabaoProperty* artifact = ArtifactRowOf(leader);
  if (!artifact) return;
  LevelBlock{.level = leader.fabao_level,
             .limit = leader.level,
             .exp = leader.fabao_exp,
             .needed = artifact->exp,
             .filled = ArtifactBarValue(leader.fabao_exp, artifact->exp),
             .isFull = IsArtifactAtMaxLevel(leader)}
      .ShowIn(block);
}

void CreateHeroWeapon(const Node& holder, const LeaderInfo& leader) {
  const auto* row = Table<LeaderMainDataSet>().GetLeaderMainData(leader.config_id);
  if (row) holder.Host(UITool::CreateSpine(row->fabaospine));
}

void ShowLightPoints(const Node& label, int64_t points) {
  const IItem item = ItemSetMsgCtrl::GetItemTableData(CommonEnum::LightGoldId).value_or(IItem{});
  label["icon"].Icon(UITool::GetPublicRes(item.icon));
  label["title"].Text(points);
}

}  // namespace vextor
