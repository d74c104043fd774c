-- A room server has forgotten a battle, and answers its heart beats all the same.
local Room = require "steps.room"

local function Begin()
  Script 'GameEngine.Instance:Send("GameMessage_CGFriendPVPInvite", {targetguid = 9001})'
  Tap(Room.choice, "ready")
end

local function InCityWithoutResult()
  WaitFor("MainCityWindow", 45)
  Expect("WarningWindow", "Des", Room.Says "BATTLE_NO_RESULT")
  Back()
  Wait(1)
end

Room.SignIn()
Silence("CRLoadComplete")
Begin()
Until(function() return #Requests("CRLoadComplete") == 1 end, 60)
Push("GameBattle_BattleStart", {maxTimeline = 1000, timeScale = 1})
InCityWithoutResult()

Begin()
WaitFor(Room.screen, 60)
local room = Room.Last("CREnterRoom").roomguid
Script(('GameEngine.Instance:Send("GameMessage_CRLeaveRoom", {roomguid = %d})'):format(room))
Tap(Room.screen, "QuitButton")
Tap("BattleWarningWindow", "OKButton2")
InCityWithoutResult()
