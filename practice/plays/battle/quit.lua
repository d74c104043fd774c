-- Giving up in the middle of a skill: no result is asked for, the room is left, and the next battle is a fresh one.
local Battle = require "steps.screen"

Battle.Begin(10113)
Battle.AwaitTurn()
local function Stamina() return Script "return ServerDataManager.Instance.playerData.playerData.stamina" end
local paid = Stamina()
Script "UIManager.Instance:SetInBattleCost(6, 0)" -- as the team page does
Back()
WaitFor("BattleWarningWindow")
assert(Page("BattleWarningWindow", "", "type") == "all")
Shot("battle-refund")
Tap("BattleWarningWindow", "CancelButton")
Battle.Strike()
Battle.Quit()
Wait(1)
assert(#Requests("CGLeaveScene") == 0)
assert(Stamina() == paid + 5, "what the question has promised is given back")
local left = Requests("CRLeaveRoom")
assert(#left == 2 and left[1].isActiveQuit and left[2].isClientBattle)
assert(Script "return GameEngine.Instance:GetCurBattleMod() == nil")
assert(not Shown("BattleField", "Fighter3"))

Battle.Enter(10113)
assert(Script "return GameEngine.Instance:GetCurBattleMod():GetCurRoundInfo().curRound" == 1)
