// One piece of damage at random, as transmission, a bad disk or an attacker might do it.
#pragma once

#include <string>

#include "tests/game/hunt/Dice.h"

namespace vextor {

inline void Damage(std::string& bytes, Dice& dice) {
  const size_t at = dice.Below(bytes.size());
  const auto byte = static_cast<char>(dice.Below(256));
  switch (dice.Below(bytes.empty() ? 1 : 6)) {
    case 0: bytes.insert(at, 1 + dice.Below(12), byte); break;
    case 1: bytes[at] = byte; break;
    case 2: bytes[at] ^= static_cast<char>(1 << dice.Below(8)); break;
    case 3: bytes.erase(at, 1 + dice.Below(8)); break;
    case 4: bytes.resize(at); break;
    default: bytes.insert(at, bytes.substr(dice.Below(bytes.size()), dice.Below(64)));
  }
}

}  // namespace vextor
