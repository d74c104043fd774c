// The pools that heroes are drawn from, and the music and comments of a draw.
#pragma once

#include "framework/tables/Table.h"

namespace vextor {

/// A pool as the player sees it.
struct GachaPoolManager {
  int id = 0;
  TextId name_des = 0;
  int showperform = 0;
  int gachatype = 0;
  int priority = 0;
  std::string background;
  int showHero = 0;
  int showHeroStar = 0;
  int rarityshow = 0;
  int type = 0;
  std::string heropic;
  std::vector<std::string> namepic;
  std::string explain;
  int isallowances = 0;  ///< 1: a multiple draw has a guaranteed reward
  int allowancesid = 0;
  std::string allowancespic;
  std::string extrapic;
  int briefIntroduction = 0;
  std::string starttime;
  std::string endtime;
  std::vector<int> weekopen;
  int openitem1 = 0, openitem2 = 0;
  int oncecostid = 0;  ///< the price of one draw
  int oncecostnum = 0;
  int oncepool = 0;
  int repeatedlytime = 0;
  int repeatedlycostid = 0;  ///< the price of a multiple draw
  int Repeatedlycostnum = 0;
  int Repeatedlypool = 0;
  int isfirstshot = 0;
  int firstshotpool = 0;
  int musicpoolid = 0;  ///< a group of GachaMusic
  int issecurity = 0;   ///< 1 or more: shows the pity stages while the server has them on
  int countDown = 0;
  int Oncecostid2 = 0;        ///< an item that counts as `oncecostid` too
  int Repeatedlycostid2 = 0;  ///< and as `repeatedlycostid`
};

struct GachaHeroPool {
  int id = 0;
  int gachapoolid = 0;
  int herocardid = 0;
  int weight = 0;
  std::string starttime;
  std::string endtime;
  std::string explain;
};

struct GachaMusic {
  int id = 0;
  TextId name_des = 0;
  int musicpool = 0;
  std::string music;
  int musictime = 0;
  std::string Musicpic;
  int musicweight = 0;
};

struct GachaMusicComment {
  int id = 0;
  int commenttype = 0;
  TextId comment_des = 0;
};

/// A pity stage. Their ids are consecutive, and after the last comes the first.
struct GachaPoolSecurity {
  int id = 0;
  int num = 0;  ///< the draws that fill it
  int gachaid = 0;
  int tips = 0;
  std::string mainBg;  ///< its bar
  std::string mainFg;
  std::string resultNull;  ///< pictures of the result screens
  std::string resultTrue;
  std::string resultCur;
  std::string currentQua;  ///< the quality shown while it fills
  std::string fullQua;
};

struct GachaRechargeRewardData {
  int id = 0;
  int rechargenum = 0;
  int gachaid = 0;
  int targetgachapoolid = 0;
  int endrewardgachatime = 0;
};

struct GachaBaseRewardData {
  int id = 0;
  int gachaid = 0;
  int startrewardgachatime = 0;
  int startrewardgachaherotime = 0;
  std::vector<int> startrewardheroquality;
  std::vector<int> startrewardheroid;
  int targetgachapoolid = 0;
  int endrewardgachaherotime = 0;
  std::vector<int> endrewardheroquality;
  std::vector<int> endrewardheroid;
};

struct GachaReload {
  int id = 0;
  std::string reloadtime;
  std::vector<int> reloadpoolid;
};

struct GachaDataSet {
  static constexpr TableName table{"GachaData", "gachaDataSet"};

  const GachaPoolManager* GetPool(int id) const { return GachaPoolManagerList.Find(id); }
  const GachaPoolSecurity* GetPoolSecurity(int id) const { return GachaPoolSecurityList.Find(id); }
  const GachaPoolSecurity* GetDefaultPoolSecurity() const { return RowAt(GachaPoolSecurityList, 0); }

  /// By weight; null when nothing in the group has any.
  const GachaMusic* GetRandomMusic(int group) const;

  /// The text of a comment of that type, or of any of the three; empty when there is none.
  std::string GetRandomComment(int level) const;
  std::string GetRandomComment() const;

  void OnLoadFinished();

  KeyedRows<GachaPoolManager> GachaPoolManagerList;
  KeyedRows<GachaHeroPool> GachaHeroPoolList;
  std::vector<GachaMusic> GachaMusicList;
  std::vector<GachaMusicComment> GachaMusicCommentList;
  KeyedRows<GachaPoolSecurity> GachaPoolSecurityList;
  std::vector<GachaRechargeRewardData> GachaRechargeRewardList;
  std::vector<GachaBaseRewardData> GachaBaseRewardList;
  std::vector<GachaReload> GachaReloadList;

  RowGroups<GachaMusic> musicByGroup;
  RowGroups<GachaMusicComment> commentsByType;
};

}  // namespace vextor
