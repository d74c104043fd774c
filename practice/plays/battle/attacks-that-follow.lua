-- An attack that follows another's turn is staged like a turn of its own: with its own people, all of its strikes, and
-- the large figure on its own side.
local Rounds = require "steps.rounds"
local screen = Rounds.screen
local crane, fox, herbalist, drummer, imp = 20010, 20020, 20040, 20060, 4002
local spark, duel, lightning, greatSkill = 2002101, 2001401, 2006201, 2004401

local function Strikes(source, target, count)
  local acts = {}
  for i = 1, count do acts[i] = Rounds.Strike(source, target, 10) end
  return acts
end

-- The fox takes her turn, and that attack follows.
local function Follow(source, skill, target, count)
  Rounds.Begin(4)
  Rounds.Play(4, spark, {13}, Strikes(4, 13, 1), {OnExtraAttack = {
    {skillId = skill, sourcePos = source, mainTargets = {target}, extraPeriod = {events = Strikes(source, target, count)}}}})
end

local function AwaitHealth(pos, health) Until(function() return Rounds.Health(pos) == health end) end

Rounds.SignIn()
Rounds.Open {Rounds.Fighter(1, 1001), Rounds.Fighter(3, crane), Rounds.Fighter(4, fox), Rounds.Fighter(5, drummer),
  Rounds.Fighter(13, herbalist), Rounds.Fighter(14, imp)}

Follow(3, duel, 14, 3)
AwaitHealth(14, 990)
assert(Shown("BattleField", "Fighter3") and Shown("BattleField", "Fighter14"), "the duellists are on the stage")
assert(not Shown("BattleField", "Fighter4") and not Shown("BattleField", "Fighter13"), "the others are not")
Shot "duel"
Wait(4)

Follow(5, lightning, 14, 3)
for strike = 1, 3 do AwaitHealth(14, 1000 - 10 * strike) end
Wait(2)

Follow(13, greatSkill, 14, 1)
Until(function() return Shown(screen, "PlaySpinAnimRight") end)
assert(not Shown(screen, "PlaySpinAnim"))
