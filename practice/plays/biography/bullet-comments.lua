-- Bullet comments that are switched on during a plot's line fly there, and end with the page.
local Plot = require "steps.plot"
Plot.OpenList()
Tap(Plot.list, "start")
Plot.At("picture")
Script "DanmuManager.Instance.Enable = true"
WaitFor("DanmuWindow")
Tap(Plot.dialog, "back")
WaitGone("DanmuWindow")
