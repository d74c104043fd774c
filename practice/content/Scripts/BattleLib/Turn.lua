-- One round: a fighter's turn is announced, a skill is chosen, and its outcome is sent. The client never says that it
-- has finished showing something, so every step waits as long as the showing takes.
local Buffs = require "BattleLib/Buffs"
local Definitions = require "BattleLib/Definitions"
local Effects = require "BattleLib/Effects"
local Skills = require "BattleLib/Skills"
local Wire = require "BattleLib/Wire"

local Turn = {}

-- Seconds
local queueTime, tickTime, breath, recoverTime = 0.3, 0.6, 0.3, 0.8

local energyPerTurn = 15
local bossPatience = 8 -- its own turns until a boss goes into frenzy
local weatherShown = 2

local function coreSkill(beast)
  local core = Definitions.cores[beast.info.beastInfo.godbeastCore]
  return core and Definitions.skills[core.coreSkillId]
end

-- A full beast acts out of turn, right after the running one. Gives its skill if it will.
function Turn.callBeast(room, beast)
  local team, skill = room.field.teams[beast.team], coreSkill(beast)
  if team.energy < room.field.fullEnergy or not skill then return end
  team.energy, team.beastCalled = 0, true
  return skill
end

-- The skill points that a beast's next turn brings its team.
local function spRecovery(beast)
  local amounts = beast and beast.info.beastInfo.spRecover or {}
  return amounts[1] and amounts[beast.turns % #amounts + 1] or 0
end

local function nextUp(room)
  for number, team in ipairs(room.field.teams) do
    local beast = room.field:beast(number)
    local skill = beast and coreSkill(beast)
    local callsItself = skill and (beast.auto or (beast.info.aiType or 1) ~= 0)
    if callsItself and Skills.worthwhile(room.field, beast, skill) then Turn.callBeast(room, beast) end
    if beast and team.beastCalled then
      team.beastCalled = false
      return beast, skill
    end
  end
  return room.field:advance()
end

local function tickBuffs(field, turn)
  local period = Wire.period()
  for _, buff in ipairs(turn.carried) do
    local cast = {field = field, source = buff.source, share = buff.layer, buff = buff, later = turn.later}
    for _, effect in ipairs(buff.row.tickOps_Start.effectOps) do Effects.apply(cast, effect, turn.fighter, period) end
  end
  return period
end

local function announce(room, turn)
  local field, fighter, boss = room.field, turn.fighter, room.field:boss()
  -- The screen shows the items that the first player has brought, also while a teammate acts.
  local carrier, weather = room.init.players[1], room.init.weatherSkillInfo
  local player = room:player(carrier and carrier.playerguid or fighter.owner)
  local start = {curRound = room.round, curStage = room.stage, maxStage = #room.waves, queTime = queueTime}
  if not turn.beastSkill then
    if fighter.isBeast then start.gainSp = spRecovery(fighter) end
    field:addSp(fighter.team, start.gainSp or 0)
    fighter.turns = fighter.turns + 1
  end
  if fighter == boss and boss.turns == bossPatience then
    start.isBossCreazy, boss.base.Attack = true, boss.base.Attack * 2
  end
  start.bossCreazyRemainingRounds = boss and boss:alive() and math.max(0, bossPatience - boss.turns) or 0
  start.teamSp, start.teamSpMax = field:byTeam "sp", field:byTeam "spMax"
  start.beastEnergy, start.beastEnergyMax = field:byTeam "energy", {field.fullEnergy, field.fullEnergy}
  start.nextSpRecover = {spRecovery(field:beast(1)), spRecovery(field:beast(2))}
  start.itemList, start.focusPos = player.items, room:player(room.host).focusPos
  start.weatherInfo = weather and {weatherId = weather.weatherId, weatherLevel = weatherShown}

  -- The client applies the buffs' ticks to the fighters as they were before.
  start.heroList, start.hero, start.heroque = field:records(), fighter:record(), field:queue()
  start.OnRoundStart = tickBuffs(field, turn)
  start.passiveSkillTime = start.OnRoundStart.events[1] and tickTime or 0
  start.hero.aiType, turn.byHand = fighter:aiType(), fighter:waitsForPlayer()
  if turn.byHand and room.choiceTime then
    start.countDown, turn.deadline = room.choiceTime, room:now() + room.choiceTime * room.timeScale
  end
  room:send("GameBattle_RoundStart", start)
  room:sleep(queueTime + start.passiveSkillTime + breath)
end

-- The skill of the item in that slot of the fighter's player.
local function itemSkill(room, fighter, slot)
  local item = Definitions.items[room:player(fighter.owner).items[slot or 0]]
  return item and Definitions.skills[item.skillId]
end

-- The client lets any tap through, so a choice that breaks a rule is ignored here.
function Turn.choose(room, request)
  local turn = room.turn
  if not (turn and turn.byHand) or turn.choice or request.curRound ~= room.round then return end
  local fighter, slot, skill = turn.fighter, request.useItemIndex or 0, nil
  if slot > 0 then
    skill = itemSkill(room, fighter, slot)
  else
    for _, own in ipairs(fighter:skills()) do
      if own.id == request.skillId and Skills.usable(room.field, fighter, own) then skill = own end
    end
  end
  for _, target in ipairs(skill and Skills.candidates(room.field, fighter, skill) or {}) do
    if target.pos == request.targetPos then turn.choice = {skill = skill, target = target, item = slot} end
  end
end

local function automaticChoice(room, turn)
  local fighter, player = turn.fighter, room:player(turn.fighter.owner)
  if not fighter:canAct() or fighter.isBeast and not turn.beastSkill then return end
  local item = not fighter.isBeast and itemSkill(room, fighter, player.autoItem)
  if item and not Skills.usable(room.field, fighter, item) then item = nil end
  local skill = turn.beastSkill or item or Skills.pick(room.field, fighter)
  local target = skill and Skills.pickTarget(room.field, fighter, skill, player.focusPos)
  return target and {skill = skill, target = target, item = item and player.autoItem or 0}
end

local function awaitChoice(room, turn)
  while turn.byHand and turn.fighter:waitsForPlayer() and not turn.choice do
    if turn.deadline and room:now() >= turn.deadline or not Skills.pick(room.field, turn.fighter) then break end
    coroutine.yield()
  end
  turn.byHand = false
  return turn.choice or automaticChoice(room, turn)
end

-- Seconds. `extraTime` is the wait for the skill's name, `animTime` the part of `skillTime` that is a movie.
local function showTime(room, skill)
  return (skill.skillTime + skill.extraTime - (room.jumpAll and skill.animTime or 0)) / 1000
end

-- Whoever has been hit often enough strikes back with their first skill.
local function counterAttacks(room, turn, logic)
  local time = 0
  for _, fighter in ipairs(room.field:living(3 - turn.fighter.team)) do
    local passive, hits = fighter:counter()
    local skill, attacker = fighter:skills()[1], turn.fighter
    if passive and skill and fighter.progress >= hits and fighter:canAct() and attacker:alive() and not attacker.isBeast then
      local period = Wire.period()
      fighter.progress = 0
      period:add("TriggerPassiveSkill", {sourcePos = fighter.pos, skillId = passive.id})
      period:add("AddProgress", {sourcePos = fighter.pos, curProgress = 0, maxProgress = hits})
      local _, targets = Skills.cast(room.field, fighter, skill, attacker, turn.later, period)
      table.insert(logic.OnExtraAttack,
        {skillId = skill.id, sourcePos = fighter.pos, mainTargets = targets, extraPeriod = period})
      time = time + showTime(room, skill) + breath
    end
  end
  return time
end

-- Gives the seconds that the client will take to show it.
local function act(room, turn, choice, logic)
  local field, fighter, skill = room.field, turn.fighter, choice.skill
  local team = field.teams[fighter.team]
  field:addSp(fighter.team, skill.gainSp)
  if choice.item > 0 then room:player(fighter.owner).items[choice.item] = -1 end
  if not fighter.isBeast and field:beast(fighter.team) then
    team.energy = math.min(field.fullEnergy, team.energy + energyPerTurn)
  end
  logic.skillId, logic.useItemIndex, logic.skillGainSp = skill.id, choice.item, math.max(0, skill.gainSp)
  logic.teamSp = field:byTeam "sp"
  logic.OnSkill, logic.mainTargets = Skills.cast(field, fighter, skill, choice.target, turn.later)
  return showTime(room, skill) + counterAttacks(room, turn, logic)
end

local function conclude(room, turn, choice, logic)
  local fighter, period = turn.fighter, Wire.period()
  for id, left in pairs(fighter.cooldowns) do fighter.cooldowns[id] = math.max(0, left - 1) end
  if choice then fighter.cooldowns[choice.skill.id] = choice.skill.coolDown end
  if not turn.beastSkill then fighter.timeline = 0 end
  Buffs.age(fighter, turn.carried, period)
  for _, effect in ipairs(turn.later) do effect(period) end
  logic.OnRoundEnd, logic.heroFinalHp = period, {}
  for i, each in ipairs(room.field.fighters) do logic.heroFinalHp[i] = {pos = each.pos, hp = each.hp} end
end

function Turn.play(room)
  local fighter, beastSkill = nextUp(room)
  local turn = {fighter = fighter, beastSkill = beastSkill, carried = {table.unpack(fighter.buffs)}, later = {}}
  room.round, room.turn, room.field.acting = room.round + 1, turn, fighter
  announce(room, turn)

  local choice = awaitChoice(room, turn)
  local logic = {curRound = room.round, sourcePos = fighter.pos, skillId = 0, teamSp = room.field:byTeam "sp",
    OnExtraAttack = {}}
  local time = choice and act(room, turn, choice, logic) or fighter.isBeast and recoverTime or 0
  conclude(room, turn, choice, logic)
  room:send("GameBattle_RoundLogic", logic)
  room:sleep(time + breath + (turn.later[1] and tickTime or 0))
end

return Turn
