-- A recommended line-up is tried, and the battle leads back to the page over which the advice was read.
require "steps.login"("veteran")
local draws, drawn, record, popup = "GachaMainWindow", "GachaResultWindow", "HeroAchiveRecordWindow", "HeroCommentWindow"

local function TryAndComeBackTo(page)
  Tap(popup, "strategy/cmptRecommend/btnPlay")
  WaitFor("BattleUIWindow")
  Until(function() return Shown("BattleUIWindow", "Skill01") end, 30)
  Tap("BattleUIWindow", "QuitButton")
  Tap("BattleWarningWindow", "OKButton2")
  Until(function()
    if not Shown("BattleUIWindow") or Shown("BattleEndWindow") then TapAt(640, 690) end
    return Shown(page)
  end, 60)
end

Tap("MainCityWindow", "MainView/LuckyButton")
Tap(draws, "GachapoolList/1")
Until(function()
  Tap(draws, "LuckydrawButton")
  Tap(drawn, "btnComment")
  WaitFor(popup)
  if Page(popup, "strategy", "state") ~= "noStrategy" then return true end
  Tap(popup, "btnClose")
  Tap(drawn, "Confirm")
end, 60)
TryAndComeBackTo(draws)
Wait(3)
Shot("trial-back")

-- A script offers the trial in the archive, whose own button does not.
Tap(draws, "btnAchives")
Tap("HeroAchivesWindow", "btnSR")
Tap("HeroAchivesWindow", "AchivesPage/cardList/1")
local name = Text(record, "heroName")
Script("UIManager.Instance:GetHeroComment(20020, nil, 'GachaResultWindow')")
TryAndComeBackTo(record)
Expect(record, "heroName", name)
assert(Shown(record, "btnLeft") and Shown(record, "btnRight"))
assert(Script("return BattleManager.Instance.curHeroMsg == nil"))
