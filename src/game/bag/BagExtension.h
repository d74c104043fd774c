// The bags of heroes and of equipment grow step by step, at a price.
#pragma once

#include "game/common/WarningCalls.h"

namespace vextor {

struct BagExtendTableData;

enum BagType : int { HERO_BAG = 1, EQUIP_BAG = 2 };

struct BagStep {
  int extensions = 0;  ///< bought so far
  int mostExtensions = 0;
  int capacity = 0;
  const BagExtendTableData* next = nullptr;  ///< null at the maximum, and past the rows
};

/// All 0 for a number that is no BagType.
BagStep NextBagStep(int bagType);

struct BagextensionWindowArgs {
  int bagType = 0;
};

void GotoBuyExternBag(int bagType);

struct WarningHeroEquiBagExtendWindowArg {
  int bagType = 0;  ///< 1 heroes, 2 equipment
  WarningCalls calls;
};
void ShowHeroEquiBagExtendWarning(int bagType, WarningCalls calls);

// Each buys one more extension.
void SendMsgBuyExtendHeroBag();
void SendMsgBuyExtendEquipBag();

}  // namespace vextor
