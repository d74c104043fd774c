-- A skin that arrives is celebrated, and a second copy tells what it has become.
require "steps.login"("veteran")
WaitFor("MainCityWindow")
Wait(5)

local popup = "SkinGetWindow"
local function Arrives(existType)
  Script(("ServerDataManager.Instance.serverHeroSkinData:AddHeroSkin({id = 43002002, nums = 1, existType = %d})"):format(existType))
  Expect(popup, "textSkinName", "松间鹤")
end
Arrives(1)
Expect(popup, "resBar/title", "50")
Shot("skin-converted")
Tap(popup, "Confirm")
Arrives(0)
assert(Page(popup, "", "state") == "frist" and not Shown(popup, "resBar"))
Back()

Open(popup)
assert(not Shown(popup), "there is no skin to show")
