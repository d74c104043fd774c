// The pieces of heroes that the player holds.
#pragma once

#include <vector>

#include "game/hero/HeroTables.h"

namespace vextor {

struct HeroPiece {
  bool Enough() const { return held >= row->needNum; }

  const HeroPieceTableData* row = nullptr;  ///< never null in a list
  IItem item;                               ///< empty where the tables lack it
  int held = 0;
};

/// Those that make a hero first, then by quality and count. With a `quality`, only those of it.
std::vector<HeroPiece> ListHeroPieces(int quality = 0);

}  // namespace vextor
