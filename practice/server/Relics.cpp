#include "practice/server/Relics.h"

#include "game/common/CommonEnum.h"
#include "game/secretarea/Relic.h"
#include "game/secretarea/SecretAreaMessages.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/Purse.h"
#include "practice/server/Replies.h"
#include "practice/server/SecretRun.h"

namespace vextor::practice {
namespace {

constexpr int32_t noSuchRelic = 1;
constexpr int seasonsCurses[] = {901, 902, 903};
constexpr int secretLevels = 3;

GameMessage_GCSecretAreaInfoRET TellSecretProgress(Player& player, const GameMessage_CGSecretAreaInfo&) {
  const auto& chest = player.State<RelicChest>();
  const auto& progress = player.State<SecretProgress>();
  return {.halidomlist = chest.relics,
          .halidombox = chest.Equipped(),
          .difficulty = progress.cleared,
          .cursehalidomlist = std::vector(std::begin(seasonsCurses), std::end(seasonsCurses)),
          .maplist = std::vector(secretLevels, SecretRun::mapId),
          .rewardbox = progress.rewardBox};
}

void EquipRelics(Player& player, const GameMessage_CGSecretAreaEquipHalidom& request) {
  auto& chest = player.State<RelicChest>();
  decltype(chest.slots) slots{};
  for (size_t slot = 0; slot < std::min(slots.size(), request.halidombox.size()); ++slot) {
    const int id = request.halidombox[slot].id;
    if (id != 0 && (!chest.Find(id) || std::ranges::count(slots, id) > 0))
      return player.Send(GameMessage_GCSecretAreaEquipHalidomRET{.result = noSuchRelic});
    slots[slot] = id;
  }
  chest.slots = slots;
  player.Send(GameMessage_GCSecretAreaEquipHalidomRET{.inroom = *request.inroom, .halidombox = chest.Equipped()});
}

GameMessage_GCSecretAreaLevelUpHalidomRET ImproveRelic(Player& player,
                                                       const GameMessage_CGSecretAreaLevelUpHalidom& request) {
  auto& chest = player.State<RelicChest>();
  HalidomData* owned = chest.Find(request.halidomid);
  const auto relic = owned ? Relic::Of(*owned) : std::nullopt;
  if (!relic) return {.result = noSuchRelic};
  const RelicRefusal refusal = relic->WhyNotImprove(player.summoner.token_5);
  if (refusal != RelicRefusal::None || !Pay(player, CommonEnum::SecretAreaCurrency, relic->Price()))
    return {.result = static_cast<int32_t>(refusal)};

  if (relic->WearsOut()) {
    owned->times = relic->Uses() + 1;
  } else {
    owned->level = relic->Level() + 1;
  }
  return {.halidomid = *request.halidomid, .halidomlist = chest.relics, .halidombox = chest.Equipped()};
}

}  // namespace

HalidomData* RelicChest::Find(int relicId) {
  const auto found = std::ranges::find(relics, relicId, &HalidomData::id);
  return found == relics.end() ? nullptr : &*found;
}

std::vector<HalidomData> RelicChest::Equipped() const {
  std::vector<HalidomData> box;
  for (const int id : slots) {
    const auto found = std::ranges::find(relics, id, &HalidomData::id);
    box.push_back(found == relics.end() ? HalidomData{} : *found);
  }
  return box;
}

void RelicChest::SpendUses() {
  for (int& id : slots) {
    HalidomData* worn = Find(id);
    const auto relic = worn ? Relic::Of(*worn) : std::nullopt;
    if (!relic || !relic->WearsOut()) continue;
    worn->times = relic->Uses() - 1;
    if (worn->times > 0) continue;
    relics.erase(relics.begin() + (worn - relics.data()));
    id = 0;
  }
}

std::vector<HalidomData> CursesOf(int level) {
  std::vector<HalidomData> curses;
  for (const int id : seasonsCurses) {
    if (std::ssize(curses) < level) curses.push_back({.id = id});
  }
  return curses;
}

void AddRelicReplies(PracticeServer& server) {
  server.On<GameMessage_CGSecretAreaInfo>(TellSecretProgress);
  server.On<GameMessage_CGSecretAreaEquipHalidom>(EquipRelics);
  server.On<GameMessage_CGSecretAreaLevelUpHalidom>(ImproveRelic);
}

}  // namespace vextor::practice
