#include "game/secretarea/ui/npc/ExploreWindows.h"

#include "engine/LogSystem.h"
#include "framework/windows/UIManager.h"
#include "game/battle/field/Avatar.h"
#include "game/battle/mode/ModBattle.h"
#include "game/common/ui/SmallWidgets.h"
#include "game/expedition/ui/ExpeditionHeads.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/secretarea/RoomChoices.h"
#include "game/team/ServerTeamData.h"

namespace vextor {
namespace {

/// Team one, or else the player's fighters on the field.
std::optional<std::vector<int64_t>> TeamThatStays() {
  if (const TeamInfo* stored = Mirror<ServerTeamData>().GetTeamInfoByTag(TEAM_TAG_ONE)) return stored->heroes;
  const ModBattle* battle = BattleRoom::Find<ModBattle>();
  if (!battle) return std::nullopt;

  std::vector<int64_t> fighting;
  for (const Avatar* fighter : battle->Avatars()) {
    if (fighter->battleHeroInfo.owner == Mirror<ServerPlayerData>().guid())
      fighting.push_back(fighter->GetTrueUseHeroGuid());
  }
  return fighting.empty() ? std::nullopt : std::optional(fighting);
}

}  // namespace

void ExploreWindow::CreateHero(const std::string& animID) const {
  constexpr float firstScale = 0.39f, seconds = 0.2f;
  const Node holder = ShowFigure(animID);
  const Vec2 scale = holder.Scale();
  holder.Scale({firstScale, firstScale}).Zoom(scale, seconds);
}

void ExploreDialogRoomWindow::RunActive() {
  countDown_.Stop();
  const Node text = ui["countDown"].Text("");
  if (const int seconds = data->room->SecondsLeft(); seconds > 0)
    countDown_.Restart(whileOpen, CountSeconds(text, seconds, [this](int left) { RefreshRestTime(left); }));
}

void ExploreRoomWindow::OnInit() {
  NpcDialog::OnInit();
  ui["cancelButton"].Click([this] { Close(); });
  ui["corfirmButton"].Click([this] {
    if (tapped_ < std::ssize(candidates_)) chosen = candidates_[tapped_];
  });
}

void ExploreRoomWindow::RunActive() {
  chosen.reset();
  candidates_.clear();
  ui["heroList"].Clear();
  ui.Page("type", "normal");
  ui["corfirmButton"].Enable(true);
}

void ExploreRoomWindow::Close() {
  if (data) Windows().OpenEnforceWindow(EnforceWindowPage::ExploreDialogRoomWindow, *data);
  OnCloseButton();
}

void ExploreRoomWindow::InitHeroList() {
  const auto team = TeamThatStays();
  if (!team) return LogSystem::Error("curTeam is null: {0}", Name());
  candidates_ = HeroesForErrand(data ? data->selecetParams : SelecetParams{}, *team);
  tapped_ = 0;

  ui["heroList"].Rows(candidates_.size(), [this](int index, Node row) {
    row.As<HeroHead_Expedition>().Init(candidates_[index], HealthIn::SecretArea);
    row.Click([this, index] { ui["heroList"].Index(tapped_ = index); });
  });
  ui["heroList"].Index(tapped_);
  ui.Page("type", candidates_.empty() ? "empty" : "normal");
  ui["corfirmButton"].Enable(!candidates_.empty());
}

}  // namespace vextor
