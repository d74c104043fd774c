// The two rank lists, as far as they have been fetched.
#pragma once

#include <map>

#include "framework/tables/BoxShowItem.h"
#include "game/player/IPlayerInfo.h"
#include "game/rank/RankEvents.h"

namespace vextor {

class RankPlayerInfo : public IPlayerInfo {
 public:
  explicit RankPlayerInfo(RankData ranked) : playerInfo_(std::move(ranked)) {}
  explicit RankPlayerInfo(const IPlayerInfo& player);

  std::string name() const override { return playerInfo_.name; }
  int64_t guid() const override { return playerInfo_.playerguid; }
  int portrait() const override { return playerInfo_.portrait; }
  int portraitFrame() const override { return playerInfo_.portraitframe; }
  int level() const override { return playerInfo_.level; }
  int status() const override { return -1; }
  int64_t guildid() const override { return playerInfo_.guildguid; }

 private:
  RankData playerInfo_;
};

/// One line of a list.
struct RankShowData {
  RankPlayerInfo playerInfo;
  bool isSelf = false;
  int playerRank = 0;  ///< 0: not ranked
  int rankScore = 0;
  std::string duanName, duanIcon;  ///< empty for a tier that the list's table lacks
  std::vector<BoxShowItem> rewards;
};

/// A type is RANK_LIST_RANKPVP or RANK_LIST_PVC; all others are ignored.
class RankLists {
 public:
  struct List {
    std::vector<RankShowData> rows;
    std::optional<RankShowData> self;  ///< none until the first page has come
  };

  const List& Of(int type) { return lists_[type]; }

  /// Asks for the next page, unless the list has reached its depth.
  void Pull(int type);
  void RefreshData(const RankListArgs& page);

 private:
  std::map<int, List> lists_;
};

}  // namespace vextor
