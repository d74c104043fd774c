// What the page of draws lists, counts and tells.
#pragma once

#include <optional>
#include <span>
#include <string_view>
#include <vector>

#include "engine/Geometry.h"
#include "game/gacha/GachaEnums.h"
#include "game/gacha/GachaMainWindowArgs.h"

namespace vextor {

struct GachaPoolManager;
struct HeroInfo;

using PoolList = std::vector<const GachaPoolManager*>;

/// Those whose floor is yet to be reached come first; then by priority.
PoolList OpenPools();

/// The place of the pool that is asked for, or else the first.
int PlaceOfWantedPool(const PoolList& pools, const GachaMainWindowArgs& wanted);

/// What the floor counter reads; none for a pool without a floor, once it has been reached, and before the very draw
/// that reaches it.
std::optional<int64_t> FloorCounter(const GachaPoolManager& pool);

/// The day's draws against their limit. The numbers are the pages of the counter's colour.
enum class DrawsLeft { Plenty = 0, FewerThanTen = 1, None = 2 };
DrawsLeft DrawsLeftToday();

/// The movie that suits a screen of that shape.
std::string_view IntroMovieFor(Vec2 screen);

/// The key of the hint at the first unread letter that the pity has sent; empty if there is none.
std::string_view PityMailHint();

// The publisher is told once of a player's first new SR hero after the tutorial's, when its result is closed.
void NoteNewSR(std::span<const HeroInfo> drawn);
void ReportNewSR();

}  // namespace vextor
