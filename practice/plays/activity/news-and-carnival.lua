-- The city's news board leads to its announcement; the carnival's mission takes the dot off its building.
local Guide, TakeReward = require "steps.guide", require "steps.reward"
local city, page = "MainCityWindow", "ActivityWindow"

require "steps.login"("pupil")
Guide.Pass()
Guide.TapThrough("SoftGuideDialogWindow")
Tap("MailWindow", "close")

Until(function() return Shown(city, "MainView/NewsButton/picLoader") end)
Wait(2) -- for the other news' picture
Tap(city, "MainView/NewsButton/btnRight")
Shot("news-board")
Tap(city, "MainView/NewsButton/btnNews")
Expect(page, "entry/name", "灯会将至")
Shot("announcements")
assert(Shown(page, "announcementsTab/redDot") and not Shown(page, "postersTab/redDot"))
assert(Shown(page, "entries/0/redDot") and not Shown(page, "entries/1/redDot"))
Tap(page, "entries/0")
Until(function() return not Shown(page, "entries/0/redDot") end)
assert(not Shown(page, "announcementsTab/redDot"))

Tap(page, "activitiesTab")
Expect(page, "entry/name", "点灯签到")
Shot("activities")
Tap(page, "entry/claim")
TakeReward()
assert(not Shown(page, "entry/claim"))
Tap(page, "BtnClose")
Tap("FaceAnnocementWindow", "btnClose")

assert(Shown(city, "MainView/CarnivalButton/redDot"))
Tap(city, "MainView/CarnivalButton")
WaitFor("CarnivalWindow")
Shot("carnival")
Tap("CarnivalWindow", "missionList/0/rewardButton")
TakeReward()
assert(Page("CarnivalWindow", "missionList/3", "state") == "claimed", "what is done goes last")
Tap("CarnivalWindow", "missionList/0/goButton")
WaitFor("GachaMainWindow")
Tap("GachaMainWindow", "fanhui")
assert(not Shown(city, "MainView/CarnivalButton/redDot"))

-- Pictures that were lost are asked for again once the player is back in the city.
local lost = Script [[
  local pictures, lost = NetLoadManager.Instance, 0
  for _, news in ipairs(ServerDataManager.Instance.serverActivityData:GetActivityNews()) do
    pictures:UnLoadTexture(pictures:TryGetActivityTexture(news.annData.picurl))
    lost = lost + 1
  end
  return lost]]
assert(lost > 0)
Open "ShopWindow"
Back()
Until(function() return not Shown(city, "MainView/NewsButton/picLoader") end)
Until(function() return Shown(city, "MainView/NewsButton/picLoader") end)
