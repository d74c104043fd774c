-- The older cabinet, with a relic that is worn outside the slot of its part; and the price of an entry.
require "steps.login"("veteran")
WaitFor("MainCityWindow")
local cabinet = "HalidomBagWindow"

local function Confirmed()
  ForgetRequests()
  Tap(cabinet, "cirfirmButton")
  Until(function() return not Shown(cabinet, "cirfirmButton") end)
  local ids = {}
  for slot, relic in ipairs(Requests("CGSecretAreaEquipHalidom")[1].halidombox) do ids[slot] = relic.id or 0 end
  return table.concat(ids, " ")
end

Script[[ServerDataManager.Instance:SendSecretAreaEquipHalidom{{id = 102}, {id = 101}, {}, {}, {}, {id = 103}}]]
Wait(0.5)
Open(cabinet)

-- Unloading empties the slot that was tapped.
Tap(cabinet, "Btn_Num1/unloadButton")
assert(Confirmed() == "0 101 0 0 0 103")

-- Equipping takes the relic out of the slot that it was in.
Tap(cabinet, "halidomList/2")
assert(Page(cabinet, "Btn_Num3", "show") == "fill")
Tap(cabinet, "Btn_Num3")
Shot("secret-older-cabinet")
assert(Confirmed() == "0 101 103 0 0 0")

Tap(cabinet, "partTagList/2")
Expect(cabinet, "HalidomNum", "1")
Tap(cabinet, "halidomList/0")
assert(Page(cabinet, "Btn_Num2", "show") == "replace")
Tap(cabinet, "Btn_Num2")
assert(Page(cabinet, "halidomList/0", "state") == "worn")
Tap(cabinet, "cancelButton")
assert(Page(cabinet, "halidomList/0", "state") == "spare")
Tap(cabinet, "closeButton")

Open("SecretAreaEntranceWindow")
Script[[UIManager.Instance:GetCurPageWindow():OnAddOpenTime()]]
Expect("BuySecretAreaTimeWindow", "titleTimes", "剩余次数 1/3")
Tap("BuySecretAreaTimeWindow", "btnOk")
Shot("secret-entries")
Tap("BuySecretAreaTimeWindow", "close")
WaitGone("BuySecretAreaTimeWindow")
