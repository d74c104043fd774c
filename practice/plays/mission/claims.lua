-- A daily mission fills the day's activity and opens a chest; a mission of the guide opens the next group.
local TakeReward = require "steps.reward"
local page, info = "MissionWindow", "MissionGuideInfoWindow"
local function Gold() return Script "return ServerDataManager.Instance.playerData.playerData.gold" end

require "steps.login"("veteran")
Tap("MainCityWindow", "MainView/MissionButton")
Expect(page, "missionList/0/name", "每日巡山")
Shot("missions-daily")
Tap(page, "activeBox1")
WaitFor("BoxShowWarningWindow")
Back()
Tap(page, "missionList/0/rewardButton")
TakeReward()
assert(Gold() == 87400)
Expect(page, "activeValue", "30")
Expect(page, "missionList/0/name", "逛灯市")
Push("GCAttrRefresh", {attr = {gold = 999999999}})
Wait(0.2)
Tap(page, "activeBox1")
Expect("PopWarningWindow", "WarningText", "铜钱已经装不下了")
Push("GCAttrRefresh", {attr = {gold = 87400}})
WaitGone("PopWarningWindow")
Tap(page, "activeBox1")
TakeReward()
assert(#Requests("CGOpenMissionBox") == 1 and Page(page, "activeBox1", "state") == "opened")
assert(not Shown(page, "everydayButton/redDot"))

-- What changes while the page waits beneath another is there on the way back, and later changes too.
Open("StoryMainWindow")
Push("GCPushMissionDataRET", {missionInfo = {{id = 103, status = 3, parameters = {1}}}})
Tap("StoryMainWindow", "returnButton")
Expect(page, "missionList/0/name", "照顾生意")
Push("GCPushMissionDataRET", {missionInfo = {{id = 103, status = 2}}})
Expect(page, "missionList/0/name", "逛灯市")
assert(Value(page, "missionList/1/missionProgress") == 0)

Tap(page, "growupButton")
Expect(page, "growmissionList/0/name", "灯火渐明")
Shot("missions-growth")
Tap(page, "guideButton")
Shot("missions-groups")
Tap(page, "GuideComponent/guide2")
Expect("PopWarningWindow", "WarningText", "完成掌灯入门的「第一步」后开启")
WaitGone("PopWarningWindow")

local slots = "guideMission/guideMissiongroup/"
Tap(page, "GuideComponent/guide1")
Shot("missions-group")
assert(Page(page, slots .. "mission2", "state") == "locked" and Page(page, slots .. "line0", "state") == "light")
Tap(page, slots .. "mission1")
Shot("missions-info")
Tap(info, "rewardButton")
TakeReward()
assert(Page(page, slots .. "mission2", "state") == "ready")

-- The second group has one mission, and its second slot keeps nothing of the first group's.
Back()
Tap(page, "GuideComponent/guide2")
Expect(page, slots .. "mission1/name", "竹林深处")
assert(Page(page, slots .. "line0", "state") == "lock")
Tap(page, slots .. "mission2")
Wait(0.5)
assert(not Shown(info))
