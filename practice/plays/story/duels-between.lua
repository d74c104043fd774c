-- A friend's duel may be accepted on any step of the story. It then begins anew, and leads on.
local Room, Story = require "steps.room", require "steps.story"
local page, story = Story.page, Story.dialog

local function Duel()
  Push("GCFriendPVPInviteRET", {sourceguid = 9001, sourcename = "青崖", sourcelevel = 14, sourceportrait = 64000001})
  Tap("PVPInviteAgreeWindow", "accept")
  Tap(Room.choice, "ready")
  WaitFor(Room.screen)
  Room.End(true)
  WaitFor("PVPBattleEndWindow")
  Until(function()
    if not Shown("PVPBattleEndWindow") then return true end
    TapAt(640, 400)
    Wait(0.5)
  end)
end

local function At(kind) Until(function() return Shown(story) and Page(story, "", "storyType") == kind end, 60) end

-- On the map, no level opens by itself.
require "steps.login"("wayfarer")
Story.OpenMap()
Story.OpenLevel(1)
Tap(Story.team, "closeButton")
WaitFor(page)
Duel()
WaitFor(page)
Wait(2)
assert(Shown(page, "levelComponent/LevelWindow1/levelButton1") and not Shown("NormalPVETeamWindow"))

Tap(page, "chapterList/1")
Tap(page, "storyComponent/start")
for _, kind in ipairs {"location", "movie", "picture"} do
  At(kind)
  Duel()
  At(kind)
end
Until(function() return Shown(story, "closetip") end, 60)
Duel()
Until(function() return Shown(story, "closetip") end)
Shot("story-after-duel")
Refuse("CGEnterScene")
Tap(story, "closetip")
At("level")
