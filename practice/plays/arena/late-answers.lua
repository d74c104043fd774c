-- On a slow line a second opponent is chosen before the first answer is there. Each answer is for its own.
local Arena, Late = require "steps.arena", require "steps.slowLine"
local page, match, records, asks = Arena.page, Arena.match, "ArenaDefenceInfoWindow", "CGPVCGetEnemyDetail"

local function Answer(player, revenge)
  Push("GCPVCGetEnemyDetailRET", {enemyguid = player, revenge = revenge, enemydefense = {guid = player, duan = 1,
    team_detail = {leader = {config_id = 1001, guid = 1, level = 9}, godbeast = {config_id = 3001, guid = 2, level = 9},
      heroes = {{config_id = 20010, guid = 3, level = 9}}}}})
  Wait(0.5)
end

local function Fought()
  Silence "CGPVCFight"
  Tap(Arena.team, "start")
  local fight = Arena.Last "CGPVCFight"
  return fight.enemyguid, fight.revengeguid
end

Arena.Enter()
Tap(page, "startButton")
WaitFor(match)
Late(asks, function() Tap(match, "ListPlayerInfo/0/receiveButton") end)
Late(asks, function() Tap(match, "ListPlayerInfo/1/startButton") end)
local asked = Requests(asks)
Answer(asked[1].enemyguid)
assert(Shown(match) and Page(match, "", "details") ~= 0)
Answer(asked[2].enemyguid)
assert(Fought() == asked[2].enemyguid)

Restart()
Arena.Enter()
Until(function() return Shown(page, "defenceButton/redDot") end)
Tap(page, "defenceButton")
Wait(1)
local function Attack(guid, player)
  return {guid = guid, playerguid = player, revenge = 0, time = 1700000000, attackinfo = {playerguid = player, name = "渡雪",
    level = 12, score = 100, victory = true, duan = 1, portrait = 64000001, heroes = {{configid = 1001, level = 9, star = 1}}}}
end
Push("GCPVCGetRecordRET", {recordlist = {records = {Attack(7001, 9104), Attack(7002, 9105)}}})
Wait(0.5)
Late(asks, function() Tap(records, "defenceInfoList/0/Counterattack") end)
Late(asks, function() Tap(records, "defenceInfoList/1/Counterattack") end)
Answer(9104, true)
Answer(9105, true)
local enemy, record = Fought()
assert(enemy == 9104 and record == 7001)
