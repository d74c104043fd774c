-- A room server falls silent before, in and after a shared battle. The player is asked, or led back to the city.
local Room = require "steps.room"
local page, screen = Room.page, Room.screen

Room.SignIn()

-- A choice of heroes for which the room names no end may take its time.
Silence("CREnterRoom")
Push("GCEnterMultiInstanceRET", {instanceId = 1, levelInfoId = 200001, roomguid = 77, room_server_id = 3})
WaitFor(page)
Push("RCUpdateSelectHeroInfoRET", {readyStatus = {false}})
Wait(40)
assert(not Shown("WarningWindow"))

-- Once the time is up, the room has to begin, whatever it says about further taps.
for _ = 1, 4 do
  Push("RCUpdateSelectHeroInfoRET", {readyStatus = {false}, remainSecs = 0})
  Wait(9)
end
Expect("WarningWindow", "Des", Room.Says "SEND_OVERTIME")
Push("RCUpdateSelectHeroInfoRET", {readyStatus = {false}, remainSecs = 9})
WaitGone("WarningWindow")
Push("RCUpdateSelectHeroInfoRET", {readyStatus = {false}})
Room.Agree("SEND_OVERTIME", 340)
WaitFor("MainCityWindow")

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
