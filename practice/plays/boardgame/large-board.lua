-- On a board of many screens the view keeps up with the piece while it hops.
local board = require "steps.board"

local function OnDisc(code)
  return Script([[local disc = UIManager.Instance:GetCurPageWindow().ui:Child("monopolyDisc1") ]] .. code)
end

board.Start()
OnDisc [[for n = 2, 12 do disc:Child("block" .. n):Position({x = 210 + 400 * n, y = 400}) end]]

Silence("CGRollDice")
board.Pick(6)
Wait(0.2)
Push("GCRollDiceRET", {points = 6, curcell = 6, touchedcells = {{idx = 6}}})
Until(function() return OnDisc [[return disc:Child("piece"):Position().x > disc:Child("block1"):Position().x]] end)
for _ = 1, 20 do
  Wait(0.1)
  local x = OnDisc [[return disc:Child("piece"):Bounds().x]]
  assert(x > 0 and x < 1160, "the piece has left the screen: " .. x)
end
board.EndsOn(6)
