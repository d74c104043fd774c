-- The test battle from its page; a fighter's attributes; the console ends the battle.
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

Battle.Enter(10103)
Battle.AwaitTurn()
Tap(console, "open")
Tap(console, "record")
Tap(console, "close")
RightClick("BattleField", "Fighter1/Body")
assert(Text(panel, "attributes/now"):match("^生命值: %d+\n攻击: %d+\n"))
Drag(panel, "attributes", 500, 100)
Shot("attribute-panel")
Tap(panel, "attributes/close")

Tap(console, "open")
Type(console, "input", "End")
Tap(console, "run")
Tap(console, "close")
WaitGone(Battle.screen)
