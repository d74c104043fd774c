-- The ways into the modes on the map, and through their battles.
local SignIn = require "steps.login"
local Modes = {result = "BattleEndNewWindow"}

-- As the veteran, by an entrance of the map.
function Modes.Enter(entrance, page)
  SignIn("veteran")
  WaitFor("MainCityWindow")
  Open("MainMapWindow")
  Wait(3)
  Tap("MainMapWindow", "Cetiao/n10/" .. entrance)
  WaitFor(page)
end

function Modes.Toast(key, ...)
  local text = Script(("return LocalizedDataTool.GetString(%q)"):format(key))
  for place, value in ipairs {...} do text = text:gsub("{" .. place - 1 .. "}", tostring(value)) end
  Expect("PopWarningWindow", "WarningText", text)
end

function Modes.Held(item) return Script(("return ServerDataManager.Instance.bagData:GetItemCount(%d)"):format(item)) end

local screen = "BattleUIWindow"

local function LeaveResult(button)
  Until(function()
    if Shown(Modes.result, "Return/BattleEnd") then return true end
    TapAt(640, 690)
    Wait(1)
  end, 60)
  Tap(Modes.result, "Return/" .. (button or "BattleEnd"))
end

Modes.LeaveResult = LeaveResult

local function AwaitTurn() Until(function() return Shown(screen, "Skill01") end, 60) end

-- Lets the battle that is beginning play by itself, and leaves its result by that button.
function Modes.Fight(button)
  WaitFor(screen)
  Until(function()
    if Shown(screen, "Skill01") then Tap(screen, "AutoButton") end
    Wait(0.5)
    return Shown(Modes.result)
  end, 300)
  LeaveResult(button)
end

-- The same for a battle that is cut short at the player's first turn. None comes once Fight has left auto play on.
function Modes.Decide(won, button)
  AwaitTurn()
  Script(("BattleManager.Instance:ForceEndBattle(%s)"):format(won))
  WaitFor(Modes.result, 60)
  LeaveResult(button)
end

-- The server ends the battle that is beginning with an error in that message, and the player takes note of it.
function Modes.RefuseResult(message)
  AwaitTurn()
  Push(message, {result = 1})
  WaitFor("WarningWindow")
  Wait(1)
  Tap("WarningWindow", "OKButton1")
end

return Modes
