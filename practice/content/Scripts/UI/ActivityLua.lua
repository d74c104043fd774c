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

local rewardWaits = 3

function ActivityLua:IsCarnivalOnDayHaveRed(args)
  local carnival, day = table.unpack(args)
  local group = carnival.activityMissionGroups[day + 1]
  for _, mission in ipairs(group and group.missions or {}) do
    if mission:GetMissionState() == rewardWaits then return true end
  end
  return false
end

-- Asked at every showing of the city.
function ActivityLua:HaveActivityFace(args)
  for _, activity in ipairs(args[1]) do
    if activity.activitySetData.type == signInType and require("UI.Offers").Waiting(activity) then return true end
  end
  return false
end

-- It keeps no score.
function ActivityLua:IsCarnivalScoreHaveRed() return false end

-- An activity's parameters are pairs: an offer, and how often it has been taken.
function ActivityLua:PublicGetNum(args)
  local offer, parameters = table.unpack(args)
  for at = 1, #parameters, 2 do
    if parameters[at] == offer then return parameters[at + 1] end
  end
  return 0
end

return ActivityLua
