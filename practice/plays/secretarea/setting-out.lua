-- The page and the popup from which a player sets out alone.
local Room = require "steps.room"
local page, popup = "SecretAreaTeamWindow", "SecretAreaSingleTeamSelectionWindow"

local function OpenPage(level)
  Script(("UIManager.Instance:GoToPage(WindowPage.%s, SecretAreaTeamArgs{difficulty = 2, level = %d})"):format(page, level))
  WaitFor(page)
end

Room.SignIn()
OpenPage(0)
Expect(page, "start/fightRes/title", "0")
assert(Shown(page, "cmptStory/text2") and Text(page, "cmptStory/title") ~= "")
Shot("secret-team")
Refuse("CGEnterSecretArea")
Tap(page, "start")
assert(Room.Last("CGEnterSecretArea").difficulty == 2 and Shown(page))

-- Without a free entry, which may be spent meanwhile, it costs stamina, and a level without a map has no story.
Push("GCAttrRefresh", {attr = {secretareatimes = 0}})
Expect(page, "start/fightRes/title", "10")
assert(not Shown(page, "cmptStory/text2"))
Tap(page, "closeButton")
OpenPage(99)
Expect(page, "start/fightRes/title", "10")
assert(not Shown(page, "cmptStory") and not Shown(page, "cmptEnemy"))
Tap(page, "closeButton")

-- Who is picked in the popup sets out in the main team's place, which the player gets back.
local function Main() return table.concat(Script "return ServerDataManager.Instance.teamData:GetTeamInfoByTag(1)".heroes, " ") end
local own = Main()
Script(("UIManager.Instance:OpenEnforceWindow(EnforceWindowPage.%s, SecretAreaSingleTeamArgs{difficulty = 3, difDes = 37004})"):format(popup))
Tap(popup, "heroHead2")
Shot("secret-team-popup")
Refuse("CGEnterSecretArea")
Tap(popup, "startbutton")
Until(function() return #Requests("CGSubmitTeam") == 2 end)
assert(Room.Last("CGEnterSecretArea").difficulty == 3)
local picked, back = table.unpack(Requests("CGSubmitTeam"))
assert(picked.team_info.heroes[4] == 0 and table.concat(back.team_info.heroes, " ") == own and Main() == own)
