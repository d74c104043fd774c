-- A fighter's attributes and buffs; the console ends the battle.
local Battle = require "battle.steps.screen"
local console, panel = "DebugConsole", "AttTestWindow"
DebugConsole()
require "steps.login"("veteran")
WaitFor("MainCityWindow")
Wait(5)

Battle.Enter(10113)
Battle.AwaitTurn()
Tap(console, "open")
Tap(console, "record")
Tap(console, "close")
RightClick("BattleField", "Fighter1/Body")
assert(Text(panel, "attributes/now"):match("^生命值: %d+\n攻击: %d+\n"))
Drag(panel, "attributes", 500, 100)
Shot("attribute-panel")
Tap(panel, "attributes/close")

-- Second skills, until somebody has a buff.
local function ShowBuffedFighter()
  for pos = 1, 17 do
    local body = ("Fighter%d/Body"):format(pos)
    if Shown("BattleField", body) then
      RightClick("BattleField", body)
      if Count(panel, "attributes/buffs") > 0 then return true end
      Tap(panel, "attributes/close")
    end
  end
end
for turn = 1, 8 do
  Tap(Battle.screen, "Skill02")
  Battle.Strike()
  Battle.AwaitTurn()
  if ShowBuffedFighter() then break end
end
Tap(panel, "attributes/buffs/0")
assert(Text(panel, "buff/text"):find("Buff 名字：" .. Text(panel, "attributes/buffs/0"), 1, true))
Shot("buff-panel")
Tap(panel, "buff/close")
Tap(panel, "attributes/close")

Tap(console, "open")
for _, line in ipairs {"AddAtk 5", "End"} do
  Type(console, "input", line)
  Tap(console, "run")
end
Tap(console, "close")
require "battle.steps.result"()
