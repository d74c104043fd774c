-- The plot of an activity: the advised level, a run that is dropped for another difficulty, and the way back.
local Activity, Says, Fight = require "steps.activity", require "steps.says", require "steps.fight"
local page, dialog, team = Activity.page, "BiographyDialogWindow", "NormalPVETeamWindow"
local card = "listChoose/3/plot/"
Open("BiographyListWindow")
Tap("BiographyListWindow", "switchBtn")
Tap("BiographyListWindow", "start")
Tap(page, card .. "selectBtn")
Says("PLOT_AUTO_SKIP_UNLOCK")
assert(not Selected(page, card .. "selectBtn"))
Tap(page, card .. "listDifficulty/2")
Shot("activity-plot")
Tap(page, card .. "btnStar")
Tap("WarningWindow", "OKButton2")
WaitFor("BiographyStartWindow")
Tap(dialog, "back")

Wait(0.5)
assert(Selected(page, card .. "listDifficulty/2"))
Tap(page, card .. "listDifficulty/1")
Tap(page, card .. "btnStar")
assert(Text("PlotWarningWindow", "Des"):find("困难"))
Tap("PlotWarningWindow", "CancelButton")
WaitFor(team)
Tap(team, "start")
WaitFor("BattleUIWindow")
assert(Requests("CGPlotInstanceStart")[2].difficulty == 2)
Fight{switchToAuto = true}
Until(function() return Shown(dialog, "endWindow/continue") end)
Tap(dialog, "endWindow/bgBlack")
Tap(page, card .. "btnReward")
WaitFor("BiographyMapWindow")
assert(Value("BiographyMapWindow", "progressBar") == 100)
