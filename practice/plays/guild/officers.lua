-- Muting a member and lifting it, handing the guild over, and taking it back from a president who stays away.
local Social = require "steps.social"
local page, info, card, menu = Social.page, Social.info, Social.card, "PlayerInfoWindow"
local appoint, punish = 2, 3
local function Manage(option)
  ForgetRequests()
  Tap(page, info .. "listMember/1")
  Tap(menu, "groupMenu/listOption/" .. option)
  Tap(menu, "groupMenu/guildMangeList/0")
end
local function Confirm()
  Tap("WarningWindow", "selectButton")
  Tap("WarningWindow", "OKButton2")
end

Social.Enter("veteran")
Social.Found("长明灯")

-- A member's line marks the way into the guild's channel.
local strip = Social.own .. "chat/ChatUIBtn"
Push("GCChatRET", {chattype = 3, content = "到齐了吗", playerinfo = {guid = 9006, name = "听雨"}})
Until(function() return Page(page, strip, "red") == "show" end)
Tap(page, strip)
Expect("ChatWindow", "talkList/0/content", "到齐了吗")
Tap("ChatWindow", "FoldBtn")
WaitGone("ChatWindow")

for _, ban in ipairs {1, 0} do
  Manage(punish)
  assert(Social.Last("CGSetGuildMemberBanSpeak").ban == ban)
  Wait(1)
end

local heir = Text(page, info .. "listMember/1/name")
Manage(appoint)
Confirm()
Expect(page, card .. "textPresidentName", heir)
Wait(1)
assert(not Shown(menu) and not Shown(page, card .. "btnEditName") and not Shown(page, info .. "btnBecomePresident"))

Push("GCGuildMemberListRET", {memberinfo = {{guid = 9006, name = heir, role = 1, last_logout_time = 1}}})
Tap(page, info .. "btnBecomePresident")
Confirm()
Expect(page, card .. "textPresidentName", "云中客")
