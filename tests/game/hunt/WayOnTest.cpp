// Whatever comes between, a player finds the way to the city again by taps alone, without a back key (docs/hunts.md).
#include "engine/device/Input.h"
#include "framework/network/NetworkSystem.h"
#include "framework/windows/WindowTargets.h"
#include "game/account/LoginManager.h"
#include "game/arena/ArenaDataManage.h"
#include "game/arena/ArenaMessages.h"
#include "game/battle/BattleManager.h"
#include "game/biography/ServerBiographyList.h"
#include "game/expedition/ExpeditionMessages.h"
#include "game/instance/InstanceMessages.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/pvp/DuelMessages.h"
#include "game/pvp/PvpMessages.h"
#include "game/room/PreRoomMessages.h"
#include "game/room/RoomMessages.h"
#include "game/room/RoomRequests.h"
#include "game/room/RoomWay.h"
#include "game/room/ServerPreRoomList.h"
#include "game/searchgods/SearchGodsData.h"
#include "game/searchgods/SearchGodsMessages.h"
#include "game/secretarea/SecretAreaMessages.h"
#include "game/story/StoryMessages.h"
#include "game/tower/TowerMessages.h"
#include "practice/server/AccountReplies.h"
#include "practice/server/RoomBattle.h"
#include "tests/game/hunt/HuntTest.h"
#include "tests/game/hunt/Openings.h"

namespace vextor {
namespace {

using practice::Fault;

constexpr int64_t onlineFriend = 9001;

class WayOn : public HuntTest {
 protected:
  struct Deed {
    std::string name;
    Action run;
  };

  void Do(const Deed& deed) {
    story += "\n  " + deed.name;
    Doing(story);
    deed.run();
  }

  static void Wait(double seconds) {
    for (; seconds > 0; seconds -= 0.3) Pass(0.3);
  }

  void Tap() {
    const Vec2 point = Somewhere();
    story += " " + NameAt(point);
    Input::Instance().Tap(point);
    Wait(dice.OneOf(std::array{0.1, 0.3, 0.9}));
  }

  static std::string NameAt(Vec2 pixel) {
    Node hit = Stage::Instance().HitTest(pixel / Stage::PixelsPerUnit());
    while (hit && hit.OwnName().empty()) hit = hit.Parent();
    return hit ? hit.OwnName() : "";
  }

  /// Something befalls the next request of a kind that leads into a battle, or that has been sent in this round.
  void Trouble() {
    std::vector<GameMessageDefine> requests{
        GameMessage_CREnterRoom::messageId,      GameMessage_CRLoadComplete::messageId,
        GameMessage_CGReqRoomInfo::messageId,    GameMessage_CGReplayReEnterRoom::messageId,
        GameMessage_CRReEnterRoom::messageId,    GameMessage_CRSelectBattleHeroReady::messageId,
        GameMessage_CGFriendPVPAgree::messageId, GameMessage_CGPreRoomStart::messageId};
    for (const ReceivedMessage& request : server.received) requests.push_back(request.Id());
    const GameMessageDefine request = dice.OneOf(requests);
    if (dice.Percent(25)) {
      story += Format("\n  {0} will be refused", request);
      return server.Refuse(request, /*result=*/5);
    }
    const auto fault = dice.OneOf(std::array{Fault::Silence, Fault::Cut, Fault::LostAnswer});
    story += Format("\n  {0} will meet fault {1}", request, static_cast<int>(fault));
    server.Inject(request, fault);
  }

  /// A player who wants to go home prefers what reads like a way out, or on.
  Vec2 SomeWayOut() {
    constexpr std::string_view waysOut[] = {"close", "back", "return", "fanhui", "cancel", "ok",      "quit",
                                            "exit",  "main", "end",    "skip",   "leave",  "n1",      "refuse",
                                            "home",  "mask", "touch",  "ready",  "start",  "confirm", "place"};
    for (int tries = 0; tries < 6; ++tries) {
      const Vec2 point = Somewhere();
      std::string name = NameAt(point);
      std::ranges::transform(name, name.begin(), [](unsigned char letter) { return std::tolower(letter); });
      if (std::ranges::any_of(waysOut, [&](std::string_view way) { return name.find(way) != name.npos; })) return point;
    }
    return Somewhere();
  }

  static std::string OpenWindows() {
    std::string names = Format(" in mode {0},", static_cast<int>(GameEngine::Instance().GetModType()));
    for (const Window* window : Stage::Instance().Windows()) names += " " + window->Name();
    return names;
  }

  /// Goes into the story if the way leads nowhere.
  void NoteStep(std::string step) {
    constexpr size_t toldSteps = 40;
    for (; heard < server.received.size(); ++heard) step += Format(" {0}", server.received[heard].Id());
    Doing(story + "\n    " + step);  // each step has its own time
    way.push_back(std::move(step));
    if (way.size() > toldSteps) way.pop_front();
  }

  bool ReachesCity() {
    constexpr double patience = 2400;  // a duel that nobody fights takes its time
    const double until = Time::Now(TimeBase::Real) + patience;
    const auto home = [] { return practice::Visitor::InCity() && OnPage(WindowPage::MainCityWindow); };
    heard = server.received.size();
    way.clear();
    while (Time::Now(TimeBase::Real) < until) {
      if (home()) {
        Wait(5);  // a battle that has been granted begins yet
        if (home()) return true;
      } else if (!LoginManager::InGame()) {
        const Result<> back = practice::Visitor(account).GoUntil(LoginManager::InGame);
        NoteStep(back ? "signs in" : back.error().reason);
        if (!back) return false;
      } else {
        const Vec2 point = dice.Percent(85) ? SomeWayOut() : Somewhere();
        NoteStep(Format("{0}:{1}, taps {2};", Time::Now(TimeBase::Real), OpenWindows(), NameAt(point)));
        Input::Instance().Tap(point);
        Wait(0.6);
      }
    }
    return false;
  }

  static void SetOutTogether(int roomKind) {
    SendMsgPreRoomCreate(roomKind, /*lowestLevel=*/1, /*highestLevel=*/60, /*openness=*/1);
    Wait(1);
    if (const auto room = Mirror<ServerPreRoomList>().myRoom) SendMsgPreRoomStart(room->roomguid);
  }

  std::string story;  // of this round
  std::deque<std::string> way;
  size_t heard = 0;

  const std::vector<Deed> battles{
      {"a story level", [] { Send(GameMessage_CGEnterScene{.config_id = firstStoryLevel}); }},
      {"the tower", [] { Send(GameMessage_CGFightInfiniteTower{.difficulty = ITD_EASY}); }},
      {"a coach", [] { Send(GameMessage_CGPVCTrainFight{.trainid = 1}); }},
      {"the secret area", [] { Send(GameMessage_CGEnterSecretArea{.difficulty = 1}); }},
      {"an arena fight",
       [] {
         Send(GameMessage_CGPVCGetDetailInfo{});
         Wait(1);
         const auto& rivals = ArenaDataManage::Instance().enemyinfoList;
         if (!rivals.empty()) Send(GameMessage_CGPVCFight{.enemyguid = *rivals.front().guid});
       }},
      {"the expedition", [] { Send(GameMessage_CGAnabasisInstanceFight{.islandid = 1, .levelid = 1}); }},
      {"a challenge", [] { Send(GameMessage_CGEnterChallengeInstance{.instanceId = 1, .levelInfoId = 10101}); }},
      {"an activity", [] { Send(GameMessage_CGEnterActivityInstance{.instanceId = 2801, .levelInfoId = 12811}); }},
      {"a search for gods",
       [] {
         Send(GameMessage_CGSearchGodsCtrl{.cmd = static_cast<int>(SearchGodsData::Command::Start)});
         Wait(1);
         Send(GameMessage_CGFightSearchGods{.levelid = 30401});
       }},
      {"a biography's fight",
       [] {
         SendPlotInstanceStart(/*plotId=*/3, /*difficulty=*/1);
         Wait(1);
         SendPlotInstanceStory(/*option=*/1);
         Wait(1);
         SendEnterPlotInstance();
       }},
      {"a hero's trial",
       [] {
         BattleManager::Instance().NewTestStagMsg("testBattle", {.Form = Windows().GetCurPageWindow()->SelfPage()});
       }},
      {"a ranked match", [] { Send(GameMessage_CGFightMatching{.mode = MODE_KOF, .matchtype = RMT_RANKING}); }},
      {"a duel", [] { Send(GameMessage_CGFriendPVPInvite{.targetguid = onlineFriend}); }},
      {"a team", [] { Send(GameMessage_CGPreRoomCreate{.preroomdataid = 101, .lvllimitdown = 1, .lvllimitup = 20}); }},
      {"a shared instance", [] { SetOutTogether(/*roomKind=*/101); }},
      {"a shared run", [] { SetOutTogether(/*roomKind=*/201); }},
  };

  const std::vector<Deed> upsets{
      {"a lost connection", [this] { server.CutConnections(); }},
      {"a friend's challenge",
       [this] {
         server.Push(GameMessage_GCFriendPVPInviteRET{
             .sourceguid = onlineFriend, .sourcelevel = 14, .sourcename = "青崖", .sourceportrait = 64000001});
         Wait(1);
         if (dice.Percent(70)) std::ignore = Stage::Instance().Tap(Find("PVPInviteAgreeWindow", "accept"));
       }},
      {"a friend's wish to fight",
       [this] {
         server.Push(
             GameMessage_GCBeInvitePVPRET{.sourceguid = onlineFriend, .playerinfo = FriendInfo{.friendname = "青崖"}});
         Wait(1);
         if (dice.Percent(70)) std::ignore = Stage::Instance().Tap(Find("WarningWindow", "OKButton2"));
       }},
      {"a challenge withdrawn", [this] { server.Push(GameMessage_GCFriendPVPCancelRET{.opt = dice.Percent(50)}); }},
      {"an invitation into a team",
       [this] {
         server.Push(GameMessage_GCPreRoomBeInvitedRET{
             .preroomid = 501, .playerguid = onlineFriend, .playername = "青崖", .preroomdataid = 101});
         Wait(1);
         if (dice.Percent(70))
           std::ignore = Stage::Instance().Tap(Find("ReceivePreRoomInvitationWindow", "agreeButton"));
       }},
      {"late answers to taps on",
       [this] {
         NetworkSystem::Instance().PauseProcessNetEvent(true);
         for (int taps = 1 + dice.Below(8); taps > 0; --taps) {
           Tap();
           Wait(dice.Below(4));
         }
         NetworkSystem::Instance().PauseProcessNetEvent(false);  // a new one, if the client has restarted
       }},
      {"a room server that forgets", [this] { practice::RoomBattle::Close(*server.AccountOf(account).player); }},
      {"another room's word",
       [this] {
         GameMessage_RCUpdateSelectHeroInfoRET word{.readyStatus = {false},
                                                    .playerguids = {onlineFriend, Mirror<ServerPlayerData>().guid()}};
         if (dice.Percent(50)) word.remainSecs = dice.Below(30);
         server.Push(word);
       }},
      {"another room's refusal",
       [this] { server.Push(GameMessage_RCReEnterRoomRET{.result = 3601, .roomguid = 77, .roomServerId = 3}); }},
      {"a question about rooms", [] { SendMsgPreRoomReqPreRoomID(); }},
      {"a minute of nothing", [] { Wait(60); }},
  };
};

TEST_F(WayOn, LeadsToTheCityByTapsAlone) {
  SignIn(Means::Everything);
  std::vector<Place> places = Places();
  std::erase_if(places, [](const Place& place) {  // only a room or a draw opens these, and leads on from them
    return place.name == NameOf(WindowPage::PVPChooseHeroWindow) ||
           place.name == NameOf(WindowPage::MultiPVETeamSelectionWindow) ||
           place.name == NameOf(EnforceWindowPage::GachaPortraitRewardWindow);
  });
  const int rounds = Setting("HUNT_ROUNDS", 12);
  for (int round = 1; round <= rounds; ++round) {
    dice = Dice(uint64_t{1'000'000} * seed + round);
    server.received.clear();
    story = Format("round {0}:", round);
    const Place place = dice.OneOf(places);
    Do({std::string(place.name), [&] { GoTo(place); }});
    for (int acts = 3 + dice.Below(12); acts > 0; --acts) {
      const int kind = dice.Below(100);
      if (!LoginManager::InGame() || kind < 55) {
        Do({"a tap on", [this] { Tap(); }});
      } else if (kind < 65 && FreeInCity()) {
        Do(dice.OneOf(battles));
      } else if (kind < 82) {
        Do(dice.OneOf(upsets));
      } else {
        Trouble();
      }
    }
    Do({"heads for the city", [] {}});
    if (ReachesCity()) continue;
    for (const std::string& step : way) story += "\n    " + step;
    ADD_FAILURE() << "no way on, seed " << seed << ", " << story << "\n  in the end:" << OpenWindows();
    StartAfresh();
  }
}

}  // namespace
}  // namespace vextor
