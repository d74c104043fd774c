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

-- It has brought nothing, so the result goes straight on to the way back, and offers help.
local result = "BattleEndNewWindow"
Expect(result, "Return/Current", "59")
Wait(3)
assert(not Shown(result, "EffectComponent/n3"), "the banner's end must not bring back a stage that has passed")
assert(Shown(result, "Return/btnStengthen") and not Shown(result, "Return/next"))
Shot("result-lost")
Tap(result, "Return/TryAgain")
WaitFor("MainCityWindow")
