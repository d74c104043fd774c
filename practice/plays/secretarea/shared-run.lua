-- A run is begun from a team room: by its master, who gives up at once, and by a member, who changes a hero at rest.
local Run, Room = require "steps.run", require "steps.room"
local rest, page, editor = "RestRoomWindow", "SecretAreaRestRoomTeamWindow", "TeamEditWindow"

Room.SignIn()
Room.FoundWithFriend(201)
Tap(Room.room, "startButton")
Expect(Room.page, "playerHead02/playerName", "青崖")
assert(not Shown(Room.page, "cmptEnemy"), "a run has no enemies to show")
assert(Text(Room.page, "name") == "雾隐秘境")
Shot("secret-shared-choice")
Tap(Room.page, "start")
WaitFor(Run.prepare)
assert(Page(Run.prepare, "", "type") == "team")
Shot("secret-shared-start")
Tap(Run.prepare, "fanhui")
Run.AnswerQuit(true)
WaitFor("MainCityWindow")

WaitFor(Room.room)
Script "UIManager.Instance:OpenEnforceWindow(EnforceWindowPage.PreRoomPlayerMenuWindow, PreRoomPlayerMenuWindowArgs{guid = 9001})"
Tap("PreRoomPlayerMenuWindow", "headMenu/menuList/1")
Tap(Room.room, "readyButton")
WaitFor(Room.page)
WaitFor(Run.prepare) -- a member gets ready by itself

-- The captain chooses the roads.
for _, room in ipairs {"start", "fight", "event"} do
  Run.Skip(room)
  WaitGone(Run.map)
  WaitFor(Run.bar)
end
Run.TapNpc()
Tap(rest, "selectList/1")
Tap(page, "heroHead1")
Room.Toast("CANNOT_OPERTION")
Shot("secret-rest-member")
Tap(page, "heroHead3")
Tap(editor, "hero2")
Tap(editor, "hero4")
Shot("secret-rest-editor")
Tap(editor, "cmptHero/btnOK")
WaitGone(editor)
Wait(0.9)

Refuse("CRSecretAreaChangeHero")
Tap(page, "prepared")
local team = Room.Last("CRSecretAreaChangeHero").team_info.heroes
assert(team[3] ~= 0 and team[4] ~= 0 and team[5] ~= 0 and team[5] ~= team[3] and team[6] == 0)
Wait(2)
Tap(page, "prepared")
Wait(2.2)
Tap(page, "prepared")
assert(#Requests("CRSecretAreaChangeHero") == 2, "it is sent again after a refusal, and no more once it is accepted")
WaitFor(Run.map)
