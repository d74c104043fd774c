-- Who taps "start" before a slow room has spoken starts as soon as it has, unless they have done something else since.
local Room = require "steps.room"
local page = Room.page

Room.SignIn()
local hero = Script "return ServerDataManager.Instance.heroData:GetNormalHeroList()[1].info"
local heroes = {{guid = hero.guid, config_id = hero.config_id}}
for _, changesTeam in ipairs {true, false} do
  Silence("CREnterRoom")
  Push("GCEnterMultiInstanceRET", {instanceId = 1, levelInfoId = 200001, roomguid = 77, room_server_id = 3})
  Tap(page, "start")
  Push("GCChatRET", {chattype = 1, content = "……", playerinfo = {guid = 9006, name = "听雨"}})  -- lifts the waiting screen
  Wait(1)
  if changesTeam then Tap(page, "listName/1") end
  assert(#Requests("CRSelectBattleHeroReady") == 0)
  for _ = 1, 2 do Push("RCUpdateSelectHeroInfoRET", {readyStatus = {false}, remainSecs = 30, team_detail = {heroes = heroes}}) end
  Wait(3)
  assert(#Requests("CRSelectBattleHeroReady") == (changesTeam and 0 or 1))
end
