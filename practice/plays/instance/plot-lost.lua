-- A plot's battle that is lost is offered again, and a refused result leaves nobody on the battlefield.
local Activity, Fight = require "steps.activity", require "steps.fight"
local page, dialog, team = Activity.page, "BiographyDialogWindow", "NormalPVETeamWindow"
local card = "listChoose/3/plot/"
Tap(page, "listChoose/3")
Wait(0.5)
Tap(page, card .. "listDifficulty/2")
Tap(page, card .. "btnStar")
Tap("WarningWindow", "OKButton2")
WaitFor("BiographyStartWindow")
WaitGone("BiographyStartWindow")
Until(function()
  if Shown(team) then return true end
  TapAt(640, 600)
  Wait(0.4)
end, 20)
assert(Shown(team, "cmptEnemy/textPlot"))
Expect(team, "cmptEnemy/textPlot", "雾里的小妖抢走了灯芯。")
Shot("plot-team")
Tap(team, "start")
Fight{switchToAuto = true}
assert(Requests("CGPlotInstanceFightResult")[1].option == 2)
assert(require("steps.modes").Held(12000000) == 59, "all but one point is given back")

-- Backing out of the second try leads to the plot's card.
Tap(team, "closeButton")
Tap(page, card .. "btnStar")
Tap("PlotWarningWindow", "OKButton2")
Refuse("CGPlotInstanceFightResult")
Tap(team, "start")
WaitFor("BattleUIWindow")
WaitFor("WarningWindow", 200)
WaitFor(team)
assert(#Requests("CGPlotInstanceFightResult") == 2)
