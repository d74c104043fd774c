#include "game/battle/LateVerdicts.h"

#include "game/arena/ArenaMessages.h"
#include "game/battle/BattleRoom.h"
#include "game/battle/Verdicts.h"
#include "game/expedition/ExpeditionMessages.h"
#include "game/instance/InstanceMessages.h"
#include "game/searchgods/SearchGodsMessages.h"
#include "game/secretarea/SecretAreaMessages.h"
#include "game/tower/TowerMessages.h"

namespace vextor {
namespace {

template <class Verdict>
void Take(const EventArgs& args) {
  const auto* verdict = args.As<Verdict>();
  if (!verdict) return;
  if constexpr (requires { verdict->scenerewardinfo; }) {
    TakeEarnings(SceneEarnings(*verdict, {}));
  } else {
    TakeEarnings(Earnings(*verdict, {}));
  }
}

struct LateVerdict {
  ModType battle;
  MessageDefine event;
  void (*take)(const EventArgs&);
};

constexpr LateVerdict lateVerdicts[] = {
    {ModType::Battle_PVETower, MessageDefine::Infinite_Tower_Battle_End,
     Take<GameMessage_GCInfiniteTowerFightResultRET>},
    {ModType::Battle_PVEInstance, MessageDefine::Challenge_Result_Msg, Take<GameMessage_GCInstanceFightResultRET>},
    {ModType::Battle_PVEAnabasis, MessageDefine::OnAnabasisInstanceFightResult,
     Take<GameMessage_GCAnabasisInstanceFightResultRET>},
    {ModType::Battle_PVCTrain, MessageDefine::OnPVCGetTrainInfoFightResult_Data,
     Take<GameMessage_GCPVCTrainFightResultRET>},
    {ModType::Battle_SearchGods, MessageDefine::OnSearchGodFightEnd, Take<GameMessage_GCSearchGodsFightResultRET>},
    {ModType::Battle_SecretArea, MessageDefine::OnSecretAreaBattleEndRET, Take<GameMessage_GCSecretAreaFightResultRET>},
};

}  // namespace

LateVerdicts::LateVerdicts() {
  for (const LateVerdict& row : lateVerdicts) {
    life.Keep(RegisterEvent(row.event, [&row](const EventArgs& verdict) {
      if (!BattleRoom::InBattle(row.battle)) row.take(verdict);
    }));
  }
}

}  // namespace vextor
