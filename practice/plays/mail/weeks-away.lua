-- Whoever stays away for three weeks finds the prizes of each, and no letter that has run out.
require "steps.login"("veteran")
Tap("MainCityWindow", "MainView/MailButton")
Expect("MailWindow", "num", "3/100")
Sleep(21 * 24 * 3600)
Expect("MailWindow", "num", "8/100")
Shot("mail-weeks-away")
