#include "game/guild/GuildRequests.h"

#include "framework/network/Send.h"
#include "game/guild/ServerGuildData.h"
#include "game/player/ServerDataManager.h"

namespace vextor {
namespace {

GameMessage_CGDonate Giving(const DonatedHeroes& gift) { return {.type = DONATE_HERO, .feedheroes = gift.guids}; }
GameMessage_CGDonate Giving(const DonatedEquips& gift) { return {.type = DONATE_EQUIP, .feedequips = gift.guids}; }
GameMessage_CGDonate Giving(const DonatedItems& gift) { return {.type = DONATE_ITEM, .feeditems = gift.items}; }

}  // namespace

void SendMsgAskCreateGuild(const std::string& name, const std::string& declaration, int icon) {
  Send(GameMessage_CGCreateGuild{.name = name, .icon = icon, .declaration = declaration});
}

void SendMsgAskSetGuild(const guildInfo& changes) { Send(GameMessage_CGSetGuildInfo{.guildinfo = changes}); }

void SendMsgAskApproveApplyGuild(int64_t player, int agree) {
  Send(GameMessage_CGGuildApproveApply{.playerguid = player, .agree = agree});
}

void RequireGuildDonate(int missionId, const Donation& donation) {
  GameMessage_CGDonate request = std::visit([](const auto& gift) { return Giving(gift); }, donation);
  request.missionid = missionId;
  Send(request);
}

}  // namespace vextor
