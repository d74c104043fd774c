-- One battle from its start record to its end, and what the players may ask of it meanwhile.
local Field = require "BattleLib/Field"
local Turn = require "BattleLib/Turn"
local Wire = require "BattleLib/Wire"

local Room = {}
Room.__index = Room

-- Seconds that the client takes to show these.
local openingTime, passiveTime, waveEndTime, waveStartTime = 2.2, 0.8, 1.5, 1

local roundLimit = 400 -- then the left side has lost: two teams of healers would never end
local liveMatch = 2 -- battleType

function Room.new(guid, seed)
  return setmetatable({guid = guid, field = Field.new(seed), players = {}, waves = {}, round = 0, stage = 1, wake = 0,
    timeScale = 1, jumpAll = false}, Room)
end

function Room:now() return BattleLuaInterface.Now() end

function Room:send(name, record)
  record.roomGuid, record.timeScale, record.jumpAllMovie = self.guid, self.timeScale, self.jumpAll
  BattleLuaInterface.OnMsgBack(self.guid, BattleMsgDefine[name], Wire.encode(name, record))
end

function Room:sleep(seconds)
  self.wake = self:now() + seconds
  while self:now() < self.wake do coroutine.yield() end
end

-- What a player carries and has chosen for automatic play.
function Room:player(guid)
  self.players[guid or 0] = self.players[guid or 0] or {items = {}, focusPos = 0}
  return self.players[guid or 0]
end

function Room:ownedBy(guid) return self.field:where(function(f) return f.owner == (guid or 0) end) end

function Room:finish(winTeam)
  local field, boss = self.field, self.field:boss()
  local record = {heros = field:records(), winTeam = winTeam, curStage = self.stage, maxStage = #self.waves,
    statRound = self.round, bossHpRate = boss and boss.hp * 100 // boss.maxHp}
  if self.init.isStatistics == 1 then
    record.stat = {isStatistics = true, levelId = self.init.configId, winTeam = winTeam, statRound = self.round,
      playerStats = {{playerGuid = self.host, killNum = field.teams[2].fallen, deadNum = field.teams[1].fallen}}}
  end
  self.course, self.turn, self.over = nil, nil, true
  self:send("GameBattle_BattleEnd", record)
end

function Room:open()
  local period = Wire.period()
  for _, fighter in ipairs(self.field:where(function(f) return f:alive() end)) do
    for _, passive in ipairs(fighter:passives "battlestart") do
      period:add("TriggerPassiveSkill", {sourcePos = fighter.pos, skillId = passive.id})
    end
  end
  self:send("GameBattle_BattleStart", {heros = self.field:records(), maxTimeline = Field.timelineLength,
    OnBattleStart = period, passiveSkillTime = period.events[1] and passiveTime or 0})
  self:sleep(openingTime)
end

function Room:nextWave()
  local field = self.field
  self.stage = self.stage + 1
  self:send("GameBattle_NextStage", {curStage = self.stage})
  self:sleep(waveEndTime)
  field.fighters = field:where(function(f) return f.team == 1 end)
  for _, info in ipairs(self.waves[self.stage]) do field:enter(info) end
  self:send("GameBattle_StageStart", {heros = field:records(), curStage = self.stage})
  self:sleep(waveStartTime)
end

function Room:play()
  self:open()
  while self.field:living(1)[1] and self.round < roundLimit do
    if self.field:living(2)[1] then
      Turn.play(self)
    elseif self.stage < #self.waves then
      self:nextWave()
    else
      return self:finish(1)
    end
  end
  self:finish(2)
end

-- An error ends the battle's course and goes to the host.
function Room:tick()
  local course = self.course
  if not course then return end
  local ok, problem = coroutine.resume(course, self)
  if ok then return end
  self.course = nil
  error(debug.traceback(course, problem), 0)
end

-- What the host sends, by the record's name.
local on = {}
Room.on = on

-- The answer is the same record with everybody who stands on the field at first. Without waves, the enemies are among
-- `heros`.
function on.GameBattle_Init(room, init)
  local field = room.field
  for _, wave in ipairs(init.enemyGroups) do
    if wave.heros[1] then table.insert(room.waves, wave.heros) end
  end
  room.waves[1] = room.waves[1] or {}
  for _, info in ipairs(init.heros) do field:enter(info) end
  for _, info in ipairs(room.waves[1]) do field:enter(info) end
  for i, team in ipairs(field.teams) do
    team.sp = init.initSp[i] or team.sp
    team.spMax = math.max(team.spMax, team.sp)
  end
  for _, player in ipairs(init.players) do room:player(player.playerguid).items = player.itemList end
  if init.battleType == liveMatch or init.isMultiPlayer == 1 then
    room.choiceTime = tonumber(ConstTableData.battle_pvp_countdown)
  end
  room.init, room.host = init, init.heros[1] and init.heros[1].owner
  init.heros = field:records()
  room:send("GameBattle_Init", init)
end

function on.GameBattle_Start(room)
  if room.init and not (room.course or room.over) then room.course = coroutine.create(Room.play) end
end

function on.GameBattle_ForceEndBattle(room, request)
  if not room.init or room.over then return end
  local own = room:ownedBy(request.playerGuid)[1]
  local team = own and own.team or 1
  room:finish(request.isWin == 1 and team or 3 - team)
end

on.GameBattle_SelectSkill = Turn.choose

function on.GameBattle_GodBeastSkill(room, request)
  local beast = room.field:at(request.heroPos)
  local skill = beast and beast.isBeast and Turn.callBeast(room, beast)
  if not skill then return end
  room:send("GameBattle_GodBeastSkillRet",
    {heroId = beast.info.id, heroPos = beast.pos, skillId = skill.id, beastEnergy = {0}})
end

function on.GameBattle_ChangeAI(room, request)
  for _, fighter in ipairs(room:ownedBy(request.playerguid)) do fighter.auto = request.aiType == 1 end
end

function on.GameBattle_SetAutoSkill(room, request)
  local fighter = room.field:at(request.heroPos)
  if not fighter or fighter.owner ~= request.playerguid then return end
  fighter.autoSkillIndex = request.autoSkillIndex
  room:send("GameBattle_SetAutoSkillRet", request)
end

function on.GameBattle_SetFocus(room, request) room:player(request.playerguid).focusPos = request.focusPos or 0 end
function on.GameBattle_AutoUseItem(room, request) room:player(request.playerguid).autoItem = request.index end

function on.GameBattle_ChangeTimeScale(room, request)
  if (request.timeScale or 0) <= 0 then return end
  room.timeScale = request.timeScale
  room:send("GameBattle_ChangeTimeScaleRet", {playerGuid = request.playerGuid, timeEnum = request.timeEnum})
end

function on.GameBattle_JumpMovie(room, request) room.wake = room.wake - (request.jumpTime or 0) / 1000 end

function on.GameBattle_JumpAllMovie(room, request)
  room.jumpAll = request.jumpAll == 1
  room:send("GameBattle_JumpAllMovieRet", {jumpAll = room.jumpAll})
end

return Room
