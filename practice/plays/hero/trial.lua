-- A recommended line-up is tried from the archive's page of its hero, and the battle leads back there.
require "steps.login"("veteran")
WaitFor("MainCityWindow")
Wait(5)

local record, popup = "HeroAchiveRecordWindow", "HeroCommentWindow"
Open("HeroAchivesWindow")
Tap("HeroAchivesWindow", "btnSR")
Tap("HeroAchivesWindow", "AchivesPage/cardList/1")
local name = Text(record, "heroName")
Script("UIManager.Instance:GetHeroComment(20020, nil, 'GachaResultWindow')")
Tap(popup, "strategy/cmptRecommend/btnPlay")
WaitFor("BattleUIWindow")
Until(function() return Shown("BattleUIWindow", "Skill01") end, 30)
Tap("BattleUIWindow", "QuitButton")
Tap("BattleWarningWindow", "OKButton2")
Until(function()
  if not Shown("BattleUIWindow") or Shown("BattleEndWindow") then TapAt(640, 690) end
  return Shown(record)
end, 60)
Expect(record, "heroName", name)
assert(Shown(record, "btnLeft") and Shown(record, "btnRight"))
assert(Script("return BattleManager.Instance.curHeroMsg == nil"))
