-- The connection to the login server may end at any step of signing in. The player hears of it at once, and a tap leads on.
local page = "LoginWindow"
local function HearsOfIt()
  WaitFor("PopWarningWindow")
  assert(Text("PopWarningWindow", "WarningText"):find("无法连接服务器") and not Shown("TurningWaitWindow"))
  WaitGone("PopWarningWindow")
end

-- An idle one is missed by nobody.
WaitFor("AnnouncementWindow")
Cut()
Tap("AnnouncementWindow", "btnClose")
Tap(page, "btnNullbutton")
Type(page, "NameInput", "veteran")
for _, request in ipairs {"CLLogin", "CLServerList"} do
  Cut(request)
  Tap(page, "neginButton")
  HearsOfIt()
end
Tap(page, "neginButton")
Tap(page, "beginButton")
WaitFor("MainCityWindow")
assert(#Requests("CLAnnouncement") == 1)

-- Without the announcement there is no signing in, so a tap asks for it again.
Bridge("AndriodSDK")
Cut("CLAnnouncement")
Restart()
HearsOfIt()
StopServer()
ExpectError("no connection")
Tap(page, "btnNullbutton")
HearsOfIt()
StartServer()
Tap(page, "BtnUser")
Tap("AnnouncementWindow", "btnClose")
assert(#PhoneCalls("login") == 0)

-- What the publisher's service says meanwhile does not end the wait for the server, which ends in a question.
Silence("CLAnnouncement")
Restart()
WaitFor(page)
PhoneAnswer("getUserInfo", "LoginFail", 300)
Script "GameEngine.Instance.sdkUtil:GetUserInfo()"
Wait(1)
assert(Shown("TurningWaitWindow"))
WaitFor("WarningWindow")
Tap("WarningWindow", "OKButton1")
Tap("AnnouncementWindow", "btnClose")
Tap(page, "btnNullbutton")
Tap(page, "beginButton")
WaitFor("CreateWindow")
