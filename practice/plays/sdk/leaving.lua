-- The publisher's exit dialog comes only when nothing in the game has taken the back key.
local publisher = require "steps.publisher"
Bridge("AndriodSDK")
publisher.SignIn()
Tap("LoginWindow", "beginButton")
Type("CreateWindow", "textEnter", "过客")
Tap("CreateWindow", "btnOk")
WaitFor("LoadingWindow")
Wait(0.1)
Back()
assert(#PhoneCalls("exit") == 1)
WaitFor("MainCityWindow")
Wait(6)  -- the notices of the day come first
Script "UIManager.Instance:OpenEnforceWindow(EnforceWindowPage.PersonalWindow)"
WaitFor("PersonalWindow")
ForgetPhoneCalls()
Back()
WaitGone("PersonalWindow")
assert(#PhoneCalls("exit") == 0)
Back()
Wait(0.5)
assert(#PhoneCalls("exit") == 1 and not Shown("WarningWindow"))

-- Where the service has none, the game asks, and the service hears of the end.
Bridge("AndroidDostraSDK")
PhoneAccount("70003")
publisher.SignIn()
publisher.CreateRole("过客2")
Wait(6)
Back()
WaitFor("WarningWindow")

-- A logout is not waited for; its answer, when it comes, starts the client no second time.
Tap("WarningWindow", "CancelButton")
Script "GameEngine.Instance.sdkUtil:Logout()"
WaitFor("AnnouncementWindow", 60)
Tap("AnnouncementWindow", "btnClose")
PhoneAnswer("getUserInfo", "Logout", 10010)
Script "GameEngine.Instance.sdkUtil:GetUserInfo()"
Wait(3)
assert(Shown("LoginWindow") and not Shown("AnnouncementWindow"))
