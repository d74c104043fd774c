-- A match's details are lost with the connection: on the way into it, and on the way back from a fight.
local Arena = require "steps.arena"
local Room = require "steps.room"
local purse = require "steps.purse"
local page, match, first = Arena.page, Arena.match, "ListPlayerInfo/0/startButton"

Arena.Enter()
local tickets = purse.Held(30000004)
Cut("CGPVCGetDetailInfo")
Tap(page, "startButton")
Room.Reconnect()
Tap(page, "startButton")
WaitFor(match)
Tap(match, first)
Arena.Start()
Arena.Quit()
Cut("CGPVCGetDetailInfo")
Arena.PassResult(Arena.tier)
Back()
Room.Reconnect()
Arena.OnPage(match, "rewardShowComponent/failComponent1", "state", "fail")
assert(tickets - purse.Held(30000004) == 1)
