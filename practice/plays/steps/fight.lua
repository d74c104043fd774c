-- Fights the battle that is beginning and taps through its result. Automatic play, once on, stays on.
local screen, result = "BattleUIWindow", "BattleEndNewWindow"

local function Strike()
  for pos = 11, 17 do
    local body = ("Fighter%d/Body"):format(pos)
    if Shown(screen, "Skill01") and Shown("BattleField", body) then
      Tap("BattleField", body)
      Wait(0.2)
    end
  end
end

return function(options)
  options = options or {}
  WaitFor(screen)
  Until(function() return Shown(screen, "numWave") end)
  if options.switchToAuto then
    Tap(screen, "AutoButton")
    Tap(screen, "SpeedButton")
  end
  Until(function()
    if options.byHand then Strike() end
    return Shown(result)
  end, 400)
  Until(function()
    if Shown(result, "Return/BattleEnd") then return true end
    TapAt(640, 690)
    Wait(1)
  end, 60)
  Tap(result, "Return/" .. (options.leaveBy or "BattleEnd"))
  WaitGone(result)
end
