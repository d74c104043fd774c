-- What was claimed though the answer was lost is not offered again, neither on a page nor in a popup.
local Guide, purse = require "steps.guide", require "steps.purse"
local city, page, carnival = "MainCityWindow", "ActivityWindow", "CarnivalWindow"
local function Lose(request, window, button)
  Cut(request, true)
  Tap(window, button)
  purse.Reconnect()
end

require "steps.login"("pupil")
Guide.Pass()
Guide.TapThrough("SoftGuideDialogWindow")
Tap("MailWindow", "close")

Tap(city, "MainView/NewsButton/btnNews")
Tap(page, "activitiesTab")
Expect(page, "entry/name", "点灯签到")
Lose("CGGetActivityRewards", page, "entry/claim")
Shot("activity-claimed")
assert(Shown(page, "entry/name") and not Shown(page, "entry/claim"))
Tap(page, "BtnClose")
if Shown("FaceAnnocementWindow") then Tap("FaceAnnocementWindow", "btnClose") end

Tap(city, "MainView/CarnivalButton")
Lose("CGCommitMission", carnival, "missionList/0/rewardButton")
Shot("carnival-claimed")
assert(Page(carnival, "missionList/3", "state") == "claimed")
Tap(carnival, "btnClose")
