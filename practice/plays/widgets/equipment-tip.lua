-- A spare piece beside the worn one: changing, taking off and selling.
local gallery = require "steps.gallery"
local popup = "EquipTipWindow"

Tap(gallery, "pieces/0")
Expect(popup, "curEquip/name", "松风兵刃")
assert(Shown(popup, "curEquip/uninst") and not Shown(popup, "curEquip/sellButton"))
Back()

Tap(gallery, "pieces/1")
Expect(popup, "curEquip/name", "锐利的听潮兵刃")
Expect(popup, "comparedEquip/name", "松风兵刃")
Shot("equipment-compared")
Refuse("CGEquipEquip")
Tap(popup, "curEquip/change")
Wait(4)
Tap(popup, "curEquip/change")
WaitGone(popup)
assert(Requests("CGEquipEquip")[2].optequiptype == 2)

Tap(gallery, "pieces/1")
assert(not Shown(popup, "comparedEquip"), "the pooled popup forgets the comparison")
Tap(popup, "curEquip/uninst")
WaitGone(popup)

Tap(gallery, "pieces/2")
Shot("equipment-accessory")
Tap(popup, "curEquip/sellButton")
Expect("PropsConfirmationWindow", "num", "300")
Tap("PropsConfirmationWindow", "OKButton2")
WaitGone(popup)
Until(function() return Count(gallery, "pieces") == 13 end)
