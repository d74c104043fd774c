-- The phone holds one set of reminders; that of the stamina only while some is missing.
local function Types()
  local types = {}
  for i, reminder in ipairs(Reminders()) do types[i] = reminder[2] end
  return table.concat(types, " ")
end
local function MinuteOfDay(reminder) return reminder[6] * 60 + reminder[7] end

DebugConsole()
require("steps.publisher").Enter("AndriodSDK")
assert(Types() == "1 2 3 7" and Reminders()[1][3] == "午间小憩")

ForgetPhoneCalls()
Tap("DebugConsole", "open")
Type("DebugConsole", "input", "AddGold 5")
PressKey("Enter")
Type("DebugConsole", "input", "AddStamina -5")
PressKey("Enter")
Until(function() return Types() == "0 1 2 3 7" end)
assert(#PhoneCalls("ClearPushLocal") == 1)
local full, inThreeDays = Reminders()[1], Reminders()[4]
assert((MinuteOfDay(full) - MinuteOfDay(inThreeDays)) % 1440 == 30)
