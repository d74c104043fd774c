-- Before heroes are used up, the player is asked about the rare ones, then about what they wear.
require "steps.login"("veteran")
WaitFor("MainCityWindow")
Wait(5)

local question = "HeroEquiReplaceWindow"
local function Feed()
  Script([[
    local windows, heroes = UIManager.Instance, ServerDataManager.Instance.heroData:GetNormalHeroList()
    windows:ShowHeroRareWarning(heroes, function()
      windows:ShowHeroEquiReplaceWarning(heroes, function() fed = true end)
    end)]])
  assert(Page(question, "", "type") == "hero" and Count(question, "heroList") == 2)
  Tap(question, "uninstall")
  Until(function() return Page(question, "", "type") == "equi" end)
end

Feed()
Shot("feeding")
Tap(question, "destroy")
WaitGone(question, 1)
assert(not Script("return fed"))

Feed()
Tap(question, "uninstall")
assert(Script("return fed"))
