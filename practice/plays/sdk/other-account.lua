-- Joint operation: the player changes the account on the service's own screen, and the client follows.
local publisher = require "steps.publisher"
publisher.Enter("AndroidUnionSDK")

-- A logout that fails changes nothing.
PhoneAnswer("logout", "Logout", 200)
Script "GameEngine.Instance.sdkUtil:Logout()"
Wait(1)
assert(Shown("MainCityWindow"))
PhoneAccount("70001", true)
Wait(1)

ForgetRequests()
PhoneAccount("70002", true)
Tap("AnnouncementWindow", "btnClose")
publisher.CreateRole("后来人")
assert(#Requests("CLAnnouncement") == 1 and #PhoneCalls("CheckAutoLogin") == 1)
assert(#Requests("CLLogin") == 1 and Requests("CLLogin")[1].uid == "70002")

-- The same while a role is being named: the new account gets its own list of servers.
Bridge("AndriodSDK")
PhoneAccount("80001")
publisher.SignIn()
Tap("LoginWindow", "beginButton")
WaitFor("CreateWindow")
ForgetRequests()
PhoneAccount("80002", true)
Until(function() return #Requests("CLServerList") == 1 end)
Wait(0.5)
assert(not Shown("CreateWindow"))
publisher.CreateRole("另一位")
assert(#Requests("CLLogin") == 1 and Requests("CLLogin")[1].uid == "80002" and #Requests("CLServerList") == 1)
