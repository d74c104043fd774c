-- A skin is bought in its own popup, and then stands last, without a price.
local shop, purse = require "steps.shop", require "steps.purse"
local page, popup, skins = shop.page, "HeroFashionWindow", shop.Shelf("goodsListSkin")
shop.Enter()
local pearls = purse.Held(purse.pearls)
shop.Choose("衣坊")
Expect(page, skins .. "/0/name", "桃花雪")
assert(Page(page, skins .. "/0", "cost") == "two" and Page(page, skins .. "/1", "cost") == "one")
Shot("shop-skins")

Tap(page, skins .. "/0")
Tap(popup, "cmptSkin/buy")
Tap("PropsConfirmationWindow", "OKButton2")
Until(function() return purse.Held(purse.pearls) == pearls - 120 end)
Wait(2)
repeat -- past the new skin's show
  Back()
  Wait(1)
until Shown(page) and not Shown(popup)
Expect(page, skins .. "/1/name", "桃花雪")
assert(Page(page, skins .. "/1", "cost") == "owned")

Script("UIManager.Instance:GotoBuyEntrance(43002002, 43002002)")
WaitFor(popup)
