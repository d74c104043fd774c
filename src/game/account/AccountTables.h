// The publishers' channels, and the parts of the names offered to a new player.
#pragma once

#include "framework/tables/Table.h"

namespace vextor {

struct ChannelAddressTableData {
  std::string id;  ///< the channel's number
  std::string name;
  std::string address;
  int channelgroup = 0;  ///< the platform named when asking for the list of servers
  std::string wechatAppID;
  std::string wechatAppSecret;
};

struct ChannelAddressDataSet {
  static constexpr TableName table{"ChannelAddressData", "channelDataSet"};

  const ChannelAddressTableData* GetChannelAddressData(std::string_view id) const {
    return ChannelAddressList.Find(id);
  }

  KeyedRows<ChannelAddressTableData> ChannelAddressList;
};

/// Each of a name's three parts is drawn from a row of its own.
struct RandomNameTableData {
  int id = 0;
  std::string firstname;
  std::string middlename;
  std::string lastname;
};

struct RandomNameDataSet {
  static constexpr TableName table{"RandomNameData", "randomNameDataSet"};

  std::vector<RandomNameTableData> RandomNameList;
};

}  // namespace vextor
