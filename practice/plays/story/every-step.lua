-- The second chapter has one step of each kind, and a battle that needs no team page.
local page, story = "StoryMainWindow", "StoryDialogWindow"
require "steps.login"("wayfarer")
Tap("MainCityWindow", "MainView/StoryButton")
Tap(page, "storyComponent/start")
Expect(story, "tip", "三日后，落星渡")
Wait(1)
Shot("story-place")
Until(function() return Page(story, "", "storyType") == "movie" end)

-- Automatic play is on at first. Off, a line stays; on again, it goes at once.
Expect(story, "aside", "河上没有风，水面却在发抖。")
Shot("story-aside")
Expect(story, "heroName", "摆渡人")
Tap(story, "autoPlay")
Wait(6)
Expect(story, "heroName", "摆渡人")
Shot("story-line")
Tap(story, "autoPlay")
Wait(0.1)
assert(Text(story, "heroName") == "绯灯")

-- Neither the last line's clock nor a tap on the stage leads on from a tip.
Until(function() return Shown(story, "closetip") end)
Wait(5)
assert(#Requests("CGEnterScene") == 0)
Shot("story-tip")

-- A refused battle stays where it is, whatever is tapped.
Refuse("CGEnterScene")
Tap(story, "closetip")
WaitFor("PopWarningWindow")
for _ = 1, 5 do TapAt(640, 300) Wait(1) end
assert(Page(story, "", "storyType") == "level")
local reported = Requests("CGCheckPoint")
assert(reported[#reported].checkpoint == 205)

Tap(story, "mainMenu")
Tap("MainCityWindow", "MainView/StoryButton")
Tap(page, "storyComponent/start")
require "steps.fight"{switchToAuto = true}
Expect(story, "dialog", "坐稳了。星星就在河心。")
Tap(story, "skipButton")
Expect(page, "allStar", "x0")
assert(#Requests("CGEnterScene") == 2 and Requests("CGEnterScene")[2].config_id == 10201)
