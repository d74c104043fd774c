-- While the player's own room is silent, what another room says neither leads them away nor puts off the question.
local Room = require "steps.room"
local words = {playerguids = {9001}, readyStatus = {false}, remainSecs = 60}
Room.SignIn()

Silence "CREnterRoom"
Script 'GameEngine.Instance:Send("GameMessage_CGFightInfiniteTower", {difficulty = 1})'
Wait(1)
Push("RCUpdateSelectHeroInfoRET", words)
WaitFor("WarningWindow", 35)
Push("RCUpdateSelectHeroInfoRET", words)
Wait(1)
Room.Agree "SEND_OVERTIME"
WaitFor "WarningWindow"
Tap("WarningWindow", "CancelButton")

-- The same while a match loads.
Room.OpenMatches()
Tap(Room.matches, "search")
Silence "CRLoadComplete"
Tap(Room.choice, "ready")
Until(function() return #Requests "CRLoadComplete" == 1 end, 60)
Push("RCUpdateSelectHeroInfoRET", words)
Push("RCReEnterRoomRET", {result = 1, roomguid = 77})
Push("GameBattle_Init", {guid = 77, libType = 2, battleType = 2, roomServerId = 3, configId = 10197})
Room.Agree("SEND_OVERTIME", 60)
Room.AwaitTurn()
assert(#Requests "CRLeaveRoom" == 0)
