#include "game/team/ui/TeamPopup.h"

#include "framework/tables/ConstantDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/expedition/ui/ExpeditionHeads.h"
#include "game/friend/ServerFriendList.h"
#include "game/player/ServerDataManager.h"
#include "game/story/ServerSceneData.h"
#include "game/team/TeamSetup.h"
#include "game/team/ui/GuestHeads.h"
#include "game/tower/TowerTeam.h"

namespace vextor {
namespace {

Refusal BanOn(const TeamSetup& setup, const NormalHero& hero) { return setup.banned ? setup.banned(hero) : ""; }

void UpdateBanedHeros(TeamSetup& setup) {
  for (int64_t& guid : setup.team.heroes) {
    const HeroPtr hero = Mirror<ServerHeroData>().GetNormalHero(guid);
    if (hero && BanOn(setup, *hero)) guid = 0;
  }
}

}  // namespace

void TeamPopup::OnInit() {
  Content(layout_.package, layout_.item, layout_.item);
  selection_.emplace(*this, ui[layout_.start], [this] { Draw(); });
  selection_->onSwitched = [this] { UpdateBanedHeros(selection_->setup); };
  selection_->stage.OnTap([this](int pos) { PutDown(pos); });

  heroes_.emplace(ui["heroSelection/heroList"]);
  heroes_->AddFilter(ui["heroSelection"]);
  heroes_->onTap = [this](const HeroPtr& hero) { DoSelectHero(*hero); };
  heroes_->marksOf = [this](const NormalHero& hero) -> HeroPickList::Marks {
    return {.ticked = Team().Fights(hero.GetGUID()), .gray = bool(BanOn(selection_->setup, hero))};
  };

  ui["closeButton"].Click([this] { Close(); });
  ui["leaderHead"].Click([this] { OpenChooser(leaderSlot); });
  ui["godbeastHead"].Click([this] { OpenChooser(godBeastSlot); });
  for (const char* chooser : {"leaderSelection", "godbeastSelection"})
    ui[chooser].Order(SortingOrder::popup + 1)["black"].Click([this] { CloseChoosers(); });

  Listen(MessageDefine::OnQuickIntoShop, [this] { EnforceWindow::Close(); });
  Listen(MessageDefine::OnAskFriendInfoRet, &TeamPopup::ListGuests);
}

void TeamPopup::SetData(const EventArgs& args) {
  const auto* given = args.As<TeamSetup>();
  const auto* level = args.As<LevelTeamArgs>();
  TeamSetup setup = given ? *given : TeamSetup::ForPopup(level ? *level : LevelTeamArgs{.sceneType = SCENE_TYPE_ALL});
  UpdateBanedHeros(setup);

  constexpr int withFriends = 1, withHires = 2, alone = 3;
  const GuestOffer guests = setup.guests;
  const Node lists = ui["heroSelection"].Page("listShow", 0);
  lists.Page("mod", guests == GuestOffer::Friends ? withFriends : guests == GuestOffer::Hires ? withHires : alone);
  if (lists.HasController("type")) lists.Page("type", setup.sceneType == SCENE_TYPE_SEARCHGODS ? 1 : 0);
  if (guests == GuestOffer::Friends) FriendsAreKnown();
  CloseChoosers();

  heroes_->health = setup.health.value_or(HealthIn::Expedition);
  heroes_->lowestLevel = setup.lowestLevel;
  heroes_->ShowAll();
  selection_->Open(std::move(setup), whileOpen.Token());
}

void TeamPopup::Close() {
  if (selection_->setup.storyLevel) {
    UIManager& windows = Windows();
    if (windows.CheckBackWindowPage()) {
      windows.OpenBackWindowPage();
    } else {
      windows.OpenWindow(WindowPage::StoryMainWindow);
    }
  }
  EnforceWindow::Close();
}

void TeamPopup::DoSpecialEffect() const {
  constexpr float growthInCentre = 0.24f;
  const Node list = ui["heroSelection/heroList"];
  const float centre = list.ScrollOffset().x + list.Size().x / 2;
  for (const Node& head : list.Children()) {
    const float width = std::max(head.Size().x, 1.f), distance = std::abs(centre - head.Position().x - width / 2);
    const float scale = 1 + growthInCentre * std::max(1 - distance / width, 0.f);
    head.Scale({scale, scale});
  }
}

void TeamPopup::OnClickShowHelpHeroMsg(const Node& head) const {
  Windows().ShowPopWarningByIndex("SELECT_STORY_HERO_INFO");
  OnEndShowHelpHeroMsg(head);
}

void TeamPopup::Draw() {
  const TeamSetup& setup = selection_->setup;
  ui.Page("space", Team().FreeSlot().value_or(0));
  ui["leaderHead"].Show(Team().Leader() != nullptr);
  ui["godbeastHead"].Show(Team().Beast() != nullptr);
  ShowEnemies(ui, setup.enemies);
  if (setup.opponent) ShowOpponent(ui, *setup.opponent);
  heroes_->Redraw();
  ListGuests();
}

void TeamPopup::ListGuests() {
  if (selection_->setup.guests == GuestOffer::Friends) {
    const auto lenders = Mirror<ServerFriendList>().GetFriendAssistList();
    ui["heroSelection/friendHeroList"].VirtualRows(lenders.size(), [this, lenders](int index, Node row) {
      const FriendPtr lender = lenders[index];
      row.As<TeamFriendHeroHead>().Init(*lender, Team().assist && Team().assist->lender->guid() == lender->guid());
      row.Click([this, lender] { OnSelectFriendHero(lender); });
    });
  } else if (selection_->setup.guests == GuestOffer::Hires) {
    const auto offers = HireOffer::All();
    ui["heroSelection/towerMonsterList"].Rows(offers.size(), [&](int index, Node row) {
      const HireOffer offer = offers[index];
      row.As<TeamHiredHeroHead>().Init(offer, Team().hire && Team().hire->row == offer.row);
      row.Click([this, offer] { OnSelectHiredHero(offer); });
    });
  }
}

void TeamPopup::Change(std::optional<int> pos, const std::function<Refusal()>& change) {
  if (Refused(selection_->AddOn().WhyNotChange()) || Refused(pos ? change() : "HERO_TEAM_MAX")) return;
  selection_->stage.needDoSc = true;
  selection_->AddOn().OnSlotChanged(*pos);
  selection_->Redraw();
}

void TeamPopup::PutDown(int pos) {
  if (Team().At(pos) != Occupant::Nobody) Change(pos, [&] { return Team().PutDown(pos); });
}

void TeamPopup::DoSelectHero(const NormalHero& hero) {
  const int64_t guid = hero.GetGUID();
  if (Refused(BanOn(selection_->setup, hero))) return;
  if (Team().Fights(guid)) return PutDown(*Team().SlotOf(guid));
  Change(Team().FreeSlot(), [&] { return Team().PutonHero(guid); });
}

void TeamPopup::OnSelectFriendHero(const FriendPtr& lender) {
  auto& assist = Team().assist;
  const bool placed = assist && assist->lender->guid() == lender->guid(), another = assist && !placed;
  if (Refused(lender->AssistedToday() ? "ASSITHERO_USED" : another ? "ASSITHERO_LIMIT" : "")) return;
  if (placed) return PutDown(assist->pos);
  const auto pos = Team().FreeSlot();
  Change(pos, [&] {
    assist = {*pos, lender};
    return Refusal();
  });
}

void TeamPopup::OnSelectHiredHero(const HireOffer& offer) {
  auto& hire = Team().hire;
  if (hire && hire->row == offer.row) return PutDown(hire->pos);
  if (Refused(hire                  ? "ASSITHERO_LIMIT"
              : !offer.Affordable() ? "SHORT_OF_BALL"
              : offer.left < 1      ? "RENT_HERO_NOTIMES"
                                    : ""))
    return;
  const auto pos = Team().FreeSlot();
  Change(pos, [&] {
    hire = {*pos, offer.row};
    return Refusal();
  });
}

void TeamPopup::OpenChooser(int pos) {
  const bool leader = pos == leaderSlot;
  const TeamSetup& setup = selection_->setup;
  if (!setup.isLeader) return Windows().ShowPopWarningByIndex(leader ? "TEAM_LEADER_SELECT" : "TEAM_GODS_SELECT");

  const bool withHealth = ui["leaderHead"].Is<LeaderHead_Expedition>() != nullptr;
  if (layout_.guardsChoosers && !withHealth &&
      !Mirror<ServerSceneData>().LevelIsFinish(ConstantDataTool::GetIntVal("guide_select_heroandgodbeast")))
    return Windows().ShowPopWarningByIndex(leader ? "SELECT_HEROANDGODBEAST_LOCK" : "SELECT_GODBEAST_LOCK");

  UnitChoice choice{.current = Team().GuidAt(pos), .pages = leader ? layout_.leaderPages : layout_.beastPages};
  if (withHealth) choice.health = heroes_->health;
  choice.choose = [this, pos, withHealth](int64_t guid) {
    if (!Team().own.Has(pos)) return;
    CloseChoosers();
    Change(pos, [&] {
      Team().Put(pos, guid);
      if (!withHealth) Windows().ShowPopWarningByIndex("SELECT_CHANGE_SUCCESS");
      return Refusal();
    });
  };
  const Node chooser = ui[leader ? "leaderSelection" : "godbeastSelection"].Show();
  (leader ? FillLeaderChoice : FillBeastChoice)(chooser["selectionList"], choice);
  AddBackwardCallEventStackByBtn(chooser["black"]);
}

void TeamPopup::CloseChoosers() {
  ui["leaderSelection"].Hide();
  ui["godbeastSelection"].Hide();
  InitBackwardCallEventStack();
}

}  // namespace vextor
