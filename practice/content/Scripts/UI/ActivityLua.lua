-- What the activities' mirror asks of the scripts. Each function is called with this table and the list of its
-- arguments; positions that the client passes count from 0.
local ActivityLua = {}

local signInType, carnivalType = 1, 2

function ActivityLua:GetActivityType() return signInType end
function ActivityLua:GetCarnivalType() return carnivalType end

-- In the practice world an entry has a red dot until it has been looked at.
local function unreadAt(_, args)
  local entries, position = table.unpack(args)
  local entry = entries[position + 1]
  return entry ~= nil and not entry:GetIsRead()
end
ActivityLua.IsActivityOnIndexHaveRed = unreadAt
ActivityLua.IsAnnocementHaveRed = unreadAt

-- It holds no carnival, counts nothing, and greets nobody with an activity at the gate.
function ActivityLua:IsCarnivalOnDayHaveRed() return false end
function ActivityLua:IsCarnivalScoreHaveRed() return false end
function ActivityLua:PublicGetNum() return 0 end
function ActivityLua:HaveActivityFace() return false end

return ActivityLua
