-- A battle that cannot be won, on automatic play at the highest speed.
local Battle = require "steps.screen"

Battle.Begin(10199)
Tap(Battle.screen, "AutoButton")
Tap(Battle.screen, "SpeedButton")
Until(function() return Script "return GameEngine.Instance:GetCurBattleMod():GetBaseTimeScale()" == 1.5 end)
Wait(2)
Shot("automatic")
WaitFor("BattleEndNewWindow", 120)
assert(Requests("CGLeaveScene")[1].result == 3, "lost")
