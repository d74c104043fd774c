#include "game/leader/ui/develop/TalentPanel.h"

#include "engine/LogSystem.h"
#include "engine/ui/Packages.h"
#include "engine/ui/Stage.h"
#include "framework/windows/UIManager.h"
#include "game/battle/SkillTables.h"
#include "game/common/ui/UITool.h"
#include "game/leader/LeaderQueries.h"
#include "game/leader/LeaderRequests.h"
#include "game/leader/LeaderTables.h"
#include "game/leader/TalentGraph.h"
#include "game/leader/ui/develop/LeaderSheets.h"

namespace vextor {
namespace {

/// By TalentState.
constexpr struct {
  const char *button, *card;
} talentPages[] = {{"unlock", "upgrade"}, {"lock", "lock"}, {"light", "light"}, {"light", "max"}};

constexpr const char* lightButtons[] = {"upGradeButton", "lightButton"};

std::string TalentIconOf(const Talent& talent) {
  const std::string own = ItemAddress("TalentPicture", talent.node->talenticon);
  return Packages::Instance().Supplies(own) ? own : UITool::GetSkillIcon(talent.node->talenticon);
}

bool CanLight(const Talent& talent, int64_t cost) {
  return talent.state != TalentState::Full && GetPlayerLeaderLightPoint() >= cost;
}

}  // namespace

TalentPanel::TalentPanel(const Node& view) : ui_(view), card_(view["talentInfo"].Hide()) {
  card_["TriggerComponent/n1"].Click([this] { card_.Hide(); });
  for (const char* button : lightButtons) card_[button].Click([this] { OnClickOpenLight(); });
}

void TalentPanel::Refresh() {
  const LeaderPtr leader = LeaderInOffice();
  const auto* row = leader ? Table<LeaderMainDataSet>().GetLeaderMainData(leader->GetConfigId()) : nullptr;
  if (!row) return;
  ui_.Page("leader", std::to_string(row->id));
  ui_["name"].Text(LocalizedDataTool::GetDescriptById(row->fabaoname));
  ui_["loaderWeapon"].Icon("TalentPicture", row->fabaopic);
  ShowLightPoints(ui_["ownResources"], GetPlayerLeaderLightPoint());

  const TalentGraph graph(leader->info);
  if (!graph.Find(selectedId_)) selectedId_ = graph.StartId();
  for (size_t place = 0; const Talent& talent : graph.Talents()) {
    ShowButton(ChildFrom(ui_["talent1"], place++), talent);
    ShowLines(graph, talent);
  }
  const Talent* selected = graph.Find(selectedId_);
  card_.Show(selected && selected->row);
  if (selected && !selected->row) LogSystem::Error("curTalentTable is null : {0}", selectedId_);
  if (card_.Shown()) ShowCard(*selected, graph.CostOf(*selected));
}

void TalentPanel::Renew() {
  const bool closed = !card_.Shown();
  Refresh();
  if (closed) card_.Hide();
}

void TalentPanel::ShowButton(const Node& button, const Talent& talent) {
  button.Select(talent.node->id == selectedId_).Click([this, id = talent.node->id] {
    selectedId_ = id;
    Refresh();
  });
  button.Page("lock", talentPages[static_cast<int>(talent.state)].button);
  if (talent.row) button.Page("type", talent.row->talenttype);
  button["icon"].Icon(TalentIconOf(talent));
  button["value"].Text(talent.level);
  button["max"].Text(talent.node->maxpoint);
  button["unlight"].Show(talent.level < 1);
  button["lock"].Show(talent.state == TalentState::Locked);
}

void TalentPanel::ShowLines(const TalentGraph& graph, const Talent& talent) const {
  const auto lineName = [](const Talent& from, const Talent& to) {
    constexpr int lastTwoDigits = 100;
    return Format("Link_{0}_{1}", from.node->id % lastTwoDigits, to.node->id % lastTwoDigits);
  };
  for (const Talent* neighbour : graph.Neighbours(talent)) {
    const Node lines = ui_.Find(std::to_string(neighbour->node->leaderid));
    Node line = lines.Find(lineName(talent, *neighbour));
    if (!line) line = lines.Find(lineName(*neighbour, talent));
    line.Page("state", TalentGraph::LineState(talent, *neighbour));
  }
}

void TalentPanel::ShowCard(const Talent& talent, int64_t cost) const {
  card_.Page("c1", talentPages[static_cast<int>(talent.state)].card);
  card_["WeaponIcon/icon"].Icon(TalentIconOf(talent));
  card_["WeaponIcon/Name"].Text(LocalizedDataTool::GetDescriptById(talent.node->talentname_des));
  card_["WeaponIcon/levelNum"].Text(talent.ShownLevel(talent.level));
  card_["Des"].Text(LocalizedDataTool::GetDescriptById(talent.node->talentdes));
  card_["lock"].Text(LocalizedDataTool::GetString("TALENT_POINT_LOCK"));
  ShowLevels(talent);

  const bool canLight = CanLight(talent, cost);
  for (const char* button : lightButtons) card_[button].Gray(!canLight);
  if (talent.state == TalentState::Full) return;
  ShowLightPoints(card_["costResources"], cost);
  card_["costResources/title"].Tint(UITool::ThemeColor(canLight ? "parchment" : "coral"));
}

void TalentPanel::ShowLevels(const Talent& talent) const {
  constexpr Color reached = Color::Rgb(0x000000), ahead = Color::Rgb(0x808080);
  const auto levels = Table<TalentDataSet>().GetAllSkillTalentGroupByGropList({talent.node->talent_group_id});
  const Node list = card_["DesList/ActiveList"].Clear();
  for (int level = 1; level < std::ssize(levels); ++level) {
    const Node row = list.Add();
    row["TalentName"].Text(LocalizedDataTool::GetDescriptById(levels[level]->talentname_des));
    row["Des"].Text(LocalizedDataTool::GetDescriptById(levels[level]->talent_des));
    row["Value"].Text(talent.ShownLevel(level));
    for (const char* text : {"TalentName", "Des", "Value"}) row[text].Tint(talent.level >= level ? reached : ahead);
  }
}

void TalentPanel::OnClickOpenLight() const {
  const LeaderPtr leader = LeaderInOffice();
  if (!leader) return;
  const TalentGraph graph(leader->info);
  const Talent* talent = graph.Find(selectedId_);
  if (!talent || !talent->row) return;
  if (!CanLight(*talent, graph.CostOf(*talent))) return Windows().ShowPopWarningByIndex("LIGHT_NOT_ENOUGH");
  Stage::Instance().Rest(card_);  // a double click pays for one level
  SendMsgRequestLeaderFaBaoKaiGuang(talent->row->id);
}

}  // namespace vextor
