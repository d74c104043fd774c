// The rules of skins: what a hero says in one, which are listed, and what the player can do with each.
#pragma once

#include <string>
#include <vector>

namespace vextor {

struct HeroFashionMainTableData;
struct HeroMainTableData;

/// A skin, which may be null, replaces the hero's lines or adds to them.
std::vector<std::string> VoicesOf(const HeroMainTableData& hero, const HeroFashionMainTableData* skin);

}  // namespace vextor
