// Which way a biography goes on after a battle.
#pragma once

namespace vextor {

class BattleRoom;
struct PlotPointConectDataTable;

/// Whether the link's option, counted from 0, is meant for how the battle ended and for who fought in it.
bool CheckOption(const BattleRoom& battle, const PlotPointConectDataTable& link, int index);

}  // namespace vextor
