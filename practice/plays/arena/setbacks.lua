-- A match that goes badly: settling hours, a cut connection, and two losses.
local Arena = require "steps.arena"
local Room = require "steps.room"
local purse = require "steps.purse"
local page, match, first = Arena.page, Arena.match, "ListPlayerInfo/0/startButton"

local function SetClock(seconds)
  Push("GCAttrRefresh", {attr = {timestamp = seconds}})
  Wait(0.5)
end

local function Lose()
  Arena.Quit()
  Arena.PassResult(Arena.tier)
  Back()
  WaitFor(match)
end

Arena.Enter()
local hour, now = 3600, Script("return TimeDataTool.GetCurrentTimeAsLong()")
local settling = now - now % (24 * hour) + 20 * hour + 300 -- 04:05 where the server stands

-- Whichever step the settling meets, it sends nothing and leaves the button working.
for _, step in ipairs {{page, "startButton"}, {match, first}, {Arena.team, "start"}} do
  WaitFor(step[1])
  SetClock(settling)
  ForgetRequests()
  Tap(step[1], step[2])
  Arena.Toast("PVC_LOCK_TIP1")
  WaitGone("PopWarningWindow")
  assert(#Requests("CGPVCGetDetailInfo") + #Requests("CGPVCGetEnemyDetail") + #Requests("CGPVCFight") == 0)
  SetClock(now)
  Tap(step[1], step[2])
end

Room.AwaitTurn()
Cut()
Room.Reconnect()
Room.AwaitTurn()
Lose()
Arena.OnPage(match, "rewardShowComponent/failComponent1", "state", "fail")

Tap(match, first)
Arena.Start()
Lose()
Arena.OnPage(match, "", "state", "doing")
assert(not Shown(match, first))
Shot("arena-match-lost")

-- What was earned by taking part is handed out, and leaving opens no new match.
Tap(match, "btnEnd")
Arena.TakeRewards()
Until(function() return Shown(page, "startButton") end)
assert(purse.Held(30000004) == 4)
