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

-- The same before the start and while a role is being named: the new account gets its own list of servers, and nothing
-- starts with the former one's ticket.
Bridge("AndriodSDK")
PhoneAccount("80000")
publisher.SignIn()
Until(function() return Shown("LoginWindow", "beginButton") end)
Tap("LoginWindow", "btnDistrict")
WaitFor("ServerChooseWindow")
ForgetRequests()
Silence("CLLogin")
PhoneAccount("80001", true)
Until(function() return #Requests("CLLogin") == 1 end)
Push("LCServerListRET", {servers = {{id = 9, name = "旧服"}}}) -- late: it was for the former account
Wait(0.5)
assert(not Shown("LoginWindow", "beginButton") and not Shown("ServerChooseWindow"))
PhoneAccount("80001", true)
Tap("LoginWindow", "beginButton")
WaitFor("CreateWindow")
ForgetRequests()
PhoneAccount("80002", true)
Until(function() return #Requests("CLServerList") == 1 end)
Wait(0.5)
assert(not Shown("CreateWindow"))
publisher.CreateRole("另一位")
assert(#Requests("CLLogin") == 1 and Requests("CLLogin")[1].uid == "80002" and #Requests("CLServerList") == 1)
