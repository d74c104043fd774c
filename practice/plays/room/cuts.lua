-- The connection is cut at every step of a room's battle, and the player comes back each time.
local Room = require "steps.room"
local SignIn = require "steps.login"
local choice, screen = Room.choice, Room.screen

local function ComeBack()
  Room.Reconnect()
  Room.Agree("RECONNECT_BATTLE")
end

Room.SignIn()
Room.OpenMatches()
Tap(Room.matches, "search")
WaitFor("PVPSearchWindow")
Cut() -- the room is granted meanwhile
Wait(3)
ComeBack()

Cut("CRSelectBattleHeroReady")
Tap(choice, "ready")
ComeBack()
Tap(choice, "ready")
Until(function() return Shown(choice, "theirs/hero1") and Text(choice, "countDown") == "2" end)
Cut() -- the start record is lost
Wait(4)
Cut("CRLoadComplete")
ComeBack()
Cut("CRHeartBeat")
Room.Reconnect()
Room.Reconnect()

-- The turn that waited is offered again.
Room.AwaitTurn()
Cut("GameBattle_SelectSkill")
Tap("BattleField", "Fighter13/Body")
Room.Reconnect()
Room.AwaitTurn()
local round = Room.Last("GameBattle_SelectSkill").curRound

-- Even a client that is started anew finds that turn.
Restart()
SignIn()
Room.Agree("RECONNECT_BATTLE")
Room.AwaitTurn()
Wait(0.3)
Shot("returned")
ForgetRequests()
Tap("BattleField", "Fighter13/Body")
assert(Room.Last("GameBattle_SelectSkill").curRound == round)

-- Once the battle is over there is nothing to come back to.
Refuse("CRReEnterRoom", 3601)
Cut()
Room.Reconnect()
Expect("WarningWindow", "Des", "这场战斗已经结束了。")
assert(not Shown(screen))
