-- Which skill may be used on whom, what automatic play picks, and how a skill becomes strikes.
local Effects = require "BattleLib/Effects"
local Wire = require "BattleLib/Wire"

local Skills = {}

local foes, friends = 1, 2 -- selectArmy
local chosenOne, everybody, oneself = 1, 2, 3 -- targetSelect
local pickFoe, pickFallen, pickSelf = 1, 3, 4 -- chooseLogic; any other picks a friend
local whenHurt, whenAlone = 1, 2 -- aiSkillCondition

local function otherTeam(fighter) return 3 - fighter.team end

-- Whom the player may tap.
function Skills.candidates(field, fighter, skill)
  if skill.chooseLogic == pickFoe then return field:living(otherTeam(fighter)) end
  if skill.chooseLogic == pickSelf then return {fighter} end
  if skill.chooseLogic ~= pickFallen then return field:living(fighter.team) end
  return field:where(function(f) return f.team == fighter.team and not f:alive() end)
end

function Skills.usable(field, fighter, skill)
  return (fighter.cooldowns[skill.id] or 0) <= 0 and field.teams[fighter.team].sp + skill.gainSp >= 0
    and Skills.candidates(field, fighter, skill)[1] ~= nil
end

-- From 0 to 1: how well somebody is who may be helped. A summoned helper that has fallen is not missed.
local function wellBeing(friend)
  if friend:alive() then return friend.hp / friend.maxHp end
  return friend.info.isSummoned and 1 or 0
end

-- Whether automatic play would pay for the skill now.
function Skills.worthwhile(field, fighter, skill)
  if skill.chooseLogic == pickFallen then
    local fallen = Skills.pickTarget(field, fighter, skill)
    return fallen ~= nil and wellBeing(fallen) < 1
  end
  for _, friend in ipairs(field:living(fighter.team)) do
    if skill.aiSkillCondition == whenHurt and friend.hp < friend.maxHp * 0.75 then return true end
    if skill.aiSkillCondition == whenAlone and friend.info.isSummoned then return false end
  end
  return skill.aiSkillCondition ~= whenHurt
end

-- The skill that the player has set for this fighter, else the last slot that is worth its price. A fighter without
-- any usable skill gives nil.
function Skills.pick(field, fighter)
  local wanted, best = fighter.info.skills[fighter.autoSkillIndex or 0], nil
  for _, skill in ipairs(fighter:skills()) do
    if Skills.usable(field, fighter, skill) then
      if skill.id == wanted then return skill end
      if not best or not wanted and Skills.worthwhile(field, fighter, skill) then best = skill end
    end
  end
  return best
end

-- The focused foe, else any; among friends whoever is worst off.
function Skills.pickTarget(field, fighter, skill, focusPos)
  local candidates, worstOff = Skills.candidates(field, fighter, skill), nil
  for _, candidate in ipairs(candidates) do
    if candidate.pos == focusPos then return candidate end
    if not worstOff or wellBeing(candidate) < wellBeing(worstOff) then worstOff = candidate end
  end
  return skill.chooseLogic == pickFoe and candidates[1] and candidates[field:roll(#candidates)] or worstOff
end

local function targetsOf(cast, group, chosen)
  if group.targetSelect == chosenOne then return {chosen} end
  if group.targetSelect == oneself then return {cast.source} end
  if group.targetSelect ~= everybody then return {} end
  return cast.field:living(group.selectArmy == friends and cast.source.team or otherTeam(cast.source))
end

local function applyGroup(cast, group, target, period, damageOnly)
  for _, list in ipairs(group.effectOpsList) do
    for _, effect in ipairs(list.effectOps) do
      if effect.name == "damage" or not damageOnly then Effects.apply(cast, effect, target, period) end
    end
  end
end

-- The first group of effects is delivered by strikes, as many as the skill's first parameter says: its damage is
-- spread over them, all else comes with the last. The other groups follow unseen. Gives the period and the positions
-- of the first group's targets.
function Skills.cast(field, source, skill, chosen, later, period)
  local strikes, main = tonumber(skill.logicParams[1]) or 1, skill.effectGroups[1]
  local cast = {field = field, source = source, share = 1 / strikes, later = later, raised = source:talentsOf(skill)}
  local targets, positions = targetsOf(cast, main, chosen), {}
  for i, target in ipairs(targets) do positions[i] = target.pos end

  period = period or Wire.period()
  for strike = 1, strikes do
    local hits = {}
    for i, target in ipairs(targets) do
      hits[i] = {sourcePos = source.pos, targetPos = target.pos, hitPeriod = Wire.period()}
      applyGroup(cast, main, target, hits[i].hitPeriod, strike < strikes)
    end
    period:add("Act", {sourcePos = source.pos, skill = skill.id, isAtk = main.selectArmy == foes, hitList = hits})
  end

  cast.share = 1
  for _, group in ipairs {table.unpack(skill.effectGroups, 2)} do
    for _, target in ipairs(targetsOf(cast, group, chosen)) do applyGroup(cast, group, target, period) end
  end
  return period, positions
end

return Skills
