-- Stamina that is bought on the story's page, and stamina that comes back by itself, show there at once.
local page, counter = "StoryMainWindow", "resourcesComponent"
require "steps.login"("veteran")
WaitFor("MainCityWindow")
Wait(5)
Open(page)
Expect(page, counter, "60/82")
Tap(page, counter .. "/buyButton")
Tap("QuickPurchaseWindow", "btnOk")
Expect(page, counter, "120/82")
Push("GCAttrRefresh", {attr = {stamina = 10}})
Expect(page, counter, "10/82")
Wait(400)
Expect(page, counter, "11/82")
