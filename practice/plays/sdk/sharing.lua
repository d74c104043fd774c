-- The result of a draw is framed and kept in the album.
local result, share = "GachaResultWindow", "ShareWindow"
require "steps.login"("veteran")
Tap("MainCityWindow", "MainView/LuckyButton")
Tap("GachaMainWindow", "GachapoolList/1")
Tap("GachaMainWindow", "LuckydrawButton")
WaitFor(result)
Wait(2)
Tap(result, "btnShare")
Expect(share, "playerName", "云中客")
Expect(share, "server", "六区 云水间")

PhoneFails("SaveImage")
Tap(share, "keep")
Expect("PopWarningWindow", "WarningText", "图片没有保存成功")
assert(Shown(share) and #Album() == 0)

-- Whatever has been written since, it is the framed picture that is kept.
Script "local share = ShareManager.Instance share:CaptureScreen({x = 0, y = 0, width = 8, height = 8}, share:GetDefaultImagePath())"
Wait(3)
Tap(share, "keep")
require "steps.says"("SHARE_SAVE_SUCCESS")
assert(#Album() == 1 and Album()[1]:match("^%d%d%d+x%d%d%d+$"), "a whole screen, not those 8 x 8 pixels")
assert(PhoneCalls("SaveImage")[2][2]:match("^FENVOK_%d+_?%d*%.jpg$"))
Shot("share")
Tap(share, "btnReturn")
Tap(result, "Confirm")
