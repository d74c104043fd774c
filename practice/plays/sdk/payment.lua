-- However a payment ends, the shop takes the next order.
local shop, purse = require "shop.steps.shop", require "steps.purse"
require("steps.publisher").Enter("AndriodSDK")
Tap("MainCityWindow", "MainView/ShopButton")
WaitFor(shop.page)
shop.Choose("充值", "累计充值")
Tap(shop.page, shop.Shelf("now"))
local function Buy()
  Wait(3)
  Tap(shop.page, shop.Shelf("rechargeList/0"))
end

PhoneAnswer("pay", "Pay", -200, "{}")
Buy()
shop.Toast("充值已取消")

PhoneAnswer("pay", "Pay", 300, "<html>")
Buy()
shop.Toast("充值没有成功_300")

PhoneFails("pay")
ExpectError("the payment does not begin")
Buy()
shop.Toast("充值没有成功")
assert(purse.Held(purse.pearls) == 0)

Buy()
shop.TakeReward()
assert(purse.Held(purse.pearls) == 60)
assert(not Script "return ServerDataManager.Instance.payData.CurOrderInfo ~= nil")

assert(#PhoneCalls("pay") == 4)
for _, values in ipairs(PhoneCalls("pay")) do assert(#values == 12 and values[1] == 70001 and values[5] == 600) end
