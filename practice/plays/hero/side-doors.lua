-- What lies beside the hero page: the skins' shop, larger bags, and what only scripts ask of it.
local hero = require "steps.heroPage"
local page, skins, tab = hero.page, "HeroFashionWindow", "DetailComponent/equipPage/"
local function OnPage(code) return Script("local page = UIManager.Instance:GetCurPageWindow() " .. code) end

Tap(page, "fashionButton")
assert(not Shown(skins, "touchPrevious"))
Tap(skins, "touchNext")
Tap(skins, "touchPrevious")
Expect(skins, "cmptSkin/title", "云翎")
Wait(1)
for card = 1, 2 do
  Drag(skins, "cmptSkin/skinCardList/skinCardList/" .. card, -150, 0)
  Wait(1)
end
Tap(skins, "cmptSkin/shopBuy")
WaitFor("ShopWindow")
Wait(2)
Until(function()
  if Shown("ShopWindow") then Back() end
  Wait(1)
  return Shown(page)
end)
Expect(skins, "cmptSkin/title", "云翎")
hero.Back()

Tap(page, "HeroBagCompone/n24")
Tap("BagextensionWindow", "OK")
Expect(page, "HeroBagCompone/MaxNum", "80")

-- The equipment bag is filled to the brim, and then extended.
Script[[
  local bag = ServerDataManager.Instance.bagData
  for guid = 9001, 9100 - #bag:GetAllEquip() do bag:UpdateEquipList{{guid = guid}} end]]
Tap(page, "EquipmentButton2")
Wait(3)
Tap(page, tab .. "n95/equipJewelry")
Shot("hero-bag-full")
Tap(page, tab .. "SellButton")
Tap(page, tab .. "ReturnButton")
Tap(page, tab .. "n95/addButton")
Tap("BagextensionWindow", "OK")
Expect(page, tab .. "n95/equipNum3", "120")
assert(not Shown(page, tab .. "SellButton"))
OnPage "page.selectPart = 1"
assert(Shown(page, tab .. "n95/equipList/1/equipment"), "the crowns of both suits")
hero.Back()

-- The two plain questions, in place of the bench's own.
hero.Pick(5)
Tap(page, "DevelopButton")
hero.Pick(14)
assert(not OnPage "return page:IsOverSpHero()")
local function Ask() OnPage "page:ShowConfirmWindow(true, function() page:OnCheckRareHeroLevelUp() end)" end
Ask()
hero.Back()
assert(Shown(page, "UpgradeButton") and not Shown(page, "ConfirmPopups"), "the key closes only the question")
Ask()
Shot("hero-own-question")
Tap(page, "ConfirmPopups/Againbutton")
Tap("HeroEquiReplaceWindow", "uninstall")
Expect(page, "GradePromotion/UpValue", "2")
assert(Requests("CGHeroLevelUp")[1].optequiptype == 2)

-- The same about heroes that the script names.
local head, food = table.unpack(Script [[
  local heroes = ServerDataManager.Instance.heroData:GetNormalHeroList()
  local head, food = heroes[1], heroes[#heroes]
  HeroDevelopDataMange.OnCheckRareHeroStartUp(head:GetGUID(), {food:GetGUID()}, {food})
  return {head:GetGUID(), food:GetGUID()}]])
Until(function() return #Requests("CGHeroStarUp") == 1 end)
local sent = Requests("CGHeroStarUp")[1]
assert(sent.starupheroid == head and sent.feedheroes[1] == food and sent.optequiptype == 0)
