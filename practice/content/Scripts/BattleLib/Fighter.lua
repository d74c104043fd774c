-- One fighter: the record that the host gave (`info`), and what the battle has made of it since.
local Definitions = require "BattleLib/Definitions"

local Fighter = {}
Fighter.__index = Fighter

local computer = 999 -- the owner of whoever belongs to no player
local byHand, automatic, byComputer = 0, 1, 3 -- aiType
local stunnedState = 1 -- heroState

-- The effects that raise or lower an attribute by so many percent.
local attributeOf = {attack = "Attack", defence = "Defence", hp = "MaxHp", speed = "Speed"}

local function startingAttributes(init)
  local base = {}
  for _, key in ipairs {"Attack", "Defence", "MaxHp", "Speed", "CriRate", "CriDamage"} do
    local stat = init[key] or {}
    base[key] = (stat.baseVal or 0) + (stat.equipVal or 0)
  end
  return base
end

function Fighter.new(info, guid)
  local init = info.attrInit or {}
  local self = setmetatable({
    info = info, guid = guid, pos = info.pos, team = info.pos < 10 and 1 or 2, owner = info.owner or computer,
    isBeast = info.beastInfo ~= nil, isBoss = info.isBoss == 1, base = startingAttributes(init),
    buffs = {}, cooldowns = {}, timeline = 0, progress = 0, turns = 0,
  }, Fighter)
  for _, passive in ipairs(self:passives "battlestart") do
    for _, effect in ipairs(passive.effectLogics) do
      local key = attributeOf[effect.name]
      if key then self.base[key] = self.base[key] * (1 + effect.params[1] / 100) end
    end
  end
  self.maxHp = math.max(1, math.floor(self.base.MaxHp))
  -- Health carried over from an earlier fight: 0 is full, below 0 dead.
  local carried = init.initHp or 0
  self.hp = carried == 0 and self.maxHp or math.max(0, math.min(carried, self.maxHp))
  for _, skill in ipairs(self:skills()) do self.cooldowns[skill.id] = skill.initCoolDown end
  return self
end

-- The active skills that the definitions know, in the order of their slots.
function Fighter:skills()
  local skills = {}
  for _, id in ipairs(self.info.skills) do skills[#skills + 1] = Definitions.skills[id] end
  return skills
end

function Fighter:passives(when)
  local passives = {}
  for _, id in ipairs(self.info.passiveSkills) do
    local passive = Definitions.passives[id]
    if passive and passive.when == when then table.insert(passives, passive) end
  end
  return passives
end

-- By how many percent the fighter's talents raise a skill's effects: {heal = 10}. A skill's id is group * 100 + level.
function Fighter:talentsOf(skill)
  local raised = {}
  for _, id in ipairs(self.info.talents or {}) do
    local talent = Definitions.talents[id]
    for _, group in ipairs(talent and talent.skillGroup == skill.id // 100 and talent.effectGroups or {}) do
      for _, list in ipairs(group.effectOpsList) do
        for _, effect in ipairs(list.effectOps) do
          raised[effect.name] = (raised[effect.name] or 0) + (tonumber(effect.params[1]) or 0)
        end
      end
    end
  end
  return raised
end

-- The passive skill that strikes back, and after how many hits.
function Fighter:counter()
  local passive = self:passives("hurt")[1]
  if passive then return passive, tonumber(passive.effectLogics[1].params[1]) end
end

-- The first buff that holds an effect of that name, and the effect.
function Fighter:buffWith(name)
  for _, buff in ipairs(self.buffs) do
    for _, effect in ipairs(buff.row.addOps.effectOps) do
      if effect.name == name then return buff, effect end
    end
  end
end

-- Attack, Defence or Speed as the buffs leave it.
function Fighter:attribute(key)
  local percent = 100
  for _, buff in ipairs(self.buffs) do
    for _, effect in ipairs(buff.row.addOps.effectOps) do
      if attributeOf[effect.name] == key then percent = percent + effect.params[1] * buff.layer end
    end
  end
  return math.max(1, math.floor(self.base[key] * percent / 100))
end

function Fighter:alive() return self.hp > 0 end
function Fighter:canAct() return self:alive() and not self:buffWith "stun" end

function Fighter:aiType()
  local given = self.info.aiType or (self.owner == computer and byComputer or byHand)
  if given == byHand and (self.auto or self.isBeast or not self:canAct()) then return automatic end
  return given
end

function Fighter:waitsForPlayer() return self:aiType() == byHand end

-- The fighter as the client is told of it; later changes do not reach this record.
function Fighter:record()
  local _, progressMax = self:counter()
  local record = {
    heroGuid = self.guid, owner = self.owner, aiType = self:aiType(), timeline = math.floor(self.timeline),
    autoSkillIndex = self.autoSkillIndex, buffList = {}, coolDownList = {},
    heroState = self:buffWith "stun" and {stunnedState} or {},
    attr = {
      Attack = self:attribute "Attack", Defence = self:attribute "Defence", Speed = self:attribute "Speed",
      CriRate = self.base.CriRate, CriDamage = self.base.CriDamage, hp = self.hp, MaxHp = self.maxHp,
      originMaxHp = self.maxHp, progress = self.progress, progressMax = progressMax,
    },
  }
  for i, buff in ipairs(self.buffs) do
    record.buffList[i] = {id = buff.row.id, layer = buff.layer, life = buff.life, buffGuid = buff.guid,
      sourceGuid = buff.source.guid}
  end
  for i, skill in ipairs(self:skills()) do
    record.coolDownList[i] = {skillId = skill.id, cooldown = self.cooldowns[skill.id] or 0}
  end
  -- A fighter's card and a boss's strip show the skills of this list.
  for _, id in ipairs(self.info.passiveSkills) do
    if Definitions.passives[id] then table.insert(record.coolDownList, {skillId = id, cooldown = 0}) end
  end
  return setmetatable(record, {__index = self.info})
end

return Fighter
