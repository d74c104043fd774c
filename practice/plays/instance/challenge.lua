-- A challenge level is won and tried again.
local Modes = require "steps.modes"
local page, team = "ChallengeInstanceWindow", "NormalPVETeamWindow"

Modes.Enter("n12", page)
Tap(page, "instanceList/1")
Modes.Toast("LEVEL_LOCK_WARNING2", 20, 12)
assert(Selected(page, "instanceList/0") and Selected(page, "levelList/0"))
Tap(page, "levelList/1/lockBtn")
Modes.Toast("FRONT_STAGE_LOCK")
Shot("challenge")
assert(Script [[
  local levels = UIManager.Instance:GetCurPageWindow().ui:Child("levelList")
  local open, locked = levels:Child("0"), levels:Child("1")
  for _, entry in ipairs {open, locked} do
    entry:Scale({x = 0.5, y = 0.5})
    ChallengeLevelComponent.CheckChangScale(entry)
  end
  local scales = {open:Scale().x, locked:Scale().x}
  open:Scale({x = 1, y = 1})
  AwakeLevelComponent.SelectThis(open)
  return scales[1] == 0.5 and scales[2] == 1]])
assert(Shown(page, "levelList/0/Select") and not Shown(page, "levelList/1/Select"))

Tap(page, "startOne")
Tap(team, "start")
Modes.Fight("TryAgain")
Expect(team, "name", "一层")
local request = Requests("CGEnterChallengeInstance")[1]
assert(request.instanceId == 301 and request.levelInfoId == 30101)

Tap(team, "closeButton")
WaitFor(page)
assert(Page(page, "levelList/0", "state") == "pass" and Selected(page, "levelList/1"))
Wait(1)
assert(not Shown(team), "it is tried again only once")

-- A shared challenge leads to the rooms of its level.
Tap(page, "instanceList/2")
assert(not Shown(page, "startOne"))
Tap(page, "startMultiple")
Expect("PreRoomPlatformWindow", "title", "夜巡竹林-双人")

Script "UIManager.Instance:GetCurPageWindow():OpenChallengeTypeByIndex(2)"
assert(Selected(page, "instanceList/2"))
Script "UIManager.Instance:GetCurPageWindow():OpenChallengeTypeByIndex(99)"
assert(Selected(page, "instanceList/0"))
