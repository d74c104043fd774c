-- Who stands where, whose turn comes next, what each team has to spend, and the dice.
local Buffs = require "BattleLib/Buffs"
local Definitions = require "BattleLib/Definitions"
local Fighter = require "BattleLib/Fighter"

local Field = {}
Field.__index = Field

Field.timelineLength = tonumber(ConstTableData.battle_speed_length) or 1000
Field.fullEnergy = 100 -- of a guardian beast

local function newTeam() return {sp = 3, spMax = 8, energy = 0, fallen = 0} end

function Field.new(seed)
  return setmetatable({fighters = {}, teams = {newTeam(), newTeam()}, guids = 0, dice = seed}, Field)
end

-- From 1 to n. Each battle has its own dice, so the same seed gives the same battle whatever else draws numbers.
function Field:roll(n)
  self.dice = self.dice * 6364136223846793005 + 1442695040888963407
  return (self.dice >> 33) % n + 1
end

function Field:chance(percent) return self:roll(100) <= percent end

-- For fighters and buffs; never 0.
function Field:newGuid()
  self.guids = self.guids + 1
  return self.guids
end

-- The fighters that pass the test, in the order in which they came.
function Field:where(test)
  local found = {}
  for _, fighter in ipairs(self.fighters) do
    if test(fighter) then table.insert(found, fighter) end
  end
  return found
end

function Field:at(pos) return self:where(function(f) return f.pos == pos end)[1] end
function Field:beast(team) return self:where(function(f) return f.team == team and f.isBeast end)[1] end
function Field:boss() return self:where(function(f) return f.isBoss end)[1] end

-- Guardian beasts stand aside: nobody strikes them, and they keep no team in the fight.
function Field:living(team)
  return self:where(function(f) return f.team == team and f:alive() and not f.isBeast end)
end

-- In place of whoever stands at that position. Buffs that the host names are there from the start.
function Field:enter(info)
  local fighter = Fighter.new(info, self:newGuid())
  for _, brought in ipairs(info.buffList or {}) do Buffs.begin(self, fighter, fighter, Definitions.buffs[brought.id]) end
  self.fighters = self:where(function(f) return f.pos ~= info.pos end)
  table.insert(self.fighters, fighter)
  if fighter.isBeast then
    local team, beast = self.teams[fighter.team], info.beastInfo
    team.spMax = math.max(1, beast.spMax or team.spMax)
    team.sp = math.min(team.spMax, beast.spInit or team.sp)
  end
  return fighter
end

function Field:records()
  local records = {}
  for i, fighter in ipairs(self.fighters) do records[i] = fighter:record() end
  return records
end

-- One value of each team: `field:byTeam "sp"`.
function Field:byTeam(key) return {self.teams[1][key], self.teams[2][key]} end

-- Gives the new amount.
function Field:addSp(team, amount)
  team = self.teams[team]
  team.sp = math.max(0, math.min(team.spMax, team.sp + amount))
  return team.sp
end

-- The order of turns. Everybody walks the timeline at their speed, and acts at its end.

local function timeLeft(fighter) return (Field.timelineLength - fighter.timeline) / fighter:attribute "Speed" end

function Field:order()
  local order = self:where(Fighter.alive)
  table.sort(order, function(a, b)
    if (a == self.acting) ~= (b == self.acting) then return a == self.acting end
    if timeLeft(a) ~= timeLeft(b) then return timeLeft(a) < timeLeft(b) end
    return a.pos < b.pos
  end)
  return order
end

function Field:queue()
  local queue = {}
  for i, fighter in ipairs(self:order()) do
    queue[i] = {heroPos = fighter.pos, queuePos = i, timeline = math.floor(fighter.timeline)}
  end
  return queue
end

-- Lets time pass until somebody reaches the end, and gives that fighter.
function Field:advance()
  self.acting = nil
  local order = self:order()
  local time = timeLeft(order[1])
  for _, fighter in ipairs(order) do
    fighter.timeline = math.min(Field.timelineLength, fighter.timeline + fighter:attribute "Speed" * time)
  end
  order[1].timeline = Field.timelineLength
  return order[1]
end

return Field
