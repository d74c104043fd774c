-- Buffs come, stack, fuse, age and go. What they do to attributes is read from them where it counts (Fighter.lua).
local Definitions = require "BattleLib/Definitions"

local Buffs = {}

local function find(fighter, id)
  for i, buff in ipairs(fighter.buffs) do
    if buff.row.id == id then return buff, i end
  end
end

local function event(fighter, buff, more)
  local record = more or {}
  record.targetPos, record.ownerPos, record.sourcePos = fighter.pos, fighter.pos, buff.source.pos
  record.buffId, record.buffGuid, record.buffNum, record.life = buff.row.id, buff.guid, buff.layer, buff.life
  return record
end

function Buffs.remove(fighter, buff, period)
  table.remove(fighter.buffs, select(2, find(fighter, buff.row.id)))
  period:add("RemoveBuff", event(fighter, buff))
end

function Buffs.removeAll(fighter, period)
  while fighter.buffs[1] do Buffs.remove(fighter, fighter.buffs[1], period) end
end

-- A buff that meets its counterpart uses it up. Gives the buff that results, and the fusion's id.
local function fuse(fighter, id, period)
  for _, fusion in ipairs(Definitions.fusions) do
    local base = fusion.addbuffid == id and find(fighter, fusion.basebuffid)
    if base then
      Buffs.remove(fighter, base, period)
      return fusion.outputbuffid, fusion.id
    end
  end
  return id
end

function Buffs.begin(field, source, fighter, row)
  if not row then return end
  local buff = {row = row, guid = field:newGuid(), layer = 1, life = row.lifeTime, source = source, absorbed = 0}
  table.insert(fighter.buffs, buff)
  return buff
end

-- One that is there already begins its life anew, with one layer more if it can take one.
function Buffs.add(field, source, fighter, addedId, period)
  local id, fuseId = fuse(fighter, addedId, period)
  local row, buff = Definitions.buffs[id], find(fighter, id)
  if not row then return end
  if buff then
    local grows = buff.layer < row.layerMax
    buff.layer, buff.life, buff.source, buff.absorbed = buff.layer + (grows and 1 or 0), row.lifeTime, source, 0
    if grows then period:add("BuffLayerChange", event(fighter, buff, {bLayerUp = true})) end
    period:add("UpdateBuff", event(fighter, buff))
  else
    period:add("AddBuff", event(fighter, Buffs.begin(field, source, fighter, row), {fuseId = fuseId}))
  end
end

-- At the end of their bearer's turn, for those that it began the turn with. A life time of 0 has no end.
function Buffs.age(fighter, carried, period)
  for _, buff in ipairs(carried) do
    if buff.row.lifeTime > 0 and find(fighter, buff.row.id) == buff then
      buff.life = buff.life - 1
      if buff.life > 0 then
        period:add("UpdateBuff", event(fighter, buff))
      else
        Buffs.remove(fighter, buff, period)
      end
    end
  end
end

return Buffs
