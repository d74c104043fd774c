-- The line breaks while the game loads. The client enters anew by itself, and goes on where it was.
Cut("CGFetchBag")
Cut("CGRequireMailBox")
require "steps.login"("veteran")
WaitFor("MainCityWindow", 60)
assert(#Requests "CGLogin" == 3 and #Requests "CGFetchTeam" == 1 and #Requests "CGFetchBag" == 2)
