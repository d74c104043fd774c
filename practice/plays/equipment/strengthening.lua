-- Feeding a piece: refused, failed, and at last risen.
local hero = require "steps.heroPage"
local wearer = Script[[return LocalizedDataTool.GetString(ServerDataManager.Instance.heroData:GetNormalHeroList()[1].heroMain.name)]]
for row = 0, Count(hero.page, hero.list) - 1 do
  hero.Pick(row)
  if Text(hero.page, "HeroInfoComponent/HeroName") == wearer then break end
end
Tap(hero.page, "EquipmentButton2")

local page, feed = "EquipmentStrengthenWindow", "sellBag/equipList2"
local purse = require "steps.purse"
local function Enter()
  Tap(hero.page, "DetailComponent/equipPage/EquipmentColumn0")
  Tap("EquipTipWindow", "curEquip/upgrade")
  WaitFor(page)
end

Enter()
Expect(page, "haveNum", "17")
Tap(page, "btnStart")
Expect("PopWarningWindow", "WarningText", "请先选择强化材料")
Tap(page, feed .. "/0")
Tap(page, feed .. "/1")

-- A long press tells of a piece, and leaves the choice as it is.
WaitGone("PopWarningWindow")
for _, piece in ipairs{feed .. "/2", "equiList/0"} do
  Hold(page, piece, 1)
  WaitFor("EquipTipWindow")
  Back()
  WaitGone("EquipTipWindow")
end
Expect(page, "expBar/bar1/title", "110%")
Expect(page, "n55", "200")
Shot("strengthening")

local gold = purse.Held(purse.gold)
Refuse("CGLevelUpEquip")
Tap(page, "btnStart")
Wait(4)
Tap(page, feed .. "/2")
Expect(page, "n55", "300")
Tap(page, "equiList/2")
Expect(page, "n55", "200")
assert(not Shown(page, feed .. "/2/multSelect"))
Tap(page, "btnStart")
Expect(page, "equiFocus/item/level", "+1")
Expect(page, "haveNum", "15")
assert(purse.Held(purse.gold) == gold - 200 and Count(page, "equiList") == 0)

-- A failed attempt leaves nothing chosen unseen.
Tap(page, feed .. "/0")
Push("GCLevelUpEquipRET", {})
Expect(page, "n55", "0")
assert(not Shown(page, feed .. "/0/multSelect"))

-- The order and its controls begin anew; materials first is remembered.
Tap(page, "BtnOrder")
assert(Page(page, feed .. "/0", "star") == "2")
Tap(page, "btnReturn")
Enter()
assert(Page(page, feed .. "/0", "star") == "1" and not Selected(page, "BtnOrder"))
Tap(page, "btnselect")
Back()
Enter()
Tap(page, feed .. "/0")
Tap(page, feed .. "/1")
Tap(page, feed .. "/12")
Tap(page, feed .. "/2")
Expect("PopWarningWindow", "WarningText", "所选材料已足够升到最高等级")
Tap(page, "btnStart")
Expect(page, "equiFocus/item/level", "+6")
Expect(page, "expBar/bar1/title", "100%")
Shot("strengthened")
local materials = Requests("CGLevelUpEquip")[3].feeditems
assert(#materials == 2 and materials[1].num == 2 and materials[2].id == 52000002)
