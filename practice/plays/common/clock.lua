-- What the clock changes, the open page changes too: a day turns, a sale begins, an offer runs out.
local city, map, awakening, tower = "MainCityWindow", "MainMapWindow", "AwakeWindow", "InfiniteTowerWindow"
local function Clock(day, time)
  local hour, minute, second = time:match "(%d+):(%d+):(%d+)"
  local january = 1767196800  -- in the server's zone
  Push("GCAttrRefresh", {attr = {timestamp = january + (day - 1) * 86400 + hour * 3600 + minute * 60 + second}})
  Wait(0.5)
end
local function Home() Script "UIManager.Instance:BackMainCity()" WaitFor(city) Wait(1) end
local function OnMap(entrance, page)
  Tap(city, "MainView/GamePlayButton")
  Tap(map, "Cetiao/n10/" .. entrance)
  WaitFor(page)
  Wait(1)
end

require "steps.login"("veteran")
WaitFor(city)

-- The weekend's awakening opens at midnight.
Clock(9, "23:59:50")
OnMap("n10", awakening)
assert(Page(awakening, "instanceList/2", "state") == "lock")
local choice = "levelList/0"
Tap(awakening, choice)
assert(Selected(awakening, choice) and not Selected(awakening, "levelList/1"))
Until(function() return Page(awakening, "instanceList/2", "state") == "unlock" end, 15)
assert(Selected(awakening, choice))
Home()

-- The tower's month ends at five, and then everybody begins anew.
Clock(32, "04:58:50")
OnMap("n2", tower)
Expect(tower, "refeshComponent/time", "00:01")
ForgetRequests()
Wait(72)
Expect(tower, "refeshComponent/time", "28天后重置")
assert(#Requests("CGGetInfiniteTowerInfo") == 1)
