-- An item that is marked for automatic play is withdrawn when one plays by hand again.
local Run = require "steps.run"
local screen, first = Run.screen, "battleItemComponent/battleItemList/battleItemList/0"

Run.Start()
Tap(Run.prepare, "startbutton")
Run.Take("fight")
Run.AwaitTurn()
Tap(screen, "AutoButton")
Wait(0.2)
Tap(screen, first)
Until(function() return Selected(screen, first) end)
Tap(screen, "AutoButton")
Until(function() return not Selected(screen, first) end)
local told = Requests("GameBattle_AutoUseItem")
assert(#told == 2 and told[1].index == 1 and told[2].index == 0)
