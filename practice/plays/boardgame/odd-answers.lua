-- Walks that the practice server never sends.
local board = require "steps.board"
local page = board.page
local back, transfer, lightALandmark = 5, 6, 7

local function Answer(roll)
  Silence("CGRollDice")
  board.Pick(1)
  Wait(0.2)
  Push("GCRollDiceRET", roll)
end

board.Start()

-- Sent back to the start, which pays: not before the piece has come back.
Answer{points = 1, curcell = 0, touchedcells = {
  {idx = 1, event = {type = back, params = {1}}}, {idx = 0, reward = {normal = {items = {{id = 15000000, nums = 100}}}}}}}
board.Read(4902001)
Until(function() return Shown(page, "cmptEvent") end)
Tap(page, "touch")
WaitFor("RewardWarningWindow")
Back()
board.EndsOn(0)

-- Back over the start, by more than two rounds.
Answer{points = 1, curcell = 10, touchedcells = {{idx = 1, event = {type = back, params = {27}}}, {idx = 10}}}
board.Read(4902001)
board.EndsOn(10)

-- Carried to a cell whose reward has nothing to show; a cell that the board lacks is passed over.
Answer{points = 1, curcell = 4, touchedcells = {{idx = 11, event = {type = transfer}}, {idx = 4, reward = {}}, {idx = 40}}}
board.Read(4902002)
board.Read(31013)
board.EndsOn(4)
assert(Page(page, "monopolyDisc1/block5", "icon") == "no")

-- A landmark is lit from afar: the piece stays where it is.
Answer{points = 2, curcell = 6, touchedcells = {{idx = 6, event = {type = lightALandmark}}, {idx = 9}}}
Until(function() return Shown(page, "cmptEvent") end)
Tap(page, "touch")  -- the landmark's words follow at once
board.Read(31012)
board.EndsOn(6)
Expect(page, "boxBtn/num", "1/2")

-- The server's word holds where the walk ends elsewhere, and where there is no walk.
ExpectError("Wrong move")
Answer{points = 5, curcell = 8, touchedcells = {{idx = 11}}}
board.EndsOn(8)
Answer{points = 2, curcell = 2}
board.EndsOn(2)

-- A throw that is lost with the connection does not lock the page.
Cut("CGRollDice")
board.ThrowWood(1)
require("steps.purse").Reconnect()
board.Pick(1)
board.EndsOn(1)
