-- The attack on the player's defence, and its revenge.
local Arena = require "steps.arena"
local page, records, record = Arena.page, "ArenaDefenceInfoWindow", "defenceInfoList/0"

Arena.Enter()
Until(function() return Shown(page, "defenceButton/redDot") end)
Tap(page, "defenceButton")
Expect(records, record .. "/playerInfo/name", "渡雪")
Shot("arena-records")

-- Refusals that say that the record is stale fetch the records again, and leave the buttons working.
ForgetRequests()
Refuse("CGPVCGetEnemyDetail", 4022)
Tap(records, record .. "/Counterattack")
Until(function() return #Requests("CGPVCGetRecord") == 1 end)
Tap(records, record .. "/Counterattack")
Refuse("CGPVCFight", 4021)
Tap(Arena.team, "start")
Wait(0.5)
assert(#Requests("CGPVCGetRecord") == 1, "that refusal does not speak of a revenge")
Push("GCPVCFightRET", {result = 4020, revenge = true})
Until(function() return #Requests("CGPVCGetRecord") == 2 end)

Arena.Start()
local request = Arena.Last("CGPVCFight")
assert(request.revenge and request.revengeguid == 7001 and request.enemyguid == 9104)
Arena.Quit()
Arena.PassResult(Arena.tier)
assert(Page(Arena.tier, "", "type") == "lose" and Text(Arena.tier, "Fraction/numAddFraction") == "")
TapAt(640, 360)
WaitFor(page)
Wait(1)
assert(not Shown(page, "defenceButton/redDot"))
Tap(page, "defenceButton")
Arena.OnPage(records, record, "Counterattack", "lose")
Back()

-- A result that the server refuses does not leave the player on the field.
Tap(page, "startButton")
Tap(Arena.match, "ListPlayerInfo/0/startButton")
Arena.Start()
Push("GCPVCFightResultRET", {result = 1})
WaitGone("BattleUIWindow")
Until(function() return Shown("MainCityWindow") or Shown(Arena.match) end, 30)
