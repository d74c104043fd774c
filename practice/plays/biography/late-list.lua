-- Until the client knows which runs are in progress, "start" begins none over them.
local Plot = require "steps.plot"
local list, dialog = Plot.list, Plot.dialog
Plot.OpenList()
Tap(list, "start")
Plot.ToTheFork()
Restart()

require "steps.login"()
WaitFor("MainCityWindow")
Wait(1)
Silence("CGPlotInstanceInfo")
Open(list)
Wait(0.3)
Push("GCAttrRefresh", {attr = {currency_1 = 9}})  -- which lifts the waiting screen
Tap(list, "poltPicSmallList/1")
ForgetRequests()
Tap(list, "start")
Tap("PlotWarningWindow", "OKButton2")
Plot.At("options")
assert(#Requests("CGPlotInstanceStart") == 0)
