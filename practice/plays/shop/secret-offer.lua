-- The offer that follows ten draws is the shop's first tab until it is bought.
local shop, purse = require "steps.shop", require "steps.purse"
local page, question = shop.page, "CheckSecretBuyCurrency"
require "steps.login"("veteran")
Tap("MainCityWindow", "MainView/LuckyButton")
local pearls = purse.Held(purse.pearls)
Tap("GachaMainWindow", "LuckydrawButtonPlus")
Tap("GachaResultWindow", "btnSkip")
Tap("GachaMultResultWindow", "btnClose")
Tap("ShopSecretWindow", "btnClose")
Tap("GachaMainWindow", "fanhui")
Until(function() return Shown("MainCityWindow", "MainView/ShopButton/limitTime") end)

Tap("MainCityWindow", "MainView/ShopButton")
Expect(page, "shop1List/0", "神秘货郎")
assert(Text(page, shop.Shelf("shopsecret/time")):find("^01:59:"))
Shot("shop-secret")
Tap(page, shop.Shelf("shopsecret/btnYuanbao"))
assert(Count(question, "listLingshi") == 1)
Shot("shop-secret-currency")
Tap(question, "CancelButton")
shop.TakeReward()
assert(Requests("CGSecretShopBuy")[1].level == 1 and purse.Held(purse.pearls) == pearls - 120)

Tap("MainCityWindow", "MainView/ShopButton")
Expect(page, "shop1List/0", "杂货铺")
assert(not shop.Tab("shop1List", "神秘货郎"))
