-- The moth king comes with the second wave. Its strip stands in for its bar, and opens its card.
local Battle = require "steps.screen"
local screen, card = Battle.screen, "BattleBuffInfoWindow"

local function Health() return tonumber(Text(screen, "CmptBossStrip/bossStrip/bloodVolume"):match "%d+") end

local function TakeTurn()
  if not Shown(screen, "Skill04") then Tap(screen, "Skill03") end -- the leader sets them all on fire
  Battle.Strike()
  Battle.AwaitTurn()
end

Battle.Begin(10115)
Tap(screen, "SpeedButton")
Battle.AwaitTurn()
assert(not Shown(screen, "CmptBossStrip"))
repeat TakeTurn() until Shown(screen, "CmptBossStrip")
Expect(screen, "numWave", "2/2")
Expect(screen, "CmptBossStrip/level", "5")
assert(Shown(screen, "rage"))

local whole = Health()
repeat TakeTurn() until Count(screen, "CmptBossStrip/buffList/buffList") > 0
assert(Health() < whole)
Shot("boss")

Tap(screen, "CmptBossStrip/skillList/1")
Expect(card, "cmptSkillInfo/SkillName", "磷粉")
Shot("boss-card")
Tap(card, "touch")
Tap(screen, "CmptBossStrip/touch")
Expect(card, "cmptSkillInfo/SkillName", "扑火")
Back()

Screen(1600, 720)
Shot("boss-wide")
Screen(1024, 768)
Shot("boss-tall")
