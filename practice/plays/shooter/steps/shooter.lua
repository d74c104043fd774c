-- The hidden shooter.
local shooter = {page = "MiniGameWindow", popup = "MiniGameEnd"}

-- From the city.
function shooter.Enter()
  WaitFor("MainCityWindow")
  Script("EventSystem.Instance:PostEvent(MessageDefine.TransmitMod, EventModTransmitArgs{type = ModType.MiniGame})")
  WaitFor(shooter.page)
end

function shooter.Ask(field) return Script("return GameEngine.Instance:GetCurMiniGameMod()." .. field) end

return shooter
