#include "game/bag/ServerBuffData.h"

#include "framework/event/EventSystem.h"
#include "framework/network/Send.h"
#include "framework/tables/Table.h"
#include "game/bag/BagMessages.h"

namespace vextor {

void ServerBuffData::RequireData() { Send(GameMessage_CGGetBuffList{}); }

void ServerBuffData::SetInfos(std::vector<buffInfo> buffs) {
  infos = std::move(buffs);
  PostEvent(MessageDefine::OnUpdateBuffUp);
}

const buffInfo* ServerBuffData::GetBuffInfoByGUID(int64_t guid) const {
  return FirstRow(infos, [&](const buffInfo& buff) { return buff.guid == guid; });
}

const buffInfo* ServerBuffData::GetBuffInfoById(int id) const {
  return FirstRow(infos, [&](const buffInfo& buff) { return buff.id == id; });
}

}  // namespace vextor
