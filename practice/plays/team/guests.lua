-- The story's hero, a friend's and a hired one stand in the team, and never get into what is stored.
local Team, Story = require "steps.team", require "steps.story"
local page, editor, Kind = Team.page, Team.editor, Team.Kind

Team.SignIn("wayfarer")
Story.OpenMap()
local own = Team.Stored(1).heroes
Story.OpenLevel(6)
assert(Kind(page, 1) == "story")
Tap(page, "heroHead1")
Team.Toast("SELECT_CHANGE_STORY_HERO")
assert(not Shown(editor))

-- What only scripts do: the own hero is shown in the story's place, and the last figure grows once more.
Script "teamPage = UIManager.Instance:GetCurPageWindow() teamPage:ChangeSotryHero()"
assert(Kind(page, 1) == "normal")
Wait(0.5)
local function Size() -- of all four together
  return Script "local sum = 0 for n = 1, 4 do sum = sum + teamPage.ui:Child('herospine' .. n):Scale().x end return sum"
end
local full = Size()
Script "teamPage:AsynShowHero()"
assert(Size() < full)
Until(function() return math.abs(Size() - full) < 0.001 end)

local function PlaceFriend(frame)
  Tap(editor, "cmptHelpHero/listHero/0")
  Tap(editor, "hero" .. frame)
end
Tap(page, "btnHelpHero")
Tap(editor, "cmptHelpHero/listHero/1")
Team.Toast("ASSITHERO_USED")
PlaceFriend(2)
assert(Kind(page, 2) == "friend")
Shot("team-friends")
Tap(editor, "hero2")
assert(Kind(page, 2) == "normal", "the own hero is back")
PlaceFriend(3)
Tap(editor, "cmptHelpHero/btnOK")
WaitGone(editor)

-- Saving other changes leaves the friend in place, and out of the stored team.
Tap(page, "btnEditTeam")
Tap(editor, "hero4")
Tap(editor, "cmptHero/btnOK")
WaitGone(editor)
local saved = Team.Last("CGSubmitTeam").team_info.heroes
assert(saved[3] == own[3] and saved[5] == own[5] and saved[6] == 0)

-- So does a visit to another page.
Team.LeaveAndReturn()
WaitFor(page)
assert(Kind(page, 1) == "story" and Kind(page, 3) == "friend")
Hold(page, "heroHead3", 0.7)
assert(Shown(page, "HerorInfo") and not Shown(editor))
Back()

Refuse("CGEnterScene")
Tap(page, "start")
local guests = Team.Last("CGEnterScene").teamherodata
assert(guests.assistheropos == 4 and guests.assistfriend == 9001)
Tap(page, "closeButton")

-- In the tower, a hire that is taken off after a refused fight does not go with the next.
Push("GCGetInfiniteTowerInfoRET",
  {easy_stage = 1, hard_stage = 11, hirelist = {{heroid = 20010}, {heroid = 20030, hiretimes = 1}}})
Script "ServerDataManager.Instance.towerData.CurSelectStage = 1"
Team.OpenPage("sceneType = 8")
Expect(page, "name", Team.Says("TOWER_NAME", 1))
Tap(page, "btnHireHero")
Tap(editor, "cmptHireHero/listHero/1")
Team.Toast("RENT_HERO_NOTIMES")
Tap(editor, "cmptHireHero/listHero/0")
Team.Toast("SHORT_OF_BALL")
Push("GCAttrRefresh", {attr = {token_2 = 20}})
Wait(0.2)
Tap(editor, "cmptHireHero/listHero/0")
Tap(editor, "hero4")
Shot("team-hires")

-- Once the price is gone, only a tap on the slot takes the hire off.
Push("GCAttrRefresh", {attr = {token_2 = 0}})
Wait(0.2)
Tap(editor, "cmptHireHero/listHero/0")
Team.Toast("SHORT_OF_BALL")
assert(Kind(page, 4) == "tower")
Push("GCAttrRefresh", {attr = {token_2 = 20}})
Tap(editor, "cmptHireHero/btnOK")
assert(Kind(page, 4) == "tower")

local function Fight()
  Refuse("CGFightInfiniteTower")
  Tap(page, "start")
  return Team.Last("CGFightInfiniteTower").teamherodata
end
local hire = Fight()
assert(hire.hireheroid == 20010 and hire.hireheropos == 5)
Tap(page, "heroHead4")
Tap(editor, "hero4")
Back()
assert(Fight().hireheroid == 0)

-- And the friend does fight, once a day.
Tap(page, "closeButton")
Story.OpenLevel(6)
assert(Kind(page, 3) == "normal", "a new entry begins without the last one's guests")
Tap(page, "btnHelpHero")
PlaceFriend(3)
Back()
Tap(page, "start")
require "steps.modes".Decide(true)
WaitFor(Story.page)
Wait(1)
Story.OpenLevel(6)
Tap(page, "btnHelpHero")
Tap(editor, "cmptHelpHero/listHero/0")
Team.Toast("ASSITHERO_USED")
