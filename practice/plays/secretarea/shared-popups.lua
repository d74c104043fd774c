-- The popups of a shared run that only scripts open: the choice of heroes, the members, the change at rest, an exploration.
local Run, Room = require "steps.run", require "steps.room"
local choice, members, change = "SecretAreaMultiTeamSelectionWindow", "TeamMemberWindow", "SecretAreaRestRoomiTeamSelectionWindow"
local errand, pick = "ExploreDialogRoomWindow", "ExploreRoomWindow"

-- `args` is Lua, in which `room` is the state of the run's room.
local function Popup(name, args)
  Script(([[local battle = ModBattle_SecretArea.Instance
    local room = battle and battle.room
    UIManager.Instance:OpenEnforceWindow(EnforceWindowPage.%s, %s)]]):format(name, args))
end
local function Call(name, code) return Script(("return UIManager.Instance:GetWindowByName(%q)%s"):format(name, code)) end

Room.SignIn()
Popup(members, "nil")
assert(not Shown(members), "there is no team room")

Room.FoundWithFriend(201)
Tap(Room.room, "startButton")
WaitFor(Room.page)
local self, guid = Script "return ServerDataManager.Instance.playerData.guid", Room.Last("CREnterRoom").roomguid
Popup(choice, ("MultiTeamArgs{instanceId = 901, fighters = {%d, 9001}, roomGuid = %d, roomServerId = 1}"):format(self, guid))
Tap(choice, "heroHead2")
assert(Room.Last("CRSelectBattleHero").heroPos == 3)
Expect(choice, "teamMemberList/1/playerName", "青崖")
Shot("secret-choice-popup")
Tap(choice, "startbutton")
ForgetRequests()
Wait(0.5)
Tap(choice, "heroHead1")
assert(not Room.Last("CRSelectBattleHero"), "who is ready takes nobody off by the head")
WaitFor(Run.prepare)
assert(Script "return ServerDataManager.Instance.teamData:GetTeamInfoByTag(1)".heroes[6] ~= 0, "the stored team stays whole")

for _ = 1, 2 do
  Popup(members, "SecretAreaRoomData{room = room}")
  assert(Count(members, "teamMemberList") == 2 and Page(members, "teamMemberList/1", "state") == "noprepare")
  Push("RCSecretAreaLogicReadyRET", {playerready = {false, true}})
  Until(function() return Page(members, "teamMemberList/1", "state") == "prepared" end)
  Shot("secret-members")
  Back()
  WaitGone(members)
end

Popup(change, [[RestRoomTeamArgs{room_server_id = 1, countdown = 30, blessList = {610100},
  allFighter = room.msgStartRoom.battlePlayers, teamDetail = room.msgStartRoom.team_detail}]])
Tap(change, "heroHead3")
Room.Toast("CANNOT_OPERTION")
Shot("secret-change-popup")
Tap(change, "heroHead1")
Refuse("CRSecretAreaChangeHero")
Tap(change, "startbutton")
local team = Room.Last("CRSecretAreaChangeHero").team_info.heroes
assert(team[1] ~= 0 and team[3] == 0 and team[5] == 0 and tonumber(Text(change, "countDown")) < 30)
Tap(change, "closeButton")

-- The third of four players has one slot, and cannot get ready without a hero in it.
Popup(change, ([[(function()
  local team = room.msgStartRoom.team_detail
  team.heroes[3] = team.heroes[1] -- one of the player's own
  return RestRoomTeamArgs{room_server_id = 1, isLeader = false, teamDetail = team,
    allFighter = {{guid = 9001}, {guid = 7}, {guid = %d}, {guid = 8}}}
end)()]]):format(self))
Refuse("CRSecretAreaChangeHero")
Tap(change, "n73")
for slot, hero in ipairs(Room.Last("CRSecretAreaChangeHero").team_info.heroes) do assert((hero ~= 0) == (slot == 5)) end
Tap(change, "heroHead3")
Tap(change, "n73")
Room.Toast("BATTLE_NOT_SELECT_HERO")
assert(#Requests("CRSecretAreaChangeHero") == 2)
Tap(change, "closeButton")

Script(("UIManager.Instance:CloseEnforceWindow(EnforceWindowPage.%s)"):format(Run.prepare))
Popup(pick, "SecretAreaRoomData{room = room, selecetParams = SelecetParams{type = 7}}")
Call(pick, ":InitHeroList()")
Call(pick, ":InitRes()")
Call(pick, ":CreateHero('Crane')")
Tap(pick, "heroList/1")
assert(Selected(pick, "heroList/1") and not Selected(pick, "heroList/0"))
Tap(pick, "corfirmButton")
assert(Call(pick, ".chosen ~= nil"))
Shot("secret-errand")
Tap(pick, "cancelButton")
Until(function() return not Shown(pick) and tonumber(Text(errand, "countDown")) end)
