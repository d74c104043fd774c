-- A guide leads to a page for the first time, and points at a part of it that is still on its way.
local page, target, pointer = "HeroDevelopWindow", "HeroBagCompone/HeroList/5", "ForceGuildMainCitySysWIndow"
require "steps.login"("veteran")
WaitFor("MainCityWindow")
Wait(5)
Script(([[
  UIManager.Instance:GoToPage(WindowPage.%s)
  UIManager.Instance:OpenEnforceWindow(EnforceWindowPage.%s, GuidePointerArgs{target = {targetWin = %q, targetChild = %q}})
  function Centre(node) local area = node:Bounds() return area.x + area.width / 2, area.y + area.height / 2 end
]]):format(page, pointer, page, page .. "/" .. target))
Until(function() return Shown(pointer, "triggerButton") end)
Wait(1)
Shot("guide-first-visit")
local beside = Script(([[
  local x, y = Centre(UIManager.Instance:GetCurTopWindow().ui:Child("triggerButton"))
  local wantedX, wantedY = Centre(UIManager.Instance:GetCurPageWindow().ui:Child(%q))
  return math.abs(x - wantedX) + math.abs(y - wantedY)
]]):format(target))
assert(beside < 1, "it stands beside its target by " .. beside)
Tap(pointer, "triggerButton")
Until(function() return Selected(page, target) end)
