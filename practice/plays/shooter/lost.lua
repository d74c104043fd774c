-- A hero who never moves loses. The next game begins afresh, and can be left at any time.
local shooter = require "steps.shooter"
local Ask = shooter.Ask

require "steps.login"("veteran")
shooter.Enter()
Until(function() return Ask("mainAvatar.hp") == 0 end, 120)
Wait(1.8)
assert(not Shown(shooter.popup) and Ask("totalScore") > 0)
Wait(0.4)
assert(Shown(shooter.popup))
Expect(shooter.popup, "Des01", "小路失守了……")
Back()

shooter.Enter()
assert(Text(shooter.page, "title") == "0" and Ask("mainAvatar.hp") == 100)

-- The game needs no server: it goes on across a lost connection.
Cut()
Wait(10)
if Shown("WarningWindow") then require("steps.purse").Reconnect() end
assert(Ask("totalScore") > 0)

-- Invitations wait for the city.
local duel, team = "PVPInviteAgreeWindow", "ReceivePreRoomInvitationWindow"
Push("GCFriendPVPInviteRET", {sourceguid = 9001, sourcename = "青崖", sourcelevel = 14, sourceportrait = 64000001})
Push("GCPreRoomBeInvitedRET", {preroomid = 501, playerguid = 9003, playername = "丙", preroomdataid = 101})
Wait(1)
assert(not Shown(duel) and not Shown(team))
Tap(shooter.page, "btnQuit")
WaitFor("MainCityWindow")
Tap(team, "refuseButton")
Tap(duel, "refuse")
WaitGone(duel)

shooter.Enter()
Until(function() return not Shown("LoadingWindow") end)
Back()
WaitFor("MainCityWindow")

-- A script that opens the page without its game leaves a way back.
Open("SocialWindow")
Open(shooter.page)
Tap(shooter.page, "btnQuit")
WaitFor("SocialWindow")
