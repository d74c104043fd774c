-- Whatever the server refuses, the player is never left without a way on.
local board, TakeReward = require "steps.board", require "steps.reward"
local page = board.page

board.Start()
Refuse("CGRollDice")
board.ThrowWood(3)
WaitFor("PopWarningWindow")
Until(function() return not Shown(page, "luckWindow") end)
board.EndsOn(0)
board.ThrowWood(3)
board.Read(31012)
board.EndsOn(3)

-- A face counts only while the list is open.
ForgetRequests()
Script([[UIManager.Instance:GetCurPageWindow().ui:Child("diceList/dice2"):Press()]])
Wait(1)
assert(#Requests("CGRollDice") == 0)

board.Pick(6)
board.Read(31012)
board.EndsOn(9)
Refuse("CGGetMonopolyBoxReward")
Tap(page, "fanhui")
Tap("WarningWindow", "OKButton1")
WaitFor("PopWarningWindow")
Tap(page, "fanhui")
WaitFor("ActivityWindow")

-- The activity has closed: the dialog leads out by its button, and by the back key too.
board.Enter()
Refuse("CGRollDice", 7103)
board.ThrowWood(3)
Expect("WarningWindow", "Des", "活动已经结束，不能再掷骰子了。")
Tap("WarningWindow", "OKButton1")
WaitFor("ActivityWindow")
board.Enter()
Refuse("CGGetMonopolyBoxReward", 7104)
Tap(page, "boxBtn/boxBtn")
Tap("WarningWindow", "OKButton1")
Expect("WarningWindow", "Des", "活动已经结束，不能再开宝箱了。")
Back()
WaitFor("ActivityWindow")

-- Without a die the page offers the shop.
board.Enter()
board.ThrowWood(3)
board.Read(31011)
TakeReward()
board.EndsOn(0)
Tap(page, "diceNormal")
Tap("WarningWindow", "OKButton2")
WaitFor("ShopWindow")
