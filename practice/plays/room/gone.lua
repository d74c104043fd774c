-- A room that the player cannot or will not return to after a cut leaves no page behind that has no way out.
local Room = require "steps.room"
local choice, city = Room.choice, "MainCityWindow"

local function Choose()
  Room.OpenMatches()
  Tap(Room.matches, "search")
  WaitFor(choice)
end

Room.SignIn()
Choose()
Cut()
Room.Reconnect()
local function Decline()
  Expect("WarningWindow", "Des", Room.Says("RECONNECT_BATTLE"))
  Tap("WarningWindow", "CancelButton")
end
Decline()
WaitFor(city)
assert(not Shown(choice))

-- The question is left without an answer, and comes up anew in the city.
Choose()
Cut()
Room.Reconnect()
WaitFor("WarningWindow")
Back()
WaitFor(city)
Decline()

-- The room is said to be over, not just without a battle to return to.
Choose()
Push("GCReplayReEnterRoomRET")
Wait(0.5)
assert(Shown(choice))
Push("GCReqRoomInfoRET")
WaitFor(city)
assert(not Shown(choice))
Decline()

-- So is a team's room.
Room.OpenLobby()
Room.Join(1)
Push("GCReqRoomInfoRET")
WaitGone(Room.room)
Shot("gone")
