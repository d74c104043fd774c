#include "practice/server/Purse.h"

#include "engine/time/Loop.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/tables/Table.h"
#include "game/bag/BagEnums.h"
#include "game/bag/BagMessages.h"
#include "game/common/CommonEnum.h"
#include "game/player/PlayerMessages.h"
#include "game/player/PlayerTables.h"
#include "practice/server/Belongings.h"
#include "practice/server/Workshop.h"

namespace vextor::practice {
namespace {

/// The role's record and the push name their amounts alike.
void WithAmount(auto& record, int currency, const auto& use) {
  switch (currency / 1'000'000) {
    case ITEM_TYPE_STAMINA: return use(record.stamina);
    case ITEM_TYPE_CURRENCY_1: return use(record.currency_1);
    case ITEM_TYPE_CURRENCY_2: return use(record.currency_2);
    case ITEM_TYPE_GOLD: return use(record.gold);
    case ITEM_TYPE_TOKEN_1: return use(record.token_1);
    case ITEM_TYPE_TOKEN_2: return use(record.token_2);
    case ITEM_TYPE_TOKEN_3: return use(record.token_3);
    case ITEM_TYPE_TOKEN_4: return use(record.token_4);
    case ITEM_TYPE_TOKEN_5: return use(record.token_5);
    case ITEM_TYPE_TOKEN_6: return use(record.token_6);
    case ITEM_TYPE_TOKEN_7: return use(record.token_7);
    case ITEM_TYPE_TOKEN_8: return use(record.token_8);
    case ITEM_TYPE_TOKEN_9: return use(record.token_9);
    case ITEM_TYPE_TOKEN_10: return use(record.token_10);
  }
}

/// Nothing for what the record does not hold.
std::optional<int64_t> AmountOf(Player& player, int currency) {
  std::optional<int64_t> held;
  WithAmount(player.summoner, currency, [&](auto& field) { held = *field; });
  return held;
}

bool PayWithItems(Player& player, int item, int64_t count) {
  if (!std::in_range<int>(count) || !UseUp(player, {{item, static_cast<int>(count)}}, 0)) return false;
  player.Send(GameMessage_GCFetchBagRET{.itemList = Belongings::Of(player).items});
  return true;
}

}  // namespace

bool Pay(Player& player, int currency, int64_t amount) {
  const auto held = AmountOf(player, currency);
  if (!held) return amount == 0 || PayWithItems(player, currency, amount);
  if (*held < amount) return false;
  Earn(player, currency, -amount);
  return true;
}

void Earn(Player& player, int currency, int64_t amount) {
  const auto set = [total = AmountOf(player, currency).value_or(0) + amount](auto& field) { field = total; };
  attrRefresh change;
  WithAmount(player.summoner, currency, set);
  WithAmount(change, currency, set);
  // Without it, a client whose stamina was full would take the time until now for time in which it grows.
  if (currency == CommonEnum::StaminaId) change.laststaminarecover = *player.summoner.laststaminarecover;
  player.Send(GameMessage_GCAttrRefresh{.attr = change});
}

void GiveBackStamina(Player& player, int paid) {
  if (paid > 1) Earn(player, CommonEnum::StaminaId, paid - 1);
}

void RecoverStamina(Player& player) {
  summonerInfo& own = player.summoner;
  const auto now = static_cast<int64_t>(Time::Utc());
  const int period = ConstantDataTool::GetIntVal("manual_overtime");
  const int full = Table<StaminaDataSet>().GetMaxStamina(own.level);
  while (period > 0 && own.stamina < full && own.laststaminarecover < now - period) {
    own.stamina += ConstantDataTool::GetIntVal("manual_overtime_num");
    own.laststaminarecover += period;
  }
  if (own.stamina >= full) own.laststaminarecover = now;
}

}  // namespace vextor::practice
