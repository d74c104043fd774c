-- At whichever step the connection is cut, the guide goes on from there.
local Guide = require "steps.guide"
require "steps.login"("pupil")

for cutAt, step in ipairs(Guide.steps) do
  WaitFor(step.popup)
  Cut()
  Until(function()
    if Shown("WarningWindow") then Tap("WarningWindow", "OKButton2") end
    return #Requests("CGReConnect") == cutAt
  end, 30)
  Wait(1)
  if Shown(step.popup) then step.pass(step.popup) end  -- one of them goes by itself
end
WaitFor("MailWindow")
