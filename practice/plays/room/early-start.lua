-- Before a slow room has spoken, "start" is gray and does nothing. Afterwards it starts.
local Room = require "steps.room"
local page = Room.page

Room.SignIn()
local hero = Script "return ServerDataManager.Instance.heroData:GetNormalHeroList()[1].info"
local heard = {readyStatus = {false}, remainSecs = 30, team_detail = {heroes = {{guid = hero.guid, config_id = hero.config_id}}}}
Silence("CREnterRoom")
Push("GCEnterMultiInstanceRET", {instanceId = 1, levelInfoId = 200001, roomguid = 77, room_server_id = 3})
Tap(page, "start")
Wait(3)
Shot("room-silent")
assert(not Enabled(page, "start") and #Requests("CRSelectBattleHeroReady") == 0)
for _ = 1, 2 do Push("RCUpdateSelectHeroInfoRET", heard) end
Until(function() return Enabled(page, "start") end)
assert(#Requests("CRSelectBattleHeroReady") == 0)
Tap(page, "start")
Until(function() return #Requests("CRSelectBattleHeroReady") == 1 end)
