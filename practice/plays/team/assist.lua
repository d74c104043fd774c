-- The hero that friends borrow moves to the front, and the selection with it.
local Team = require "steps.team"
local assist = "SelectAssistWindow"

Team.SignIn("veteran")
Open(assist)
Tap(assist, "confirmButton")
assert(not Team.Last("CGChangeAssistHero"))
Tap(assist, "heroList/3")
Tap(assist, "confirmButton")
Until(function() return Page(assist, "heroList/0", "state") == "assist" end)
assert(Selected(assist, "heroList/0") and not Selected(assist, "heroList/3"))
Shot("team-assist")
