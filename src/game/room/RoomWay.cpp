#include "game/room/RoomWay.h"

#include "engine/time/Silence.h"
#include "framework/GameEngine.h"
#include "framework/windows/UIManager.h"
#include "framework/windows/WindowTargets.h"
#include "game/account/AccountEvents.h"
#include "game/account/LoginManager.h"
#include "game/battle/BattleExits.h"
#include "game/battle/BattleManager.h"
#include "game/battle/BattleRoom.h"
#include "game/common/LoadingWindowArgs.h"
#include "game/player/ServerDataManager.h"
#include "game/room/HeartBeatCheckTimer.h"
#include "game/room/RoomRequests.h"
#include "game/room/ServerPreRoomList.h"
#include "game/secretarea/SecretRoomMessages.h"

namespace vextor {
namespace {

using enum RoomWay::Phase;

constexpr double longestSilence = HeartBeatCheckTimer::checkOverDelayInterval / 1000;

/// Their pages have no way out of their own.
bool ChoosesHeroes() {
  return OnPage(WindowPage::PVPChooseHeroWindow) || OnPage(WindowPage::MultiPVETeamSelectionWindow);
}

/// Each mode has a page or popup of its own for its result. The battle's screen is neither.
bool BattlefieldIsBare(const BattleRoom& battle) {
  const EnforceWindow* bar = battle.FieldBar();
  if (bar && Windows().GetCurTopWindow() == bar) return true;
  return Windows().GetTopWindowName().empty() && (bar || Windows().EnableDrag());
}

/// A room that the player has left may talk on, to those who are still there.
bool CountsPlayerIn(const GameMessage_RCUpdateSelectHeroInfoRET& choice) {
  const auto& players = choice.playerguids;
  return players.empty() || std::ranges::any_of(players, [](int64_t guid) { return Mirror().IsSelf(guid); });
}

double SecondsLeft(const GameMessage_RCUpdateSelectHeroInfoRET& choice) {
  constexpr int longestChoice = 300;
  if (choice.remainSecs.Has()) return std::max(*choice.remainSecs, 0);
  const bool decided = !choice.readyStatus.empty() && std::ranges::count(choice.readyStatus, false) == 0;
  return decided ? 0 : longestChoice;
}

/// By another's battle or the shooter, or on the way there.
bool IsHeldFrom(int64_t room) {
  const auto isOther = [room](int libType, int64_t guid) { return libType != BattleLibType_Server || guid != room; };
  const GameEngine& engine = GameEngine::Instance();
  if (const EventModTransmitArgs* next = engine.Next(); next && next->type != ModType::MainCity) {
    if (const auto* run = next->args.As<GameMessage_RCStartSecretAreaRoomRET>())
      return isOther(BattleLibType_Server, run->roomguid);
    const auto* start = next->args.As<GameBattle_Init>();
    return next->type == ModType::MiniGame || (start && isOther(start->libType, start->guid));
  }
  const BattleRoom* battle = BattleRoom::Find();
  if (!battle) return engine.GetModType() == ModType::MiniGame || BattleManager::Instance().IsOpening();
  return !battle->hasVerdict && isOther(battle->libType, battle->roomGuid);
}

}  // namespace

RoomWay::Phase RoomWay::Now() {
  if (!GameEngine::Instance().StaysInMainCity()) return Away;
  return Windows().GetCurPageWindow() && !ChoosesHeroes() ? Free : Entering;
}

// Into a room

bool RoomWay::LeaveCity() {
  if (Now() == Away) return false;
  if (Now() == Free) Windows().BackupPage();  // else the player has been on the way to another battle
  Windows().ClearAllUI();
  return true;
}

bool RoomWay::EnterBattle(int64_t room, int server) {
  if (!LeaveCity()) return false;
  BattleExits::Instance().backuPageWindows = WindowPage::Null;  // that was for another battle
  SendEnterRoom(room, server);
  Await(room, Begins::AtOnce);
  return true;
}

bool RoomWay::EnterMatch(int64_t room, int server) {
  if (!ReturnToMatch(room)) return false;
  SendEnterRoom(room, server);
  return true;
}

bool RoomWay::EnterHeroChoice(MultiTeamArgs choice, const std::vector<BattlePlayerInfo>& players) {
  if (!EnterRoom(choice.roomGuid, choice.roomServerId)) return false;
  for (const BattlePlayerInfo& player : players) choice.fighters.push_back(player.guid);
  std::erase_if(choice.fighters, [](int64_t guid) { return guid <= 0; });
  Windows().CloseAllEnforceWindow();
  Windows().GoToPage(WindowPage::MultiPVETeamSelectionWindow, choice);
  return true;
}

bool RoomWay::EnterRoom(int64_t room, int server) {
  if (Now() == Away) return false;
  SendEnterRoom(room, server);
  Await(room, Begins::WithChoice);
  return true;
}

bool RoomWay::ReturnToMatch(int64_t room) {
  if (Now() == Away) return false;
  SetPageAside();
  Await(room, Begins::WithChoice);
  return true;
}

void RoomWay::ReturnToRoom(int64_t room, int server) {
  SendReEnterRoom(room, server);
  askedBack_ = room;
  if (Now() == Away) return;
  SetPageAside();
  Await(room, Begins::AtOnce);
}

bool RoomWay::IsRefusedBy(int64_t room) const {
  if (room <= 0) room = askedBack_;
  const BattleRoom* battle = BattleRoom::Find();
  return battle ? !battle->IsClientBattle() && battle->roomGuid == room : LedTo(room);
}

bool RoomWay::BeginBattle(int64_t room) {
  if (LoginManager::OnTheWayIn() || IsHeldFrom(room)) return false;
  SetPageAside();
  const bool stillShows = Now() != Away && Windows().GetCurPageWindow();  // the city, or a choice of heroes
  if (stillShows) Windows().LeaveBehind();
  return true;
}

/// The search's popup does it, if it is still there, and may show the opponent first. The player may also have been led
/// back from the room meanwhile.
Routine RoomWay::ShowMatch() const {
  const int64_t match = room_;
  do {
    co_await NextFrame();
  } while (room_ == match && Windows().IsEnforceWindowOpen(EnforceWindowPage::PVPSearchWindow));
  if (Now() == Away || match == 0 || room_ != match || OnPage(WindowPage::PVPChooseHeroWindow)) co_return;
  Windows().CloseAllEnforceWindow();
  Windows().GoToPage(WindowPage::PVPChooseHeroWindow);
}

/// For the return from a battle that begins later. The city needs it not.
void RoomWay::SetPageAside() const {
  if (Now() == Free && !OnPage(WindowPage::MainCityWindow)) Windows().BackupPage();
}

// Back

bool RoomWay::TurnBack() {
  if (Now() != Entering || BattleManager::Instance().IsOpening()) return false;
  TurnAway();
  Windows().CloseAllEnforceWindow();
  if (!Windows().RecoverBackupPage(FightEndParam::LOSE)) Windows().OpenBackWindowPage();
  // The city's page leads to the team by itself.
  if (Mirror<ServerPreRoomList>().myRoom && !OnPage(WindowPage::MainCityWindow)) ReturnToTeam();
  return true;
}

void RoomWay::TurnAway() {
  room_ = 0;
  waiting_.Stop();
}

// The room's silence. Its server may have forgotten it, and answer the heart beats all the same.

RoomWay::RoomWay() {
  const auto listen = [this](MessageDefine event, EventHandler handler) {
    life_.Keep(RegisterEvent(event, std::move(handler)));
  };
  listen(MessageDefine::OnPVPMatchSuccess, [this] { life_.Run(ShowMatch()); });
  listen(MessageDefine::OnUpdateSelectHeroInfo, {this, &RoomWay::HearOfChoice});
  listen(MessageDefine::ChangeLoadingState, [this](const LoadingWindowArgs& step) {
    if (!step.othersLoading || step.loadingState != LoadingBattleStateEnum::LoadEnd) return;
    loaded_ = true;
    AwaitWord();
    battle_.End();
    battle_.Run(WatchField());
  });
  for (const MessageDefine movedOn : {MessageDefine::TransmitMod, MessageDefine::TransmitModEnd}) {
    listen(movedOn, [this] {
      loaded_ = false;
      waiting_.Stop();
    });
  }
  listen(MessageDefine::TransmitMod, [this] { battle_.End(); });
  listen(MessageDefine::OnSelfLeaveBattle, [this] { TurnAway(); });
  listen(MessageDefine::OnDisConnect, [this] { waiting_.Stop(); });
  for (const MessageDefine back : reconnections) {
    listen(back, [this] {
      silence_ = 0;
      waiting_.Stop();
      life_.After(0, [this] {  // when the others have heard of it, and may have led back
        if (loaded_ || Now() == Entering) AwaitWord();
      });
    });
  }
}

void RoomWay::Await(int64_t room, Begins begins) {
  room_ = room;
  choosesFirst_ = begins == Begins::WithChoice;
  timeIsUp_ = false;
  AwaitWord();
}

void RoomWay::HearOfChoice(const GameMessage_RCUpdateSelectHeroInfoRET& choice) {
  const bool isChoosing = ChoosesHeroes() || (choosesFirst_ && waiting_.Running());  // it may come before the page
  if (Now() == Away || !isChoosing || !CountsPlayerIn(choice)) return;
  const double left = SecondsLeft(choice);
  const bool saidBefore = std::exchange(timeIsUp_, left <= 0);
  if (timeIsUp_ && saidBefore) return;  // what is said after the end puts it off no further
  PostEvent(MessageDefine::OnRoomHeartBeat);
  AwaitWord(left);
}

/// The room is to go on by itself within so many seconds. If it stays silent, the player is asked to reconnect.
void RoomWay::AwaitWord(double seconds) {
  waiting_.Restart(life_,
                   AfterSilence(seconds + longestSilence, [] { InvokeEvent(MessageDefine::RoomHeartBeatOverTime); }));
}

// It outlasts a cut, and any popup: that may be the chat or an invitation as well as the result. The time that the
// field lies bare adds up, for a player who gets no answer taps on.
Routine RoomWay::WatchField() {
  silence_ = 0;
  while (silence_ <= longestSilence) {
    co_await NextFrame();
    const BattleRoom* battle = BattleRoom::Find();
    if (!battle) co_return;
    if (!battle->awaitsRecord || battle->GoesOnAfterFight()) {
      silence_ = 0;
    } else if (BattlefieldIsBare(*battle)) {
      silence_ += SecondsListened();
    }
  }
  BattleManager::Instance().AbandonWithoutResult();
}

}  // namespace vextor
