-- Automatic play, and the skill that a hero is to use in it. The next battle remembers both.
local Battle = require "steps.screen"
local screen = Battle.screen

local function LeaderChooses() return Page(screen, "autoHeroList/0", "auto") end

Battle.Begin(10115)
Battle.AwaitTurn()
Tap(screen, "Skill02") -- leaves too little energy for a great skill, whose show would close the panel
Battle.Strike()
Tap(screen, "AutoButton")
Until(function() return Shown(screen, "autoHeroList/4") end)
assert(not Shown(screen, "Skill01") and LeaderChooses() == "any")

Tap(screen, "autoHeroList/0")
Hold(screen, "autoHeroSkill/skillList/2")
Expect(screen, "autoSkillTips/SkillName", "燎原")
Shot("auto-panel")
Lift()
Wait(0.3)
assert(Shown(screen, "autoHeroSkill") and LeaderChooses() == "any", "reading a tip chooses nothing")

Tap(screen, "autoHeroSkill/skillList/2")
Until(function() return LeaderChooses() == "fixed" and not Shown(screen, "autoHeroSkill") end)
Shot("auto")

Battle.Quit()
Battle.Enter(10115)
Until(function() return Selected(screen, "AutoButton") and LeaderChooses() == "fixed" end)
Tap(screen, "autoHeroList/0")
assert(Page(screen, "autoHeroSkill/skillList/2", "auto") == "yes")
Tap(screen, "autoHeroSkill/btnAuto")
Until(function() return LeaderChooses() == "any" end)

Tap(screen, "AutoButton")
Battle.AwaitTurn()
assert(not Shown(screen, "autoHeroList"))
Battle.Strike()
