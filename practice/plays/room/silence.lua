-- A room server falls silent before, in and after a shared battle. The player is asked, or led back to the city.
local Room = require "steps.room"
local page, screen = Room.page, Room.screen

Room.SignIn()
Room.OpenLobby()
Room.Join(1)
Silence("CREnterRoom")
Silence("CRSelectBattleHero")
Tap(Room.room, "readyButton")
WaitFor(page)
Room.Agree("SEND_OVERTIME", 35)
Room.Agree("RECONNECT_BATTLE")

-- The last of four owns the last slot, and gets ready by themselves.
Silence("CRLoadComplete")
WaitFor(page)
Until(function() return Selected(page, "prepared") end)
assert(Page(page, "heroHead3", "heroType") == "team" and Page(page, "heroHead4", "type") == "self")
Room.Agree("SEND_OVERTIME", 45)
WaitFor(screen)

Push("GameBattle_BattleEnd", {winTeam = 1})
WaitFor("MainCityWindow", 40)
Expect("WarningWindow", "Des", Room.Says "BATTLE_NO_RESULT")
