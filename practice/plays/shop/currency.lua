-- A store with two currencies asks which one is wanted, until the player has chosen.
local shop = require "steps.shop"
local page, choice = shop.page, "ChooseCurrency"
require "sdk.steps.publisher".Enter("IOSVarnelSDK")
Tap("MainCityWindow", "MainView/ShopButton")
WaitFor(page)
Wait(1)

shop.Choose("充值")
Until(function() return Shown(page, choice) end)
Shot("shop-currency")
Back()
assert(Shown(page) and not Shown(page, choice))

Tap(page, "shop1List/0")
shop.Choose("充值")
Tap(page, choice .. "/moneyType1")
Tap("WarningWindow", "OKButton2")
Until(function() return not Shown(page, choice) end)
Tap(page, "shop1List/0")
shop.Choose("充值")
Expect(page, shop.Shelf("rechargeList/0/price"), "HK$8")
assert(not Shown(page, choice))
