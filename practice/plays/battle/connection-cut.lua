-- The connection is cut during the fight, and again before the result. The battle goes on, and its result comes once.
local Battle = require "steps.screen"
local LeaveResult = require "steps.result"

local function Reconnect()
  Tap("WarningWindow", "OKButton2")
  WaitGone("WarningWindow")
end

Battle.Begin(10113)
Tap(Battle.screen, "AutoButton")
Wait(2)
Cut()
WaitFor("WarningWindow")
Shot("cut")
Reconnect()

Cut("CGLeaveScene")
Wait(1)
assert(Shown(Battle.screen))
WaitFor("WarningWindow", 180)
assert(not Shown("BattleEndNewWindow"))
Reconnect()
LeaveResult()
local asked = Requests("CGLeaveScene")
assert(#asked == 2 and asked[2].result == 2)
