#include "game/secretarea/ui/team/RestRoomTeamWindows.h"

#include "framework/GameEngine.h"
#include "game/common/ui/SmallWidgets.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/room/RoomTeam.h"
#include "game/secretarea/RunTeam.h"
#include "game/secretarea/ServerSecretData.h"
#include "game/secretarea/ui/team/SoloTeamWindows.h"
#include "game/team/StartingTeam.h"
#include "game/team/TeamEditorArgs.h"

namespace vextor {
namespace {

RestRoomTeam RestingTeamOf(const EventArgs& args) {
  return RestRoomTeam(args.As<RestRoomTeamArgs>() ? *args.As<RestRoomTeamArgs>() : RestRoomTeamArgs{});
}

class RestPageAddOn : public TeamAddOn {
 public:
  RestPageAddOn(TeamSelection& selection, RestRoomTeam room) : selection_(selection), room_(std::move(room)) {
    const Node& ui = selection.ui;
    selection.window.isProtectWindow = true;
    selection.setup.enter = [this](const TeamDraft&, StaminaCost) { Confirm(); };
    selection.stage.healthOf = [room = room_](const NormalHero& hero) {
      return room.HealthOf(hero.GetGUID(), *hero.info.attr);
    };
    selection.stage.MarkShares(room_.own);

    const bool shared = room_.playerCount > 1;
    for (const Node& head : ui.Family("playerHead0{0}", 2)) head.Show(shared);
    ui.Page("team", shared ? "two" : "one").Page("master", shared && !room_.args.isLeader ? "member" : "master");
    ui.Page("type", "secretArea")
        .Page("HPbar", 1)
        .Page("blessControl", room_.args.blessList.empty() ? "normal" : "bless");
    ui["cmptStory/text2"].Hide();
    ShowMapStory(ui, Mirror<ServerSecretData>().GetMapIdByID(room_.args.mapid));
  }

  void OnShown(Lifetime& whileShown) override {
    selection_.ui["prepared"].Click(whileShown.Guard([this] { OnReadyButton(); }));
    whileShown.Keep(RegisterEvent(MessageDefine::OnUpdateSecretAreaChangeHero,
                                  [this](const GameMessage_RCSecretAreaChangeHeroRET& change) {
                                    if (isReady_ && change.playerguid == Mirror<ServerPlayerData>().guid())
                                      unlessAccepted_.End();
                                  }));
  }

  void Redraw() override {
    ShowHealth("hpProgress1", selection_.Team().Leader());
    ShowHealth("hpProgress2", selection_.Team().Beast());
    selection_.stage.ShowBlessings(room_.args.blessList);
    selection_.ui["prepared"].Select(false).Gray(isReady_);
  }

  void OpenEditorWindowsArg(TeamToEditorMsgArgs& args) override {
    args.secretAreaRestRoomData = {room_.args.allHeroHp, selection_.Team().ToStore(), room_.own, room_.args.teamDetail};
    if (room_.playerCount <= 1) return;
    args.isMultiTeam = true;
    args.playerCount = room_.playerCount;
    args.roomGUID = room_.args.roomGUID;
    args.room_server_id = room_.args.room_server_id;
  }

  bool ShowsStoredTeam() const override { return false; }

  bool CheckEditorTeamMsg(const ExitEditorMsgArgs& exit) override {
    if (exit.teamInfo) room_.TakeEdited(selection_.Team(), *exit.teamInfo);
    return true;
  }

 private:
  void ShowHealth(std::string_view bar, const auto& unit) const {
    const CarriedHealth health = unit ? room_.HealthOf(unit->GetGUID(), *unit->info.attr) : CarriedHealth{0, 1};
    selection_.ui[bar].Value(static_cast<double>(health.left), static_cast<double>(health.max));
  }

  void Confirm() const {
    const TeamInfo team = selection_.Team().ToStore();
    Mirror<ServerTeamData>().SetSecreAreaTeamInfo(
        &team, ServerTeamData::SecretAreaRoom{room_.args.isLeader, room_.playerCount});
    room_.SendChange(selection_.Team());
  }

  // As with the start: by then the waiting screen covers the button, or there has been a refusal.
  void OnReadyButton() {
    constexpr float lockSeconds = 2;
    if (!std::exchange(isReady_, true)) {
      Confirm();
      unlessAccepted_.After(lockSeconds, [this] {
        isReady_ = false;
        Redraw();
      });
    }
    Redraw();
  }

  TeamSelection& selection_;
  const RestRoomTeam room_;
  bool isReady_ = false;
  Lifetime unlessAccepted_;
};

class RestPopupAddOn : public TeamAddOn {
 public:
  RestPopupAddOn(TeamSelection& selection, RestRoomTeam room) : selection_(selection), room_(std::move(room)) {
    const Node& ui = selection.ui;
    selection.setup.enter = [this](const TeamDraft&, StaminaCost) { Confirm(); };
    selection.stage.MarkShares(room_.own);
    ui.Page("usetype", "change").Page("type", room_.args.isLeader ? "leader" : "member");
    ui["teamMemberList"].Clear();

    const Node seconds = ui["countDown"].Text("");
    if (room_.args.countdown > 0) countDown_.Run(CountSeconds(seconds, room_.args.countdown));
  }

  void OnShown(Lifetime& whileShown) override {
    selection_.ui["n73"].Click(whileShown.Guard([this] {
      if (!Refused(RoomTeam::WhyNotReady(selection_.Team()))) Confirm();
    }));
  }

  void Redraw() override {
    const std::vector<int>& skills = room_.args.blessList;
    for (int frame = 0; frame < heroFrames; ++frame) {
      const Node card = selection_.stage.Frame(frame);
      if (!card.HasController("blessControl")) continue;
      const int skill = frame < std::ssize(skills) ? skills[frame] : 0;
      card.Page("blessControl", skill >= 1 ? "bless" : "normal");
      if (skill >= 1) ShowBlessing(card, skill);
    }
  }

 private:
  void Confirm() const {
    UpDataLocalTeam(room_.args.instanceId, selection_.Team());
    room_.SendChange(selection_.Team());
  }

  TeamSelection& selection_;
  const RestRoomTeam room_;
  Lifetime countDown_;
};

}  // namespace

void SecretAreaRestRoomTeamWindow::InitData(const EventArgs& args) {
  const RestRoomTeam room = RestingTeamOf(args);
  TeamSetup setup{.sceneType = SCENE_TYPE_SECRETAREA,
                  .team = room.Whole(Mirror<ServerTeamData>().MainTag()),
                  .isLeader = room.args.isLeader,
                  .testsBags = false};
  setup.addOn = [room](TeamSelection& selection) { return std::make_shared<RestPageAddOn>(selection, room); };
  TeamPage::InitData(setup);
}

void SecretAreaRestRoomTeamWindow::Close() {
  PostEvent(MessageDefine::OnSecretAreaSwitchBar, BoolArg{true});
  // During a run it is the only page, and the way back would end in the city.
  if (GameEngine::Instance().GetModType() == ModType::Battle_SecretArea) return Dispose();
  TeamPage::Close();
}

void SecretAreaRestRoomiTeamSelectionWindow::SetData(const EventArgs& args) {
  const RestRoomTeam room = RestingTeamOf(args);
  TeamSetup setup{.sceneType = SCENE_TYPE_SECRETAREA,
                  .team = room.OwnShare(room.args.tag),
                  .health = HealthIn::SecretArea,
                  .testsBags = false};
  const TeamDraft remembered = RememberedRunTeam(room.args.instanceId, room.args.tag);
  for (const int pos : {leaderSlot, godBeastSlot}) {
    if (room.own.Has(pos) && setup.team.GuidAt(pos) < 1) setup.team.Put(pos, remembered.GuidAt(pos));
  }
  LeaveOutExplorers(setup.team);
  setup.addOn = [room](TeamSelection& selection) { return std::make_shared<RestPopupAddOn>(selection, room); };
  TeamPopup::SetData(setup);
}

void SecretAreaRestRoomiTeamSelectionWindow::Close() {
  TeamPopup::Close();
  PostEvent(MessageDefine::OnSecretAreaSwitchBar, BoolArg{true});
}

}  // namespace vextor
