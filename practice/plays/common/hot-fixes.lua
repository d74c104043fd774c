-- A hot-fix asks before heroes are fed. The player refuses, loses the connection over the question, and agrees in the end.
Script [[
Override("ServerHeroData", "InitCollectDataFromServer", function(heroes, reply) heroes:InitCollectDataFromServer(reply) end)
Override("ServerDataManager", "SendMsgHeroLvUp", function(self, ...)
  local given = table.pack(...)
  UIManager.Instance:ShowWarning("Really feed them?", function() self:SendMsgHeroLvUp(table.unpack(given, 1, given.n)) end)
end)]]
local hero = require "steps.heroPage"
local page, feed = hero.page, "UpgradeButton/n7"
local function Sent() return #Requests("CGHeroLevelUp") end
assert(Script "return #ServerDataManager.Instance.heroData.heroCollectList" > 0)

hero.Pick(5)
Tap(page, "DevelopButton")
hero.Pick(11)
hero.Pick(12)
Tap(page, feed)
Expect("WarningWindow", "Des", "Really feed them?")
Tap("WarningWindow", "CancelButton")

Tap(page, feed)
Expect("WarningWindow", "Des", "Really feed them?")
Cut()
Tap("WarningWindow", "OKButton2")  -- of the question that has come on top: whether to connect again
WaitGone("WarningWindow")
assert(Sent() == 0)

Tap(page, feed)
Tap("WarningWindow", "OKButton2")
Expect(page, "GradePromotion/UpValue", "3")
assert(Sent() == 1)
