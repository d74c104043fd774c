-- A long horn line scrolls in the city. A player without a horn is shown the way to the shop.
local chat, city, line = "ChatWindow", "MainCityWindow", "ChatPanel/hornList/0/hornText"
local function Horn(words, sender) Push("GCChatRET", {chattype = 5, content = words, playerinfo = sender}) end
require "steps.login"("wayfarer")
WaitFor(city)
Wait(6)
Horn(("今晚灯市见"):rep(6), {guid = 9006, name = "听雨", portrait = 64000002, level = 9})
Wait(2)
Shot("horn-strip")
Horn("好", {guid = 9007, name = "半盏茶"})
Expect(city, line, "好")
Expect(city, "ChatPanel/Name", "半盏茶")

-- What others say is no answer to the player's own horn.
Silence("CGChat")
Script "GameEngine.Instance:Send('GameMessage_CGChat', {chattype = 5, content = '灯市'})"
Horn("好", {guid = 9007, name = "半盏茶"})
Wait(0.5)
assert(Shown("TurningWaitWindow"))
Push("GCChatRET", {result = 1})
WaitGone("TurningWaitWindow")

-- An answer goes to what was said on its channel, though the server has never given back an earlier line.
for _, channel in ipairs {1, 5} do
  Silence("CGChat")
  Script(('GameEngine.Instance:Send("GameMessage_CGChat", {chattype = %d, content = "灯市"})'):format(channel))
  Wait(0.5)
end
Horn("灯市", {guid = Script "return GameEngine.Instance:GetSelfGuid()"})
WaitGone("TurningWaitWindow", 5)

-- After a horn without a sender the next has its head again.
Tap(city, "ChatPanel/ChatUIBtn")
Horn("nobody")
Expect(chat, "HornPopup/name", "")
Horn("again", {guid = 9006, name = "听雨"})
Expect(chat, "HornPopup/Content", "again")
assert(Shown(chat, "HornPopup/HeroIcon"))

Tap(chat, "talkList/1")
WaitFor("TipHeroCardWindow")
Back()
Push("GCChatRET", {chattype = 0, content = "1005", params = {"50000101", "0", "12"}, playerinfo = {guid = 9006, name = "听雨"},
                   equip = {id = 50000101, star = 1, level = 12, quality = 3}})
Tap(chat, "talkList/3")
WaitFor("EquipTipWindow")
Shot("chat-equipment")
Back()

local horn = Script("return ConstantDataTool.GetIntVal('horn_id')")
Push("GCChatRET", {items = {{id = horn, nums = 0}}})
Expect(chat, "HornBtn/num", "0")
Tap(chat, "HornBtn")
assert(not Selected(chat, "HornBtn"))
Shot("horn-buy")
Tap(chat, "BuyHornPopup/BuyBtn")
WaitFor("ShopWindow")
assert(not Shown(chat))
