// What battles add to the client.
#include "framework/Client.h"
#include "game/battle/BackGroundTables.h"
#include "game/battle/BattleDialogTables.h"
#include "game/battle/BattleExits.h"
#include "game/battle/BattleExports.h"
#include "game/battle/BattleManager.h"
#include "game/battle/BattleMessages.h"
#include "game/battle/BuffTables.h"
#include "game/battle/ControlMessages.h"
#include "game/battle/DefinitionMessages.h"
#include "game/battle/EffectTables.h"
#include "game/battle/SkillEventMessages.h"
#include "game/battle/SkillTables.h"
#include "game/battle/clips/Clips.h"
#include "game/battle/field/Field.h"
#include "game/battle/mode/BattleKinds.h"
#include "game/battle/mode/BattleOutcomes.h"
#include "game/battle/ui/BattleScreenDoor.h"
#include "game/battle/ui/result/BattleResultsDoor.h"
#include "game/room/RoomWay.h"
#include "game/story/LevelTables.h"
#include "game/story/StoryMessages.h"

namespace vextor {
namespace {

/// A level of the story.
void OnGCEnterSceneRet(const GameMessage_GCEnterSceneRET& reply) {
  if (!Table<LevelDataSet>().GetLevelInfo(reply.config_id)) return LogSystem::Error("no level {0}", reply.config_id);
  if (Way().LeaveCity()) BattleManager::Instance().OnEnterSceneRet(reply);
}

}  // namespace

void AddBattle(Client& client) {
  client.Table<SkillDataSet>();
  client.Table<PassiveSkillDataSet>();
  client.Table<SceneSkillDataSet>();
  client.Table<TalentDataSet>();
  client.Table<BuffDataSet>();
  client.Table<BuffFusionDataSet>();
  client.Table<WeatherDataSet>();
  client.Table<ActorPositionDataSet>();
  client.Table<BulletDataSet>();
  client.Table<EffectDataSet>();
  client.Table<BattleDialogDataSet>();
  client.Table<GameBackGroundData>();
  client.Table<TextureAtlasData>();
  AddBattleField(client);
  AddBattleClips(client);

  client.Messages(BattleMessages());
  client.Messages(ControlMessages());
  client.Messages(DefinitionMessages());
  client.Messages(SkillEventMessages());

  AddBattleScreen(client);
  AddBattleResults(client);

  client.Manager<BattleExits>(Phase::InitOther);
  client.Manager<BattleManager>(Phase::InitOther);

  AddBattleModes(client);
  client.On<GameMessage_GCEnterSceneRET>(OnGCEnterSceneRet);
  client.OnAnyResult<GameMessage_GCLeaveSceneRET>(OnLeaveSceneRET);
  client.On<GameBattle_Init>(OnBattleInit);
  client.On<GameBattle_BattleStart>(MessageDefine::OnBattleStartMsg);
  client.On<GameBattle_RoundStart>(MessageDefine::OnRoundStartMsg);
  client.On<GameBattle_RoundLogic>(MessageDefine::OnRoundLogicMsg);
  client.On<GameBattle_NextStage>(MessageDefine::OnNextStage);
  client.On<GameBattle_StageStart>(MessageDefine::OnStageStart);
  client.On<GameBattle_BattleEnd>(MessageDefine::OnBattleEndMsg);
  client.On<GameBattle_GodBeastSkillRet>(MessageDefine::OnGodBeastSkillMsg);
  client.On<GameBattle_ChangeTimeScaleRet>(MessageDefine::OnChangeTimeScaleRet);
  client.On<GameBattle_JumpAllMovieRet>(MessageDefine::OnJumpAllMovieRet);
  client.On<GameBattle_SetAutoSkillRet>(MessageDefine::OnSetAutoSkill);

  ExportBattle(client);
}

}  // namespace vextor
