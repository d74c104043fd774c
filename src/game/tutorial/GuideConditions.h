// When a tutorial is due.
#pragma once

#include "framework/windows/WindowPage.h"
#include "game/tutorial/TutorialTables.h"

namespace vextor {

/// `value` is that of the event that has just happened. The kinds that name one hold only with it.
bool Holds(const ConditionCell<GuideConditionEnum>& condition, std::optional<int> value = {});
bool Holds(const ConditionCell<SoftGuideConditionEnum>& condition);

/// The first along the chain that is not finished, has a condition of that kind which holds with `value`, and whose
/// other conditions hold too. Null if there is none.
const GuideData* GuideDueAt(GuideConditionEnum trigger, std::optional<int> value);
/// Of the rows whose conditions all hold, those of the highest priority; none below 0.
std::vector<const SoftGuideData*> SoftGuidesDue();

}  // namespace vextor
