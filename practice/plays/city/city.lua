-- Through the gate into the city and out onto the map, on three shapes of screen; then as a newcomer, in Korean.
local SignIn = require "steps.login"
local city, map = "MainCityWindow", "MainMapWindow"

local function OpenMap()
  Tap(city, "MainView/GamePlayButton")
  WaitFor(map)
  Wait(1.5)
end

SignIn("veteran")
WaitFor(city)
Wait(1.35)
Shot("gate")
Wait(5)
Expect(city, "PlayerInformation/playerID", "云中客")
Expect(city, "PlayerInformation/resourceBar/resourceComponentList/0/title", "86400")
Shot("city-16x9")
OpenMap()
Shot("map-16x9")

Screen(1280, 960)
Shot("map-4x3")
Tap(map, "fanhui")
Shot("city-4x3")

Screen(1600, 720)
Tap(city, "buffSwitch")
Expect(city, "cmptUpList/buffList/0/buffTime", "剩余10次")
Shot("city-buffs")
Back()
Tap("WarningWindow", "CancelButton")
Tap(city, "touch")
assert(Page(city, "", "up") == "closed")
Tap(city, "TalkButton")
Tap("WarningWindow", "OKButton2")
WaitFor("LoginWindow")

-- Much is still locked for a new role.
Language("kr")
SignIn("newcomer")
Type("CreateWindow", "textEnter", "나그네")
Tap("CreateWindow", "btnOk")
Tap(city, "MainView/CompositeButton")
WaitFor("PopWarningWindow")
WaitGone("PopWarningWindow")
Shot("city-20x9-locked")
OpenMap()
Tap(map, "Cetiao/n10/secretAreaButton")
Shot("map-20x9-locked")
Tap(map, "BackToMain")
WaitFor(city)
