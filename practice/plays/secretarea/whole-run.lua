-- From the entrance through every kind of room, and back with the next level open.
local Run, Modes = require "steps.run", require "steps.modes"
local entrance, tip = "SecretAreaEntranceWindow", "EquipTipWindow"

local function Pieces() return Script "return #ServerDataManager.Instance.bagData:GetAllEquip()" end

Modes.Enter("secretAreaButton", entrance)
assert(Page(entrance, "levelList/1", "state") == "locked")
Tap(entrance, "StartButton")
Tap("SecretAreaTeamWindow", "start")
Tap(Run.prepare, "startbutton")

-- The blessing is given, and the run goes on by itself.
Run.Take("fight")
Run.Decide(true)
WaitFor(Run.bless)
Tap(Run.bless, "listBlessSelect/0")
Tap(Run.bless, "btnConfirm")

Run.Take("event")
Wait(1)
Shot("secret-event-room")
Run.TapNpc()
Tap("DialogRoomWindow", "selectList/2")

Run.Take("shop")
Shot("secret-shop-room")
Tap("SecretAreaShopWindow", "closeButton")

Run.Take("rest")
Run.TapNpc()
Tap("RestRoomWindow", "selectList/0")

Run.Take("box")
local pieces, gold = Pieces(), Modes.Held(15000000)
Run.TapNpc()
WaitFor(tip)
Shot("secret-box-find")
assert(Pieces() == pieces + 1)
local price = tonumber(Text(tip, "curEquip/sell/n17/title"))
Back()
Run.AnswerQuit(false)
Tap(tip, "curEquip/sell")
WaitGone(tip)
assert(price > 0 and Pieces() == pieces and Modes.Held(15000000) == gold + price)

Run.Take("boss")
Run.AwaitTurn()
Shot("secret-boss")
Run.Decide(true)
WaitFor(Modes.result)
Wait(2)
Shot("secret-result")
Modes.LeaveResult()
WaitFor(entrance)
Until(function() return Page(entrance, "levelList/1", "state") == "open" end)
assert(#Requests("CRLeaveRoom") == 1)
