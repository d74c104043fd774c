// What the player asks of the server for draws, and what is checked before one.
#pragma once

namespace vextor {

/// Whether there is room for another hero and the player can pay for that GachaOpt. A refusal shows its own reason.
bool CheckGacha(int poolId, int option);

void SendMsgRequestGacha(int poolId, int option);
void RequestGachaBaodi();  ///< how far each pool is from its certain draw
void SendMsgRequestGachaRecord();
void SendRequestGachaDescription(int poolId);

}  // namespace vextor
