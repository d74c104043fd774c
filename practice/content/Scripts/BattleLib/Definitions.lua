-- What the host's tables say, each kind by id. It is handed over once, before the first room.
local Definitions = {skills = {}, buffs = {}, fusions = {}, cores = {}, passives = {}, talents = {}, items = {},
  summons = {}}

local function byId(rows)
  local found = {}
  for _, row in ipairs(rows) do found[row.id or 0] = row end
  return found
end

function Definitions.GameBattle_InitSkill(all)
  for _, kind in ipairs {"skills", "buffs", "cores", "passives", "talents", "items"} do
    Definitions[kind] = byId(all[kind])
  end
  Definitions.fusions = all.fusions
end

function Definitions.GameBattle_InitSummoned(all) Definitions.summons = byId(all.defaultSummoned) end

return Definitions
