-- Taps through a battle's result, whatever it shows, and back to the city.
local result = "BattleEndNewWindow"

return function()
  WaitFor(result, 180)
  Until(function()
    if Shown(result, "Return/BattleEnd") then return true end
    TapAt(640, 690)
    Wait(1)
  end, 60)
  Tap(result, "Return/BattleEnd")
  WaitFor("MainCityWindow")
end
