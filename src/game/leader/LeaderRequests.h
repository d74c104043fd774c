// What the player asks of the server for the main leader. Scripts can replace each.
#pragma once

#include <cstdint>
#include <vector>

namespace vextor {

void SendMsgRequestChangeLeaderHero(int64_t leaderHeroGuid);
void SendMsgRequestChangeLeaderHeroSkill(int initSkill, int newSkill);  ///< 0 is an empty slot
void SendMsgRequestLeaderPropertyAdd(const std::vector<int>& properties, const std::vector<int>& points);
void SendMsgRequestLeaderResetProperty(int64_t guid);  ///< only a script's replacement sees the guid
void SendMsgRequestLeaderFaBaoKaiGuang(int talentId);
void SendMsgRequestLeaderSacrifice(const std::vector<int64_t>& equipList);

}  // namespace vextor
