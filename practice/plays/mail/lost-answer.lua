-- Whose claim was done though its answer was lost goes on with the same letter.
local mail = "MailWindow"
require "steps.login"("veteran")
Tap("MainCityWindow", "MainView/MailButton")
Expect(mail, "mailTitle", "进城须知")
Tap(mail, "giftsTab")
Tap(mail, "mailList/1")
local letter = Text(mail, "mailTitle")
Cut("CGRequireReward", true)
Tap(mail, "reward")
require "steps.purse".Reconnect()
Shot("mail-lost-answer")
Expect(mail, "mailTitle", letter)
assert(Count(mail, "mailList") == 2 and Shown(mail, "delete2") and not Shown(mail, "reward"))
