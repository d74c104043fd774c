-- A silent server, a cut connection and a welcome that nobody asked for.
require "steps.login"("veteran")
WaitFor("MainCityWindow")
Until(function() return #Requests("CGReqRoomInfo") == 1 end)

-- The back key leaves the waiting screen, and so its time-out, alone.
Silence("CGRequireMailBox")
Script("GameEngine.Instance:Send('GameMessage_CGRequireMailBox', {})")
Back()
assert(Shown("TurningWaitWindow"))
WaitFor("WarningWindow", 60)

-- A second welcome in the middle of the fetch starts no second one, and the room is asked for once.
ForgetRequests()
Tap("WarningWindow", "OKButton2")
Until(function() return #Requests("CGFetchBag") == 1 end)
Push("GCLoginRET", {playerguid = Script("return GameEngine.Instance:GetSelfGuid()"), summonerinfo = {level = 12, newbiecomplete = {99999}}})
Wait(5)
assert(#Requests("CGFetchHeroInventory") == 1)
assert(#Requests("CGReqRoomInfo") == 1)

-- The town follows a finger.
local function Gate() return Script("return UIManager.Instance:GetChildGObj('MainCityWindow', 'MainView/GamePlayButton'):Bounds().x") end
local before = Gate()
Drag("MainCityWindow", "MainView/GamePlayButton", 150, 0)
assert(Gate() > before)
