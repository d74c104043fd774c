/*
 * Holds two animations as constant tables of cues, one for raising a relic and one for recharging
 * it. Small constexpr builders make the cues, and the two functions at the end hand the tables out
 * as spans. The order of the entries is the order of the show, with pauses setting the rhythm
 * between groups. Each table empties the effect holders it has filled before it ends, so a new
 * entry that fills a holder needs its own clearing cue.
 */
#include "game/secretarea/ui/relic/RelicCues.h"

namespace vextor {
namespace cues {
namespace {

using Name = std::string_view;
using Kind = RelicCue::Kind;

constexpr Name blueTrail = "ui_trail02_blue", goldTrail = "ui_trail01";
constexpr Name blue = "ui_shanguangfankui_blue", yellow = "ui_shanguangfankui_yellow", fire = "ui_luzihuo";
constexpr Name numbers = "ui_shuzibianhua", success = "ui_zgxg_success";
// Indexed by Flash with a number from 1, so Flash(1, ...) uses the first holder.
constexpr Name flashes[] = {"posShanguang1", "posShanguang2", "posShanguang3"};

constexpr RelicCue Pause(float seconds) { return {Kind::Pause, {}, seconds}; }
// The holder comes first and the effect second; Empty and Flash rely on this order.
constexpr RelicCue Show(Name holder, Name effect) { return {Kind::Effect, {holder, effect}}; }
// An effect cue that names no effect. Flash(1, {}) builds the same kind of cue for a flash holder.
constexpr RelicCue Empty(Name holder) { return Show(holder, {}); }
// As the tables are constexpr, a number outside 1 to 3 used in them does not compile.
constexpr RelicCue Flash(int number, Name effect) { return Show(flashes[number - 1], effect); }
constexpr RelicCue Sound(Name name) { return {Kind::Sound, {name}}; }
// Names an effect for all three trails at once, so changing the colours between rounds takes a
// whole new Place ahead of the next Fly.
constexpr RelicCue Place(Name first, Name second, Name third) { return {Kind::PlaceTrails, {first, second, third}}; }
// Trails count from 1 too. Level-up shortens its flights by round, from 0.5 to the default 0.3 and
// then 0.2 seconds, while recharge keeps the default throughout.
constexpr RelicCue Fly(int trail, float seconds = 0.3f) { return {Kind::Fly, {relicTrails[trail - 1]}, seconds}; }

// clang-format off
constexpr RelicCue levelUp[] = {
    {Kind::Stir}, Show("posFlower", "ui_huaban"), Sound("halidomModify1"),
    Place(blueTrail, goldTrail, blueTrail), Fly(1, 0.5f),             Pause(0.1f),
    Fly(2, 0.5f),                                                     Pause(0.1f),
    Fly(3, 0.5f),                                                     Pause(0.1f),
    Flash(1, blue),                                                   Pause(0.1f),
    Flash(2, yellow),                                                 Pause(0.1f),
    Flash(3, blue), Place(goldTrail, blueTrail, goldTrail), Fly(1),   Pause(0.1f),
    Fly(2),                                                           Pause(0.05f),
    Flash(1, yellow),                                                 Pause(0.05f),
    Fly(3),                                                           Pause(0.05f),
    Flash(2, blue),                                                   Pause(0.05f),
    Place(blueTrail, goldTrail, blueTrail), Fly(1, 0.2f),             Pause(0.05f),
    Flash(3, yellow),                                                 Pause(0.05f),
    Flash(1, blue), Fly(2, 0.2f),                                     Pause(0.1f),
    Flash(2, yellow), Fly(3, 0.2f),                                   Pause(0.1f),
    Flash(3, blue),                                                   Pause(0.3f),
    Flash(1, {}), Flash(2, {}), Flash(3, {}), Empty("posFlower"),
    Show("posNumber", numbers), Show("posLight", numbers), Show("posSuccess", success),
    Sound("halidomModify2"), {Kind::Redraw},                          Pause(0.5f),
    Empty("posSuccess"), Empty("posNumber"), Empty("posLight"),
};

// HideRelic and ShowRelic have to stay a pair, or the relic would be left hidden. The pauses
// between them add up to 2.4 seconds: twelve of 0.1, then 0.3, 0.4 and 0.5. Redraw follows after
// another 0.5, once the number and light effects have been shown.
constexpr RelicCue recharge[] = {
    {Kind::Stir}, Show("posFlire", fire), Sound("halidomAdjust"), {Kind::HideRelic},
    Place(blueTrail, goldTrail, blueTrail),                           Pause(0.1f),
    Fly(1),                                                           Pause(0.1f),
    Fly(2),                                                           Pause(0.1f),
    Fly(3),                                                           Pause(0.1f),
    Flash(1, fire), Place(goldTrail, goldTrail, blueTrail), Fly(1),   Pause(0.1f),
    Flash(2, yellow), Fly(2),                                         Pause(0.1f),
    Flash(3, blue), Fly(3),                                           Pause(0.1f),
    Flash(1, yellow), Place(blueTrail, goldTrail, blueTrail), Fly(1), Pause(0.1f),
    Flash(2, yellow), Fly(2),                                         Pause(0.1f),
    Flash(3, blue), Fly(3),                                           Pause(0.1f),
    Flash(1, blue),                                                   Pause(0.1f),
    Flash(2, yellow),                                                 Pause(0.1f),
    Flash(3, blue),                                                   Pause(0.3f),
    Flash(1, {}), Flash(2, {}), Flash(3, {}),                         Pause(0.4f),
    Show("posGas", "ui_zhengqi"),                                     Pause(0.5f),
    {Kind::ShowRelic}, Empty("posFlire"), Empty("posGas"),
    Show("posSuccess", success),                                      Pause(0.5f),
    Show("posNumber", numbers), Show("posLight", numbers), Empty("posSuccess"),
    {Kind::Redraw},                                                   Pause(0.5f),
    Empty("posNumber"), Empty("posLight"),
};
// clang-format on

}  // namespace
}  // namespace cues

// The span points into a table with static storage, so it stays valid and the caller frees
// nothing. Its pauses come to 1.4 seconds before Redraw, and 0.5 more hold the closing effects
// before they are emptied.
std::span<const RelicCue> LevelUpCues() { return cues::levelUp; }
// Its pauses come to 3.4 seconds in all, against 1.9 for level-up.
std::span<const RelicCue> RechargeCues() { return cues::recharge; }

}  // namespace vextor
