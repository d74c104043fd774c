-- At whichever step the connection is cut, the guide begins again, and can be walked to its end.
local Guide = require "steps.guide"
require "steps.login"("pupil")

for cutAt, step in ipairs(Guide.steps) do
  Guide.Pass(cutAt - 1)
  WaitFor(step.popup)
  Cut()
  Until(function()
    if Shown("WarningWindow") then Tap("WarningWindow", "OKButton2") end
    return #Requests("CGReConnect") == cutAt
  end, 30)
  Wait(3)
  Expect("GuideDialogWindow", "heroName", "绯灯")
  for other = 2, #Guide.steps do assert(not Shown(Guide.steps[other].popup)) end
  assert(#Requests("CGNewbie") == 0)
end
Guide.Pass()
WaitFor("MailWindow")
