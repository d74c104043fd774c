-- The gold instance has a result of its own, and comes back to its card.
local Activity = require "steps.activity"
local page, screen, result = Activity.page, "BattleUIWindow", "GoldCoinBattleEndWindow"
Tap(page, "listChoose/1")
Tap(page, "listChoose/1/details/btnStar")
Tap(Activity.team, "start")
WaitFor(screen)
Until(function() return Shown(screen, "numWave") end)
Tap(screen, "AutoButton")
WaitFor(result, 300)
Tap(result, "TriggerComponent")
Expect(result, "numCoin", "5000")
Shot("gold-result")
Tap(result, "btnEnd")
Expect(page, "listChoose/1/details/numTimes", "2/5")
assert(#Requests("CGGetActivityInstanceExpInfo") == 0)
