-- A player who has been here before: the device knows the account, and the login server knows where it has played.
local SignIn = require "steps.login"

-- The first account that is tried has to queue, so the player changes to another.
SignIn("queue")
WaitFor("LineWindow")
Wait(3)
Shot("queue")
Tap("LineWindow", "btnOk")
Tap("LoginWindow", "BtnUser")
Tap("WarningWindow", "OKButton2")

SignIn("veteran")
WaitFor("MainCityWindow")

Restart()
SignIn()
WaitFor("LoadingWindow")
repeat Wait(0.02) until tonumber(Text("LoadingWindow", "progress/title"):match("%d+")) > 45
Shot("loading")
WaitFor("MainCityWindow")
Wait(5) -- the gate opens
Shot("city")
Tap("MainCityWindow", "MainView/GamePlayButton")
WaitFor("MainMapWindow")
Wait(1.5)
Shot("map")
