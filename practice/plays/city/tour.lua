-- Every building of the city and every island of the map. `./run` plays it where there is no display.
require "steps.login"("veteran")
WaitFor("MainCityWindow")
Wait(5) -- the gate opens
Shot("tour/MainCityWindow")
require "steps.tour"()
