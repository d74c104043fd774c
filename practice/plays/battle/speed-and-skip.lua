-- Speed and skipping are changed while a skill plays; the battle goes on, and the next one remembers them.
local Battle = require "steps.screen"
local screen = Battle.screen

-- The test battle has the crane in its team.
local function Enter()
  WaitFor("MainCityWindow")
  Script "GameEngine.Instance:EnterTestBattle()"
  WaitFor(screen)
end

-- Plain strikes until the crane has the energy for her great skill, which has a movie.
local function StrikeWithCrane()
  while true do
    Battle.AwaitTurn()
    if Shown(screen, "Skill04") and Page(screen, "Skill04", "type") == "Oyi" then
      Tap(screen, "Skill04")
      if Selected(screen, "Skill04") then return Battle.Strike() end
    end
    Battle.Strike()
  end
end

require "steps.login"("veteran")
Enter()
StrikeWithCrane()
Until(function() return Shown(screen, "Movie") end)
Tap(screen, "PassButton")
Wait(0.2)
assert(not Shown(screen, "Movie"))

Battle.AwaitTurn()
Battle.Strike()
Tap(screen, "SpeedButton")
Tap(screen, "AnimationButton")
assert(not Shown(screen, "Skill01"), "the skill is still playing")
Battle.AwaitTurn()
Expect(screen, "SpeedButton", "×2")
assert(not Selected(screen, "AnimationButton"))

Restart()
require "steps.login"()
Enter()
Expect(screen, "SpeedButton", "×2")
StrikeWithCrane()
Until(function()
  assert(not Shown(screen, "Movie"), "the movie is skipped")
  return Shown(screen, "Skill01")
end)
