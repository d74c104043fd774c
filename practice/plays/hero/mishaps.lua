-- Growing survives a second tap, silence, a late bill and a cut connection.
local hero, purse = require "steps.heroPage", require "steps.purse"
local page, bench, awaken = hero.page, "UpgradeButton/", "DetailComponent/awakePage/AwakeBtn"

-- A push lifts the waiting screen while the reply is still to come.
local function TapTwiceUnanswered(button, request)
  Silence(request)
  Tap(page, button)
  Push("GCAttrRefresh", {attr = {stamina = 1}})
  Tap(page, button)
  Wait(1)
  assert(#Requests(request) == 1)
end

hero.Pick(5)
Tap(page, "DevelopButton")
hero.Pick(11)
TapTwiceUnanswered(bench .. "n7", "CGHeroLevelUp")
Push("GCAttrRefresh", {attr = {gold = 77000}})
Expect(page, "GoldCom/Num", "77000")
hero.Back()

Tap(page, "DetailedButton")
Tap(page, "DetailComponent/AwakenButton")
Tap(page, "DetailComponent/awakePage/awakeMaterialList/1")
Tap("SynthesisWindow", "SynthesisButton")
Wait(3)
Tap("SynthesisWindow", "closeButton")
TapTwiceUnanswered(awaken, "CGHeroAwake")
Wait(tonumber(Script[[return DataManager.Instance.constantDataSet.constantDatas:Find("send_timeout").value]]))

-- Now it may be asked again. The answer may give the new form a guid of its own.
Silence("CGHeroAwake")
Tap(page, awaken)
Until(function() return #Requests("CGHeroAwake") == 2 end)
Push("GCHeroAwakeRET", {result = 0, hero = {config_id = 21011, guid = 990, level = 1, star_level = 1}})
WaitFor("AwakeShowWindow")
assert(purse.Heroes() == 15)

Cut()
purse.Reconnect()
Expect(page, "HeroInfoComponent/HeroName", "九尾青璃")
