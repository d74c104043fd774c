-- Growing survives silence, a late bill, a late answer and a cut connection.
local hero, purse = require "steps.heroPage", require "steps.purse"
local page, bench, awaken = hero.page, "UpgradeButton/", "DetailComponent/awakePage/AwakeBtn"

hero.Pick(5)
Tap(page, "DevelopButton")
hero.Pick(11)
local gold = Text(page, "GoldCom/Num")
Silence("CGHeroLevelUp")
Tap(page, bench .. "n7")
Push("GCAttrRefresh", {attr = {gold = 77000}})
Expect(page, "GoldCom/Num", "77000")
purse.Reconnect()
Expect(page, "GoldCom/Num", gold)
hero.Back()

Tap(page, "DetailedButton")
Tap(page, "DetailComponent/AwakenButton")
Tap(page, "DetailComponent/awakePage/awakeMaterialList/1")
Tap("SynthesisWindow", "SynthesisButton")
Wait(3)
Tap("SynthesisWindow", "closeButton")

-- The answer may give the new form a guid of its own.
Silence("CGHeroAwake")
Tap(page, awaken)
Until(function() return #Requests("CGHeroAwake") == 1 end)
Push("GCHeroAwakeRET", {result = 0, hero = {config_id = 21011, guid = 990, level = 1, star_level = 1}})
WaitFor("AwakeShowWindow")
assert(purse.Heroes() == 15)

Cut()
purse.Reconnect()
Expect(page, "HeroInfoComponent/HeroName", "九尾青璃")
