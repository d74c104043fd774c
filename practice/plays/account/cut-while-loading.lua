-- The line breaks while the game loads. The client enters anew by itself, and goes on where it was.
Cut("CGFetchBag")
Cut("CGRequireMailBox")
require "steps.login"("veteran")
WaitFor("MainCityWindow", 60)
assert(#Requests "CGLogin" == 3 and #Requests "CGFetchTeam" == 1 and #Requests "CGFetchBag" == 2)

-- Whoever is refused on the way back hears it at once, and can begin anew.
Restart()
ForgetRequests()
Cut("CGFetchBag")
require "steps.login"("veteran")
Until(function() return #Requests "CGFetchBag" == 1 end)
local busy = -6
Refuse("CGLogin", busy)
Tap("WarningWindow", "OKButton1")
require "steps.login"("veteran")
WaitFor("MainCityWindow")
