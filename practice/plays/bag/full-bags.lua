-- Both bags are full before a start: the player is asked twice, and buys a larger bag in place of starting.
require "steps.login"("hoarder")
require("steps.story").Continue()

local full, extension = "HeroEquiBagExtendWindow", "BagextensionWindow"
-- As if both bags were still full.
local function Start() Script("ServerDataManager.Instance:CheckBagList({true, true}, function() started = true end)") end

local function AskToExtend(start)
  (start or Start)()
  assert(Page(full, "", "tag") == "hero")
  Tap(full, "btnCont")
  Until(function() return Page(full, "", "tag") == "equip" end)
end

for step, offer in ipairs {{100, 120, 50}, {120, 140, 100}, {140, 160, 150}} do
  AskToExtend(step == 1 and function() Tap("NormalPVETeamWindow", "start") end)
  if step == 1 then Shot("bag-full") end
  Tap(full, "btnExtend")
  Expect(extension, "before", tostring(offer[1]))
  Expect(extension, "after", tostring(offer[2]))
  Expect(extension, "OK/cost/title", tostring(offer[3]))
  if step == 1 then
    Shot("bag-extension")
    Refuse("CGExtendEquipBag")
    Tap(extension, "OK")
    WaitFor("PopWarningWindow")
    ForgetRequests()
  end
  Tap(extension, "OK")
  WaitGone(extension)
  assert(#Requests(1527) == step)
end
assert(not Script("return started") and #Requests("CGEnterScene") == 0)
WaitFor("MarqueeWindow")  -- the server tells everybody

Script("UIManager.Instance:GotoBuyExternBag(2)")
Expect(extension, "after", "160")
assert(not Enabled(extension, "OK"))
Wait(2)
Shot("bag-at-most")
Back()

Script("UIManager.Instance:GotoBuyExternBag(1)")  -- the same popup, out of the pool
Expect(extension, "after", "80")
Expect(extension, "number", "980")
Tap(extension, "OK")
WaitGone(extension)
assert(#Requests(1509) == 1)

AskToExtend()
assert(Page(full, "", "extend") == "no")
Back()
assert(not Script("return started"))
AskToExtend()
Tap(full, "btnCont")
assert(Script("return started"))

Start()
Tap(full, "btnToClean")
WaitFor("HeroDevelopWindow")
assert(not Shown(full))
