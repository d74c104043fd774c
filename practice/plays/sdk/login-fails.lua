-- Joint operation tells why a login has failed, and lets the player try again.
local publisher = require "steps.publisher"
Bridge("AndroidUnionSDK")
PhoneAnswer("login", "LoginFail", -103)
publisher.SignIn()
Expect("WarningWindow", "Des", "登录已取消_-103")
Tap("WarningWindow", "OKButton2")

PhoneAnswer("login", "Login", 10010, '{"channeltoken": "for nobody"}')
Tap("LoginWindow", "btnNullbutton")
Expect("WarningWindow", "Des", "登录没有成功_200")
Tap("WarningWindow", "OKButton2")
assert(#Requests("CLLogin") == 0)

Tap("LoginWindow", "btnNullbutton")
publisher.CreateRole("过客")
