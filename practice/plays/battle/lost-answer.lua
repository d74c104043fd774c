-- The answer to a battle's end is lost. Whatever else the server says meanwhile, the player is asked about the connection.
local Battle = require "steps.screen"
Battle.Begin(10113)
Battle.AwaitTurn()
Silence("CGLeaveScene")
Script "BattleManager.Instance:ForceEndBattle(true)"
Until(function() return #Requests("CGLeaveScene") == 1 end)
Push("GCAttrRefresh", {attr = {exp = 1}})
WaitFor("WarningWindow", 30)
Tap("WarningWindow", "OKButton2")
require "steps.result"()
