// Emoji, the system's own chat lines, and the rules for reporting a player.
#pragma once

#include "framework/tables/Table.h"

namespace vextor {

struct EmojiTableData {
  int id = 0;
  std::string name;
  int channel = 0;  ///< its group; 0 is the default
  TextId channelname = 0;
  int sort = 0;
  int startID = 0;       ///< the number of its first picture
  std::string opentime;  ///< while the group is offered
  std::string closetime;
};

struct EmojiDataSet {
  static constexpr TableName table{"EmojiData", "emojiDataSet"};

  const EmojiTableData* GetEmojiData(int id) const { return EmojiList.Find(id); }

  KeyedRows<EmojiTableData> EmojiList;
};

struct SystemChatTableData {
  int id = 0;  ///< a SystemChatTemplate, or a further number
  int type = 0;
  std::vector<int> showchannel;  ///< where else it is shown: 1 world, 2 team, 3 guild, 5 horn
  std::string des;               ///< text key of its format
};

struct SystemChatDataSet {
  static constexpr TableName table{"SystemChatData", "systemChatDataSet"};

  KeyedRows<SystemChatTableData> SystemChatList;
};

struct ReportTableData {
  int id = 0;
  int rechargemin = 0;
  int rechargemax = 0;
  int levelmin = 0;
  int levelmax = 0;
  int times = 0;
};

struct ReportMailTableData {
  int id = 0;
  int time = 0;
  int mailid = 0;
};

/// For the scripts.
struct ReportDataSet {
  static constexpr TableName table{"ReportData"};

  std::vector<ReportTableData> ReportList;
  std::vector<ReportMailTableData> ReportMailList;
};

}  // namespace vextor
