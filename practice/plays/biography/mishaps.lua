-- Starting over, the back key on the title, a cut connection and a step that the tables lack.
local Plot = require "steps.plot"
local list, dialog = Plot.list, Plot.dialog
Plot.OpenList()
ExpectError("无效的剧情id7")
Script("UIManager.Instance:GoToPage(WindowPage.BiographyDialogWindow, BiographyDialogWindowArgs{storyId = 7})")
Until(function() return #Requests("CGPlotInstanceInfo") == 2 and Shown(list) end)

Tap(list, "start")
WaitFor("BiographyStartWindow")
Tap(dialog, "back")
ForgetRequests()
Tap(list, "start")
Tap("PlotWarningWindow", "CancelButton")
WaitFor("BiographyStartWindow")
assert(#Requests("CGPlotInstanceRestartStory") == 1 and Requests("CGPlotInstanceStart")[1].plotid == 1)
Back()

-- A dialog or a tip whose end is refused can be finished again.
Refuse("CGPlotInstanceStory")
Plot.TapThroughLines()
Until(function() return Shown(dialog, "closetip") end)
Shot("plot-tip")
Refuse("CGPlotInstanceStory")
Tap(dialog, "closetip")
Until(function() return Plot.Steps() == "1101:1 1101:1 1102:1" end)

Cut("CGPlotInstanceStory")
Tap(dialog, "closetip")
Tap("WarningWindow", "OKButton2")
local told = "1101:1 1101:1 1102:1 1102:1 1102:1"
Until(function() return Plot.Steps() == told end)

-- A change of place passes by itself, but only once.
Refuse("CGPlotInstanceStory")
Until(function() return Plot.Steps() == told .. " 1103:1" end)
WaitFor("PopWarningWindow")
Wait(5)
assert(Plot.Steps() == told .. " 1103:1")
Shot("plot-place-refused")
Tap(dialog, "closetip")
Plot.At("options")
assert(Plot.Steps() == told .. " 1103:1 1103:1")

Refuse("CGPlotInstanceStory")
Plot.Choose(1)
Plot.Choose(1)
WaitFor(Plot.team)
