// Which pools are open, and their marks: a red dot on one that the player can afford, a badge on a new one.
#pragma once

namespace vextor {

class Client;
struct GachaPoolManager;

/// Whether the pool is open now: by its dates and weekdays, by an item of the player, or by both.
bool CheckGachaEnable(const GachaPoolManager& pool);

void AddGachaNotices(Client& client);

}  // namespace vextor
