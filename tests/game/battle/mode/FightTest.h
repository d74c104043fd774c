// The fixture for tests of whole battles: the practice world's veteran, in the city.
#pragma once

#include "framework/network/Send.h"
#include "framework/script/ScriptSystem.h"
#include "framework/windows/UIManager.h"
#include "game/battle/BattleManager.h"
#include "game/battle/field/Avatar.h"
#include "game/battle/mode/ModBattle.h"
#include "game/story/StoryMessages.h"
#include "tests/support/GameTest.h"

namespace vextor {

class FightTest : public GameTest {
 protected:
  FightTest() { EnterCity(); }

  static ModBattle& Mod() { return *BattleRoom::Find<ModBattle>(); }
  static int HpAt(int pos) { return Mod().GetAvatarByPos(pos)->battleHeroInfo.attr->hp; }
  static void Lua(const std::string& code) { Scripts().state.Run(code).value(); }

  /// The server pays whatever it costs.
  void AskForLevel(int id) {
    for (auto& [name, account] : server.accounts) {
      if (account.player) account.player->summoner.stamina = 100;
    }
    Send(GameMessage_CGEnterScene{.config_id = id});
  }

  /// Plays by itself, in frames of that length, until `done` holds; false if an hour of it is not enough.
  static bool PlayUntil(const std::function<bool()>& done, double frame = 0.15) {
    for (double played = 0; played < 3600 && !done(); played += frame) {
      ModBattle* mod = BattleRoom::Find<ModBattle>();
      if (mod && mod->GetCurRoundInfo() && !mod->isAuto) PostEvent(MessageDefine::OnAutoFight, BoolArg{true});
      Loop::Instance().AwaitBackground();
      Loop::Instance().Step(frame);
    }
    return done();
  }

  static bool InRound(int round) {
    ModBattle* mod = BattleRoom::Find<ModBattle>();
    return mod && mod->GetCurRoundInfo() && mod->GetCurRoundInfo()->curRound >= round;
  }
  static bool ShowsResult() { return Windows().IsEnforceWindowOpen(EnforceWindowPage::BattleEndNewWindow); }
  static bool WarnsInTheCity() {
    return GameEngine::Instance().IsInMainCity() && Windows().GetCurPageWindow() &&
           Windows().IsEnforceWindowOpen(EnforceWindowPage::WarningWindow);
  }

  /// Whether the round's events have left a fighter with other health than the logic says.
  bool HealthWasCorrected() const {
    return std::ranges::any_of(log.lines, [](auto& line) { return line.find("health corrected") != line.npos; });
  }
};

}  // namespace vextor
