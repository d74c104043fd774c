// The event rooms and the rest rooms of a run through the secret area.
#include "game/common/CommonEnum.h"
#include "game/secretarea/SecretAreaTables.h"
#include "practice/server/Fighters.h"
#include "practice/server/HeroChoice.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/Purse.h"
#include "practice/server/SecretRun.h"
#include "practice/server/ServerErrors.h"

namespace vextor::practice {
namespace {

// Answers the event and rest rooms by changing the run's room in place. SecretRun::In hands out
// the run while the room's business is open, and ending that business with FinishRoom or
// OpenCrossroads makes a repeated request fail. An event that leads to another one is the
// exception and keeps the room open. Outcome gathers the columns of one option, so that
// AnswerEvent can handle its price and effect alike for each of the three.
struct Outcome {
  /// `select` counts the options that have a text, from 1.
  static std::optional<Outcome> Of(const SecretareaEventTableData& row, int select) {
    for (const Outcome& option :
         {Outcome{row.option_1_text, row.option_1_type_1, row.option_1_params_1, row.price_1},
          Outcome{row.option_2_text, row.option_2_type_1, row.option_2_params_1, row.price_2},
          Outcome{row.option_3_text, row.option_3_type_1, row.option_3_params_1, row.price_3}}) {
      // Options without a text don't count. With the texts 501, 0 and 503, a select of 2 falls to
      // 1 at the first, skips the second and reaches 0 at the third. A select of 0 matches none.
      if (option.text > 0 && --select == 0) return option;
    }
    return std::nullopt;
  }

  int text = 0, type = 0, skillOrEvent = 0, money = 0;
};

GameMessage_RCSecretEvenRET AnswerEvent(Player& player, const GameMessage_CRSecretEvent& request) {
  SecretRun* run = SecretRun::In(player, SECRETAREA_TYPE_EVENT);
  if (!run) return {.result = wrongSecretRoom};
  auto& room = run->room;
  const auto* event = Table<SecretareaDataSet>().GetSecretEventInfo(room.eventid);
  // The id must be that of the event the room has now, so a late answer to the event before it is
  // refused.
  const auto chosen = event && request.eventId == event->id ? Outcome::Of(*event, request.select) : std::nullopt;
  if (!chosen) return {.result = noSuchOption};
  // A negative amount is a price: -30 takes 30. It is paid before the room changes, so a refusal
  // leaves the event open.
  if (chosen->money < 0 && !Pay(player, CommonEnum::SecretAreaCurrency, -chosen->money))
    return {.result = optionTooDear};
  if (chosen->money > 0) run->Gain(chosen->money);

  // Returns without FinishRoom, so the next request is held against the new event.
  if (chosen->type == SECRETAREA_EVENT_NEWEVENT) {
    room.eventid = chosen->skillOrEvent;
    return {.newEventId = chosen->skillOrEvent};
  }
  // These stay in the room from fight to fight, while the once-only list below is cleared after
  // the next one.
  if (chosen->type == SECRETAREA_EVENT_PASSIVESKILL) room.passiveSkillList.push_back(chosen->skillOrEvent);
  if (chosen->type == SECRETAREA_EVENT_ONCEPASSIVESKILL) room.oncePassiveSkillList.push_back(chosen->skillOrEvent);
  run->FinishRoom();
  return {.passiveSkillList = room.passiveSkillList,
          .oncePassiveSkillList = room.oncePassiveSkillList,
          .gaintoken = chosen->money};
}

/// Everybody is as new, also the fallen.
GameMessage_RCSecretAreaHealRET HealParty(Player& player, const GameMessage_CRSecretAreaHeal&) {
  SecretRun* run = SecretRun::In(player, SECRETAREA_TYPE_REST);
  if (!run) return {.result = wrongSecretRoom};
  GameMessage_RCSecretAreaHealRET reply;
  for (SecretAreaHeroHp& health : run->room.allHeroHp) {
    // 0 stands for unhurt and -1 for dead, so this also brings back the fallen.
    health.initHp = 0;
    reply.healheroguid.push_back(health.heroguid);
    reply.healherohp.push_back(0);
  }
  run->FinishRoom();
  return reply;
}

/// A hero who is taken out keeps its wounds. Alone, nobody waits: the page of the team hides the room.
void ChangeParty(Player& player, const GameMessage_CRSecretAreaChangeHero& request) {
  SecretRun* run = SecretRun::In(player, SECRETAREA_TYPE_REST);
  if (!run) return player.Send(GameMessage_RCSecretAreaChangeHeroRET{.result = wrongSecretRoom});
  const auto& players = run->room.battlePlayers;
  // The player's place in the list decides which slots of the shared team are theirs to fill.
  const auto place = std::ranges::find(players, *player.summoner.guid, [](auto& one) { return *one.guid; });
  const SlotRange own = SlotRange::InRoom(static_cast<int>(players.size()), static_cast<int>(place - players.begin()),
                                          place == players.begin());
  FillSlots(run->room.team_detail.Edit(), own, DetailOf(player, request.team_info));
  // Sent here and not returned, so that the new line-up goes out ahead of the roads that
  // OpenCrossroads sends.
  player.Send(GameMessage_RCSecretAreaChangeHeroRET{.heros = run->Fighters(), .playerguid = *player.summoner.guid});
  if (players.size() == 1) return run->OpenCrossroads();
  run->FinishRoom();  // the others take a moment
}

}  // namespace

void AddSecretNpcReplies(PracticeServer& server) {
  server.On<GameMessage_CRSecretEvent>(AnswerEvent);
  server.On<GameMessage_CRSecretAreaHeal>(HealParty);
  server.On<GameMessage_CRSecretAreaChangeHero>(ChangeParty);
}

}  // namespace vextor::practice
