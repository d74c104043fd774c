/*
 * Gives a player a limited time to rearrange their own slots of a team before the room goes on to
 * what follows. OpenIn stores one open choice in the player's state, drafted from their main team,
 * and hooks it to the room's callbacks. The first entry starts a countdown that ticks once a
 * second, while the message handlers change the same stored choice and report it back. When the
 * countdown ends, it takes the choice out of the state and hands the merged team to onChosen,
 * after which the handlers find nothing to change.
 */
#include "practice/server/HeroChoice.h"

#include "game/room/RoomMessages.h"
#include "practice/server/Fighters.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/ServerErrors.h"

namespace vextor::practice {
namespace {

struct OpenChoice {
  static OpenChoice* Of(Player& player) {
    // A choice opened for another room than the player's present one counts as none, so a leftover
    // can't be changed from a later room.
    auto& choice = player.State<std::optional<OpenChoice>>();
    const RoomBattle* room = RoomBattle::Of(player);
    return choice && room && choice->roomGuid == room->guid ? &*choice : nullptr;
  }

  /// Nobody has a say before the room has let them in.
  static OpenChoice* OfMember(Player& player) {
    OpenChoice* choice = Of(player);
    return choice && choice->entered ? choice : nullptr;
  }

  TeamDetailInfo Whole(Player& player) const {
    TeamDetailInfo team = plan.others;
    FillSlots(team, plan.own, DetailOf(player, picked.ToStore()));
    return team;
  }

  void Report(Player& player) const {
    GameMessage_RCUpdateSelectHeroInfoRET update{
        .team_detail = Whole(player), .playerguids = plan.players, .remainSecs = secondsLeft};
    for (const int64_t guid : plan.players) update.readyStatus.push_back(guid != player.summoner.guid || ready);
    player.Send(update);
  }

  HeroChoice plan;
  int64_t roomGuid = 0;
  TeamDraft picked;
  bool entered = false, ready = false;
  int secondsLeft = HeroChoice::seconds;
};

/// The others take a moment, in which the player can still think better of it.
Routine AwaitChoice(RoomBattle& room) {
  constexpr int secondsOfGrace = 3;
  // Counts ready seconds in a row: taking readiness back after two of them starts again from 0,
  // and the third in a row ends the wait.
  for (int readyFor = 0; readyFor < secondsOfGrace;) {
    co_await Seconds(1);
    OpenChoice* choice = OpenChoice::Of(room.player);
    // While the player has no session, neither count moves, so being cut off costs no time.
    if (!room.player.session) continue;
    readyFor = choice->ready ? readyFor + 1 : 0;
    if (--choice->secondsLeft <= 0) break;
  }
  const OpenChoice choice = *std::exchange(room.player.State<std::optional<OpenChoice>>(), std::nullopt);
  // Both callbacks dereference the open choice, so they must go once it has been taken out.
  room.onEntered = room.onReturn = nullptr;
  choice.plan.onChosen(choice.Whole(room.player));
}

void SelectHeroes(Player& player, const GameMessage_CRSelectBattleHero& request) {
  OpenChoice* choice = OpenChoice::OfMember(player);
  if (!choice) return player.Send(GameMessage_RCSelectBattleHeroRET{.result = noChoiceOpen});
  // All three forms of request become one map from slot to hero; a slot named twice keeps the last
  // hero.
  std::map<int, int64_t> changes;
  if (request.team_info.Has()) {
    const TeamDraft team = TeamDraft::Of(request.team_info);
    for (int slot = choice->plan.own.begin; slot < choice->plan.own.end; ++slot) changes[slot] = team.GuidAt(slot);
  } else if (request.isteamrefresh) {
    for (size_t i = 0; i < std::min(request.poslist.size(), request.heroesguid.size()); ++i)
      changes[request.poslist[i]] = request.heroesguid[i];
  } else {
    changes[request.heroPos] = request.heroGuid;
  }
  // Checked before the draft is touched, so one foreign slot refuses the whole request.
  if (!std::ranges::all_of(changes, [&](const auto& change) { return choice->plan.own.Has(change.first); }))
    return player.Send(GameMessage_RCUpdateSelectHeroInfoRET{.result = slotOfAnother});
  for (const auto& [slot, guid] : changes) choice->picked.Put(slot, guid);
  choice->Report(player);
}

template <class Reply>
void DeclareReady(Player& player, bool ready) {
  OpenChoice* choice = OpenChoice::OfMember(player);
  player.Send(Reply{.result = choice ? 0 : noChoiceOpen});
  if (!choice) return;
  choice->ready = ready;
  choice->Report(player);
}

}  // namespace

void FillSlots(TeamDetailInfo& team, SlotRange slots, const TeamDetailInfo& from) {
  team.heroes.resize(heroFrames);
  if (slots.Has(leaderSlot)) team.leader = from.leader;
  if (slots.Has(godBeastSlot)) team.godbeast = from.godbeast;
  for (int frame = 0; frame < heroFrames; ++frame) {
    // Frames follow the order of the screen and slots that of the team, so each frame is converted
    // before the range is asked.
    if (slots.Has(HeroUIPosToTeamPos(frame))) team.heroes[frame] = from.heroes[frame];
  }
}

void HeroChoice::OpenIn(RoomBattle& room) const {
  Player& player = room.player;
  player.State<std::optional<OpenChoice>>() = OpenChoice{*this, room.guid, TeamDraft::Of(MainTeamOf(player))};
  const auto counting = std::make_shared<RoutineHandle>();
  room.onEntered = [&room, counting] {
    // Entering again while the countdown runs reports the choice without starting a second one.
    if (!counting->Running()) counting->Restart(room.life, AwaitChoice(room));
    OpenChoice& choice = *OpenChoice::Of(room.player);
    choice.entered = true;
    choice.Report(room.player);
  };
  room.onReturn = [&room, back = onReturn] {
    // A returning client has to declare itself ready anew, which also resets the grace at the next
    // tick.
    OpenChoice::Of(room.player)->ready = false;
    if (back) back();
    room.Enter();
  };
}

void AddHeroChoiceReplies(PracticeServer& server) {
  server.On<GameMessage_CRSelectBattleHero>(SelectHeroes);
  server.On<GameMessage_CRSelectBattleHeroReady>(
      [](Player& player, auto&) { DeclareReady<GameMessage_RCSelectBattleHeroReadyRET>(player, true); });
  server.On<GameMessage_CRCancelSelectHeroReady>(
      [](Player& player, auto&) { DeclareReady<GameMessage_RCCancelSelectHeroReadyRET>(player, false); });
}

}  // namespace vextor::practice
