#include "game/secretarea/RelicSlots.h"

#include "framework/network/NetworkSystem.h"
#include "game/player/ServerDataManager.h"
#include "game/secretarea/SecretAreaRequests.h"

namespace vextor {

RelicSlots::RelicSlots(const ServerSecretData& secret) : slots_(secret.equipedHalidomList) {
  if (slots_.size() < count) slots_.resize(count);
}

RelicSlots RelicSlots::Asked() {
  RelicSlots slots(Mirror<ServerSecretData>());
  const auto underWay = NetworkSystem::Instance().UnderWay<GameMessage_CGSecretAreaEquipHalidom>();
  if (underWay.empty()) return slots;
  slots.slots_.clear();
  for (const HalidomData& slot : underWay.back().halidombox) slots.slots_.push_back(ServerHalidomData::Of(slot));
  return slots;
}

const ServerHalidomData* RelicSlots::At(int slot) const {
  return Has(slot) && slots_[slot - 1] ? &*slots_[slot - 1] : nullptr;
}

bool RelicSlots::Holds(int relicId) const {
  return std::ranges::any_of(slots_, [relicId](const auto& slot) { return slot && slot->id() == relicId; });
}

void RelicSlots::Equip(int slot, const ServerHalidomData& relic) {
  if (!Has(slot)) return;
  slots_[slot - 1] = relic;
  for (auto& other : slots_) {
    if (&other != &slots_[slot - 1] && other && other->id() == slots_[slot - 1]->id()) other.reset();
  }
}

void RelicSlots::Unload(int slot) {
  if (Has(slot)) slots_[slot - 1].reset();
}

std::vector<HalidomData> RelicSlots::Records() const {
  std::vector<HalidomData> records;
  for (const auto& slot : slots_) records.push_back(slot ? slot->halidomData : HalidomData{});
  return records;
}

void RelicSlots::Send(std::optional<int> roomServer) const {
  if (roomServer) return SendSecretAreaEquipHalidomInroom(Records(), *roomServer);
  SendSecretAreaEquipHalidom(Records());
}

}  // namespace vextor
