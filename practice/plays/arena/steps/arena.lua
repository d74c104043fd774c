-- The veteran in the arena.
local Arena = {page = "ArenaWindow", match = "MatchWindow", team = "TeamPvcPVESelectionWindow", tier = "PVCLevelPromoteWindow"}
local screen, result = "BattleUIWindow", "BattleEndNewWindow"

function Arena.Enter()
  require "steps.login"("veteran")
  Tap("MainCityWindow", "MainView/PVPButton")
  Tap("PVPChooseWindow", "arena")
  Expect(Arena.page, "cmptLevel/score", "90")
end

function Arena.Says(key) return Script(("return LocalizedDataTool.GetString(%q)"):format(key)) end
function Arena.Toast(key) Expect("PopWarningWindow", "WarningText", Arena.Says(key)) end
function Arena.OnPage(window, path, controller, page) Until(function() return Page(window, path, controller) == page end) end

function Arena.Confirm(key)
  Expect("WarningWindow", "Des", Arena.Says(key))
  Tap("WarningWindow", "OKButton2")
end

function Arena.TakeRewards()
  WaitFor("RewardWarningWindow")
  Wait(2)
  Back()
  WaitGone("RewardWarningWindow")
end

function Arena.Last(message)
  Wait(0.2)
  local all = Requests(message)
  return all[#all]
end

-- From the team page onto the field.
function Arena.Start()
  Tap(Arena.team, "start")
  WaitFor(screen)
  Until(function() return Shown(screen, "Skill01") end, 60)
end

-- Lets the heroes fight by themselves.
function Arena.Fight()
  Tap(Arena.team, "start")
  WaitFor(screen)
  Until(function()
    if Shown(screen, "Skill01") then Tap(screen, "AutoButton") Wait(2) end
    return Shown(result)
  end, 240)
end

function Arena.Quit()
  Tap(screen, "QuitButton")
  Tap("BattleWarningWindow", "OKButton2")
end

-- Taps through the result until the window shows that part.
function Arena.PassResult(window, path)
  WaitFor(result)
  Until(function()
    if Shown(window, path) then return true end
    TapAt(640, 690)
    Wait(1)
  end, 60)
end

return Arena
