-- A veteran's battle, as the battle screen has it.
local SignIn = require "steps.login"
local screen = "BattleUIWindow"
local Battle = {screen = screen}

function Battle.Enter(level)
  Script(('GameEngine.Instance:Send("GameMessage_CGEnterScene", {config_id = %d})'):format(level))
  WaitFor(screen)
  Until(function() return Shown(screen, "numWave") end)
end

function Battle.Begin(level)
  SignIn("veteran")
  WaitFor("MainCityWindow")
  Battle.Enter(level)
end

function Battle.Quit()
  Tap(screen, "QuitButton")
  Tap("BattleWarningWindow", "OKButton2")
  WaitFor("MainCityWindow")
end

function Battle.AwaitTurn()
  Until(function() return Shown(screen, "Skill01") end, 30)
  Wait(0.3)
end

-- Takes the turn with the chosen skill, on the first enemy who can be struck.
function Battle.Strike()
  for pos = 11, 17 do
    local body = ("Fighter%d/Body"):format(pos)
    if Shown(screen, "Skill01") and Shown("BattleField", body) then
      Tap("BattleField", body)
      Wait(0.2)
    end
  end
  assert(not Shown(screen, "Skill01"), "nobody could be struck")
end

return Battle
