-- A player who has been here before: the device knows the account, and the login server knows where it has played.
local function SignIn(account)
  Tap("AnnouncementWindow", "btnClose")
  Tap("LoginWindow", "btnNullbutton")
  if account then Type("LoginWindow", "NameInput", account) end
  Tap("LoginWindow", "neginButton")
  Expect("LoginWindow", "btnDistrict/district", "六区 云水间")
  Tap("LoginWindow", "beginButton")
end

-- The first account that is tried has to queue, so the player changes to another.
SignIn("queue")
WaitFor("LineWindow")
Wait(3)
Shot("queue")
Tap("LineWindow", "btnOk")
Tap("LoginWindow", "BtnUser")

SignIn("veteran")
WaitFor("MainCityWindow")

Restart()
SignIn()
WaitFor("LoadingWindow")
Shot("loading")
WaitFor("MainCityWindow")
WaitGone("LoadingWindow")
Shot("city")
