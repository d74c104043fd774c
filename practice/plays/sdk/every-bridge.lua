-- On each bridge a tap on the picture signs in, and the login server hears of that bridge's kind and channel.
local publisher = require "steps.publisher"
local bridges = {
  {"AndriodSDK", 1, "24"}, {"AndroidUnionSDK", 2, "21"}, {"AndroidCPSSDK", 4, "999"},
  {"AndroidVARNELSDK", 6, "2001"}, {"AndroidVARNELMYCARDSDK", 9, "2002"}, {"AndroidDostraSDK", 8, "3001"},
  {"IOSSDK", 3, "1000"}, {"IOSVarnelSDK", 5, "2000"}, {"IOSDostraSDK", 7, "3000"},
}

for number, row in ipairs(bridges) do
  local bridge, loginType, channel = table.unpack(row)
  local uid = tostring(80000 + number)
  Bridge(bridge)
  PhoneAccount(uid)
  publisher.SignIn()
  publisher.CreateRole("过客" .. number)
  local login = Requests("CLLogin")[number]
  assert(login.mode == loginType and login.channelid == channel and login.uid == uid, bridge)
end
