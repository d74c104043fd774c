-- The guardian beast's energy fills with its friends' turns. Called when it is full, the beast strikes next.
local Battle = require "steps.screen"
local screen = Battle.screen

Battle.Begin(10115)
Battle.AwaitTurn()
Tap(screen, "SummonSkillButton")
Expect("PopWarningWindow", "WarningText", "神兽的能量还没有蓄满")

Tap(screen, "SpeedButton")
while Text(screen, "SpirtAnimaNum") ~= "100%" do
  Battle.Strike()
  Battle.AwaitTurn()
end
Shot("beast-full")

Tap(screen, "SummonSkillButton")
Expect(screen, "SpirtAnimaNum", "0%")
Tap(screen, "SummonSkillButton")
Expect("PopWarningWindow", "WarningText", "神兽即将出手")
Battle.Strike()
Until(function() return Shown(screen, "CloudDeer_left") end)
Wait(0.3)
Shot("beast-strikes")
Battle.AwaitTurn()
assert(not Shown(screen, "CloudDeer_left"))

-- So do the others, each with a band of their own across the screen.
for _, beast in ipairs {"FrostDeer", "LampMoth"} do
  Script(([[EventSystem.Instance:PostEvent(MessageDefine.PlaySpineAnim, PlayBattleUISpineArg{name = %q, pos = 2})]]):format(beast))
  Until(function() return Shown(screen, beast .. "_left/band") end)
  Script "EventSystem.Instance:PostEvent(MessageDefine.PlaySpineAnim, PlayBattleUISpineArg{['end'] = true, pos = 2})"
  Until(function() return not Shown(screen, beast .. "_left") end)
end
