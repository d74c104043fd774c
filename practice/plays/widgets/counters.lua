-- The tips of the city's counters.
require "steps.login"("veteran")
local counters = "PlayerInformation/resourceBar/resourceComponentList/"
local function Counter(pattern)
  for row = 0, Count("MainCityWindow", counters) - 1 do
    if Text("MainCityWindow", counters .. row .. "/title"):find(pattern) then return counters .. row end
  end
end
WaitFor("MainCityWindow")

Tap("MainCityWindow", Counter("^86400$") .. "/icon")
Expect("TipItemWindow", "num", "86400")
Shot("tip-item")
TapAt(100, 600)
WaitGone("TipItemWindow")

Tap("MainCityWindow", Counter("/") .. "/touch")
local function Times()
  return Text("TipStrengthTimeWindow", "StrengthTip/NextTimeNum"), Text("TipStrengthTimeWindow", "StrengthTip/AllTimeNum")
end
Shot("tip-stamina")
local nextPoint, full = Times()
assert(nextPoint ~= "" and full ~= "" and nextPoint ~= full)
Wait(2)
assert(Times() ~= nextPoint, "it counts down")
TapAt(640, 400)
WaitGone("TipStrengthTimeWindow", 1)
