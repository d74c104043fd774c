/*
 * Shows the text of a refusal and returns whether it objects; a silent one returns true without
 * showing anything.
 */
#include "game/common/Refusal.h"

#include "framework/windows/UIManager.h"

namespace vextor {

bool Refused(const Refusal& refusal) {
  if (std::string text = refusal.Text(); !text.empty()) Windows().ShowPopWarning(std::move(text));
  return bool(refusal);
}

bool Refused(const Refusal& refusal, bool show) { return show ? Refused(refusal) : bool(refusal); }

}  // namespace vextor
