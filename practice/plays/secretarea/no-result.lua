-- A fight whose result never comes leads back to the city. One that has had its result does not, in whichever order.
local Run = require "steps.run"

Run.To("fight")
Run.AwaitTurn()
Push("GCSecretAreaFightResultRET", {secretarearoomtype = 2})
Push("GameBattle_BattleEnd", {winTeam = 1})
Wait(33)
assert(Shown(Run.bar, "returnButton"))

Tap(Run.bar, "returnButton")
Run.AnswerQuit(true)
WaitFor("MainCityWindow")
Script("ServerDataManager.Instance:SendMsgEnterSecterScene(1)")
Tap(Run.prepare, "startbutton")
Run.Take("fight")
Run.AwaitTurn()
Push("GameBattle_BattleEnd", {winTeam = 1})
WaitFor("MainCityWindow", 40)
Expect("WarningWindow", "Des", Run.Text "BATTLE_NO_RESULT")
