-- Joining fast, the room's chat and settings, and an inviter whom the player wants no more of.
local Room = require "steps.room"
local lobby, room, settings = Room.lobby, Room.room, Room.settings
local invite, invitation = "PreRoomInvitationWindow", "ReceivePreRoomInvitationWindow"

local function Invited(inviter)
  Push("GCPreRoomBeInvitedRET", {preroomid = 501, playerguid = inviter, preroomdataid = 101})
  Wait(1)
  return Shown(invitation)
end

Room.SignIn()
assert(Invited(9001))
Tap(invitation, "checkButton")
Tap(invitation, "refuseButton")
WaitGone(invitation, 2)
assert(not Invited(9001) and Invited(9003))
Tap(invitation, "refuseButton")
WaitGone(invitation, 2)
assert(Invited(9003))
Tap(invitation, "refuseButton")

Room.OpenLobby()
Until(function() return Count(lobby, "roomList") == 2 end)
Push("GCPreRoomInfoRET")
Tap(lobby, "fastJoinButton")
Room.Toast("TEAM_FASTJOIN_NOROOM")
Tap(lobby, "refreshButton")
Until(function() return Count(lobby, "roomList") == 2 end)
Tap(lobby, "fastJoinButton")
Expect(room, "member1/textGamerName", "青崖")

Push("GCChatRET", {chattype = 2, content = "……", playerinfo = {guid = 9001, name = "青崖"}})
Until(function() return Page(room, "chatButton", "red") == "show" end)
Tap(room, "chatButton")
WaitFor("ChatWindow")
Back()
WaitGone("ChatWindow")
assert(Page(room, "chatButton", "red") == "null")

Push("GCPreRoomUpdateRET", {result = 3545})
WaitGone(room)

-- Scripts open the settings too.
Script [[local args = CreatePreRoomArgs{}
  args.roomData = {id = 101}
  UIManager.Instance:OpenEnforceWindow(EnforceWindowPage.CreatePreRoomWindow, args)]]
Expect(settings, "difficultyCombo/title", "双人")
Tap(settings, "confirm")
Tap(room, "changeButton")
Tap(settings, "privateTab")
Tap(settings, "confirm")
WaitGone(settings)
assert(Room.Last("CGPreRoomChangePreRoomType").openness == 2 and not Shown(room, "sendInvitation"))

-- A client that is started anew is offered the way back into the room.
Restart()
require "steps.login"("veteran")
Room.Agree("TEAM_RETURN")
Tap(room, "emptyMember2")
Tap(invite, "guildTab")
Until(function() return Shown(invite, "noPlayer") end)
