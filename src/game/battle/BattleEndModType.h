// Which kind of battle a result or a warning is about.
#pragma once

namespace vextor {

/// The names are also those of the pages in the layouts that differ by it.
enum class BattleEndModType { Normal, Challenge, isExpedtion, isPVC, isTest, isTower, ActivityInstance, Plot };

}  // namespace vextor
