-- The first guide, step by step: the popup that each step shows, and what lets it go on.
local function TapThrough(dialog)
  WaitFor(dialog)
  Until(function()
    if not Shown(dialog) then return true end
    TapAt(640, 60)
    Wait(0.6)
  end)
end

local Guide = {TapThrough = TapThrough, steps = {
  {popup = "GuideDialogWindow", pass = TapThrough},
  {popup = "EntranceUnlockWindow", pass = WaitGone},
  {popup = "PicExplainWindow", pass = function(popup) Tap(popup, "btnClose") end},
  {popup = "GuideBubbleWindow", pass = function(popup) Tap(popup, "touch") end},
  {popup = "ForceGuildMainCitySysWIndow", pass = function(popup) Tap(popup, "triggerButton") end},
}}

-- Passes the first `count` steps, or all; `look` is called when each has come up.
function Guide.Pass(count, look)
  for number = 1, count or #Guide.steps do
    local step = Guide.steps[number]
    WaitFor(step.popup)
    if look then look(number) end
    step.pass(step.popup)
  end
end

return Guide
