-- What the effects in the tables do: "damage:120;addbuff:1". Each changes the field and tells of it in `period`.
--
-- `cast` is what they share: field, source (a fighter), share (of the damage that this strike carries), raised (the
-- talents for this skill), buff (when a buff is at work) and later (what waits for the end of the turn).
local Buffs = require "BattleLib/Buffs"
local Definitions = require "BattleLib/Definitions"

local Effects = {}

local buffDamageMark = 88000001 -- makes the client show the buff's own effect
local summonSlot = 7

local function power(cast, percent) return cast.source:attribute "Attack" * percent / 100 end

-- "shield:80,text" on a buff swallows up to 80 % of its giver's attack, under that label.
local function absorb(target, hit)
  local buff, effect = target:buffWith "shield"
  if not buff then return end
  local left = math.max(0, math.floor(buff.source:attribute "Attack" * effect.params[1] / 100) - buff.absorbed)
  hit.shield = math.min(left, hit.damage)
  hit.damage, buff.absorbed = hit.damage - hit.shield, buff.absorbed + hit.shield
  if hit.damage == 0 then hit.specialMark = {tonumber(effect.params[2])} end
  return hit.shield == left and buff
end

local function fillCounterGauge(target, period)
  local _, full = target:counter()
  if not full or target.progress >= full then return end
  target.progress = target.progress + 1
  period:add("AddProgress", {sourcePos = target.pos, curProgress = target.progress, maxProgress = full})
end

function Effects.damage(cast, target, period, percent)
  local source, hit = cast.source, {sourcePos = cast.source.pos, targetPos = target.pos}
  local amount = power(cast, percent) * cast.share * 100 / (100 + target:attribute "Defence")
  if cast.buff then
    hit.buffId, hit.specialMark = cast.buff.row.id, {buffDamageMark}
  elseif cast.field:chance(source.base.CriRate) then
    hit.isCri, amount = true, amount * math.max(100, source.base.CriDamage) / 100
  end
  hit.damage = math.max(1, math.floor(amount))
  local brokenShield = absorb(target, hit)
  target.hp = math.max(0, target.hp - hit.damage)
  hit.hp = target.hp
  period:add("Damage", hit)
  if brokenShield then Buffs.remove(target, brokenShield, period) end

  if not target:alive() then
    local team = cast.field.teams[target.team]
    if not target.info.isSummoned then team.fallen = team.fallen + 1 end
    Buffs.removeAll(target, period)
  elseif not cast.buff then
    fillCounterGauge(target, period)
  end
end

function Effects.heal(cast, target, period, percent)
  local amount = math.floor(power(cast, percent))
  target.hp = math.min(target.maxHp, target.hp + amount)
  period:add("Heal", {sourcePos = cast.source.pos, targetPos = target.pos, heal = amount, hp = target.hp})
end

-- With so many percent of the target's health.
function Effects.revive(cast, target, period, percent)
  if target:alive() then return end
  target.hp, target.timeline = math.max(1, target.maxHp * percent // 100), 0
  period:add("Relive", {sourcePos = cast.source.pos, targetPos = target.pos, hp = target.hp})
end

function Effects.addbuff(cast, target, period, id, chance)
  if cast.field:chance(chance or 100) then Buffs.add(cast.field, cast.source, target, id, period) end
end

-- Pushes the target back by so many percent of the timeline.
function Effects.delay(cast, target, period, percent)
  target.timeline = math.max(0, target.timeline - cast.field.timelineLength * percent / 100)
  period:add("UpdateQueue", {heroque = cast.field:queue()})
end

function Effects.cooldown(_, target, period, turns)
  for _, skill in ipairs(target:skills()) do
    local left = target.cooldowns[skill.id] or 0
    if left > 0 then
      target.cooldowns[skill.id] = math.max(0, left + turns)
      period:add("ChangeCD", {sourcePos = target.pos, skillId = skill.id, curCD = target.cooldowns[skill.id]})
    end
  end
end

function Effects.sp(cast, target, period, amount)
  local now = cast.field:addSp(target.team, amount)
  period:add("AddSP", {sourcePos = cast.source.pos, teamId = target.team, add = amount, cur = now})
end

function Effects.mark(_, target, period, text) period:add("SpecialMark", {targetPos = target.pos, markList = {text}}) end
function Effects.notice(_, _, period, kind) period:add("BattleNotice", {noticeType = kind}) end

-- The summoned has so many percent of its master's attack and health.
function Effects.summon(cast, _, period, id, percent)
  local master, template = cast.source, Definitions.summons[id]
  if not template then return end
  local attrInit = {}
  for key, value in pairs(master.base) do
    attrInit[key] = {baseVal = (key == "Attack" or key == "MaxHp") and value * percent / 100 or value}
  end
  local summoned = cast.field:enter(setmetatable({
    pos = (master.team - 1) * 10 + summonSlot, owner = master.owner, level = master.info.level, aiType = 3,
    isSummoned = 1, attrInit = attrInit,
  }, {__index = template}))
  period:add("SummonerHero", {sourcePos = master.pos, teamId = master.team, summonedHero = summoned:record()})
end

-- Figure and skills change for the rest of the battle, and the attack grows. It waits for the end of the turn, since
-- the client replaces the figure that is still playing the skill.
function Effects.transform(cast, target, _, id, percent)
  local form = Definitions.summons[id]
  if not form then return end
  table.insert(cast.later, function(period)
    if not target:alive() then return end
    local old = target.info
    target.info = setmetatable({id = id, fashionid = 0, skills = form.skills, passiveSkills = form.passiveSkills,
      originHeroInfo = {id = old.id, fashionid = old.fashionid}}, {__index = old})
    target.base.Attack, target.autoSkillIndex = target.base.Attack * percent / 100, nil
    period:add("TransformHero", {sourcePos = target.pos, transformHero = target:record()})
  end)
end

-- Only revival reaches the dead. What works by being on a buff, such as "speed", is none of these.
local function apply(cast, effect, target, period)
  local run = Effects[effect.name]
  if not run and effect.name ~= "" then error("there is no effect " .. effect.name) end
  if not run or not (target:alive() or run == Effects.revive) then return end
  local numbers = {}
  for i, text in ipairs(effect.params) do numbers[i] = tonumber(text) end
  local more = cast.raised and cast.raised[effect.name]
  if more then numbers[1] = numbers[1] * (100 + more) / 100 end
  run(cast, target, period, table.unpack(numbers))
end

return {apply = apply}
