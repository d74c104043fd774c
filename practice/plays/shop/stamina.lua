-- The plus beside the city's stamina sells three portions at the first price.
local purse = require "steps.purse"
local popup = "QuickPurchaseWindow"
require "steps.login"("veteran")
WaitFor("MainCityWindow")
local jade, stamina = purse.Held(purse.jade), purse.Held(purse.stamina)
Tap("MainCityWindow", "PlayerInformation/resourceBar/resourceComponentList/2/buyButton")
for bought = 1, 3 do
  Tap(popup, "btnOk")
  Expect(popup, "already", tostring(bought))
end
Expect(popup, "number", "50")
assert(purse.Held(purse.jade) == jade - 60 and purse.Held(purse.stamina) == stamina + 180)
