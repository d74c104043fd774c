/*
 * Opens the tables, the moves and the state of the running game to Lua. Calls on the mod pass
 * through LoadedGame, which finds the present MiniGame or raises a script error. Fighters are
 * handed out as copied values, so a script holds no reference to an enemy that the game may erase
 * in the next frame.
 */
#include "game/shooter/ShooterExports.h"

#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "framework/GameEngine.h"
#include "framework/tables/ScriptNames.h"
#include "game/shooter/scene/ModMiniGame.h"

namespace vextor {
namespace {

/// What scripts see of a fighter: a copy.
struct MiniFighterState {
  static MiniFighterState Of(const MiniAvatar& fighter) {
    return {fighter.Hp(), fighter.CurIndex(), fighter.GetPosition()};
  }

  int hp = 0;
  int curIndex = 0;
  Vec3 position;
};

// The argument is there for the form of the call; the game itself is taken from Instance(). While
// there is none, a script gets an error and not a null.
MiniGame& LoadedGame(const ModMiniGame&) {
  if (MiniGame* game = ModMiniGame::Instance().Game()) return *game;
  throw LuaError("the shooter is still loading");
}

}  // namespace

void ExportShooter(Client& client) {
  using Mod = const ModMiniGame&;
  NameDictionaries(client, "MiniGameDataSet",
                   {{"dictConstantData", "constantDatas"},
                    {"dictEnemyData", "enemyDatas"},
                    {"dictBulletData", "bulletDatas"},
                    {"dictWaveData", "waveDatas"}});
  client.Export("MiniGameDataSet").Function("randomEnemyData", [](const LuaTable&) {});  // there never is one
  client.Export<GameEngine>().Function("GetCurMiniGameMod", [](GameEngine&) { return GetCurMiniGameMod(); });
  client.Export<ModMiniGame>()
      .Function("TryMoveUp", [](Mod mod) { LoadedGame(mod).TryMoveUp(); })
      .Function("TryMoveDown", [](Mod mod) { LoadedGame(mod).TryMoveDown(); })
      .Property("state", [](Mod mod) { return static_cast<int>(LoadedGame(mod).State()); })
      .Property("totalScore", [](Mod mod) { return LoadedGame(mod).TotalScore(); })
      .Property("mainAvatar", [](Mod mod) { return MiniFighterState::Of(LoadedGame(mod).mainAvatar); })
      .Property("enemyList", [](Mod mod) {
        // Built anew at each read, the oldest enemy first. Dead ones that still lie in the list
        // are included, with an hp of 0 or less, so a script must read it again to see changes.
        std::vector<MiniFighterState> enemies;
        for (const MiniAvatar& enemy : LoadedGame(mod).enemyList) enemies.push_back(MiniFighterState::Of(enemy));
        return enemies;
      });
}

}  // namespace vextor
