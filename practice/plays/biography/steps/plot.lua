-- Ways into a plot and through its steps.
local Plot = {list = "BiographyListWindow", dialog = "BiographyDialogWindow", map = "BiographyMapWindow",
              collection = "BiographyAchiveWindow", team = "NormalPVETeamWindow"}
local dialog = Plot.dialog

function Plot.OpenList(account, hero)
  require "steps.login"(account)
  WaitFor("MainCityWindow")
  Script(("UIManager.Instance:GoToPage(WindowPage.BiographyListWindow, BiographyListWindowArgs{heroId = %d})"):format(hero))
  WaitFor(Plot.list)
end

function Plot.At(kind)
  Until(function() return Shown(dialog) and not Shown("BiographyStartWindow") and Page(dialog, "", "storyType") == kind end, 20)
end

function Plot.TapThroughLines()
  Plot.At("picture")
  Until(function()
    if not Shown(dialog) or Page(dialog, "", "storyType") ~= "picture" then return true end
    TapAt(640, 600)
    Wait(0.4)
  end, 20)
end

function Plot.ToTheFork()
  Plot.TapThroughLines()
  Tap(dialog, "closetip")
  Plot.At("options")
end

-- Presses count only so long after one another.
function Plot.Choose(option)
  Wait(1.5)
  Tap(dialog, "chooseWindow/cmptChoose" .. option)
end

function Plot.CloseEnding(name)
  Expect(dialog, "endWindow/EndName", name)
  Until(function() return Shown(dialog, "endWindow/continue") end)
  Tap(dialog, "endWindow/bgBlack")
  WaitGone(dialog)
end

-- The steps that the server has been told of since it last forgot.
function Plot.Steps()
  local steps = {}
  for _, request in ipairs(Requests("CGPlotInstanceStory")) do
    steps[#steps + 1] = request.storyid .. ":" .. (request.option or 0)
  end
  return table.concat(steps, " ")
end

return Plot
