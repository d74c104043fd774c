// What the player asks of the server for heroes. They check nothing; all but ReqCombine and the skins' can be
// replaced by scripts.
#pragma once

#include <cstdint>
#include <vector>

namespace vextor {

void SendMsgSetAssistHero(int64_t guid);
void SendMsgSetLockHero(int64_t guid, int opt);  ///< 1 locks, 0 unlocks
void SendMsgHeroLvUp(int64_t heroGuid, const std::vector<int64_t>& feedHeros, int optEquipType);
void SendMsgHeroStarUp(int64_t heroGuid, const std::vector<int64_t>& feedHeros, int optEquipType);
void SendMsgHeroPieceCombine(int heroPieceId);
void ReqCombine(int recipeId, const std::vector<int64_t>& feedHeros, int optEquipType);
void SendMsgHeroAwake(int64_t guid);
void SendMsgHeroAwakeMaterialSynthesis(int id, int num);

/// Of one hero group, or with two zeros of all.
void SendGetFashionList(int heroId, int heroType);
void SendEquipFashion(int fashionId, int64_t heroGuid, int heroType);

}  // namespace vextor
