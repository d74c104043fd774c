// A question before something is spent holds the terms that it names, and "yes" compares them with those in force.
#pragma once

#include "engine/Signal.h"

namespace vextor {

/// `terms()` gives what is charged and what for: a table row, or an optional value that can be compared. Null means
/// that nothing is on offer. `ask(*terms(), yes)` puts the question, and `pay()` sends the request. If the terms are no
/// longer those of the question, "yes" pays nothing and asks again with the new ones.
template <class Terms, class Ask, class Pay>
void AskOnTerms(Terms terms, Ask ask, Pay pay) {
  const auto named = terms();
  if (!named) return;
  const Action yes = [=] {
    if (terms() == named) return pay();
    AskOnTerms(terms, ask, pay);
  };
  ask(*named, yes);
}

}  // namespace vextor
