#include "game/leader/LeaderRequests.h"

#include "framework/network/Send.h"
#include "game/leader/LeaderMessages.h"
#include "game/player/MirrorOverride.h"

namespace vextor {

void SendMsgRequestChangeLeaderHero(int64_t leaderHeroGuid) {
  if (OverriddenOnMirror<SendMsgRequestChangeLeaderHero>(leaderHeroGuid)) return;
  Send(GameMessage_CGChangeLeader{.leaderguid = leaderHeroGuid});
}

void SendMsgRequestChangeLeaderHeroSkill(int initSkill, int newSkill) {
  if (OverriddenOnMirror<SendMsgRequestChangeLeaderHeroSkill>(initSkill, newSkill)) return;
  Send(GameMessage_CGLeaderChangeSkill{.sourceskillid = initSkill, .targetskillid = newSkill});
}

void SendMsgRequestLeaderPropertyAdd(const std::vector<int>& properties, const std::vector<int>& points) {
  if (OverriddenOnMirror<SendMsgRequestLeaderPropertyAdd>(properties, points)) return;
  GameMessage_CGLeaderPropertyAdjust request;
  for (size_t i = 0; i < std::min(properties.size(), points.size()); ++i) {
    request.adjustdata.push_back({.propertytype = properties[i], .addvalue = points[i]});
  }
  Send(request);
}

void SendMsgRequestLeaderResetProperty(int64_t guid) {
  if (OverriddenOnMirror<SendMsgRequestLeaderResetProperty>(guid)) return;
  Send(GameMessage_CGLeaderResetProperty{.dummy = 1});
}

void SendMsgRequestLeaderFaBaoKaiGuang(int talentId) {
  if (OverriddenOnMirror<SendMsgRequestLeaderFaBaoKaiGuang>(talentId)) return;
  Send(GameMessage_CGLeaderTalentKaiGuang{.talentid = talentId});
}

void SendMsgRequestLeaderSacrifice(const std::vector<int64_t>& equipList) {
  if (OverriddenOnMirror<SendMsgRequestLeaderSacrifice>(equipList)) return;
  Send(GameMessage_CGSacrificeLeader{.equipguid = equipList});
}

}  // namespace vextor
