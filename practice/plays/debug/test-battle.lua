-- The test battle, by both buttons of its page.
local Battle = require "battle.steps.screen"
local console, panel = "DebugConsole", "AttTestWindow"
DebugConsole()
require "steps.login"("veteran")
WaitFor("MainCityWindow")
Wait(5)

for _, button in ipairs {"BattleStartButton", "n12"} do
  Tap(console, "open")
  Tap(console, "testBattle")
  Shot("test-battle-page")
  Tap("BattleStartWindow", button)
  Battle.AwaitTurn()
  RightClick("BattleField", "Fighter11/Body")
  Tap(panel, "attributes/close")
  assert(Text(panel, "attributes/now") == "", "nothing is recorded before the switch is on")
  Battle.Quit()
  Wait(5)
end
