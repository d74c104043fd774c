-- A page, a popup and a component that are written in Lua.
Open("ActivityWindow", "summon")
Expect("ActivityWindow", "posters/summon/title", "星夜召唤")
Tap("ActivityWindow", "season")
Shot("activity")

local before = Text("ActivityWindow", "clock/time")
Wait(2)
assert(Text("ActivityWindow", "clock/time") < before, "the clock counts down")

Tap("ActivityWindow", "BtnGo")
require "steps.says" "UNLOCK_AT_LEVEL_10"

Open("PVPDuanWindow", 1350)
Expect("PVPDuanWindow", "progress/title", "1350 / 1800")
Shot("ranks")

-- What a panel puts on the back key counts once, though the panel turns from one row to the next.
Script [[local popup = UIManager.Instance:GetWindowByName("PVPDuanWindow")
  function ClosePanel() closed = true end
  for _ = 1, 2 do popup:AddBackwardCallEventStack(ClosePanel) end
  popup:RemoveBackwardCallEventStack()]]
Back()
WaitGone("PVPDuanWindow")
assert(not Script "return closed")
