-- What the windows of live matches share.
local Pvp = {}

function Pvp.Data() return ServerDataManager.Instance.PvpData end

local function Rule(tier) return DataManager.Instance.pvpDataSet:GetPVPIntegralRuleData(tier or 1) end

function Pvp.ShowTier(node, tier, score)
  local rule = Rule(tier)
  if not rule then return end
  node:Child("icon"):Icon(UITool.GetDuanIcon(rule.level_icon))
  node:Child("title"):Text(LocalizedDataTool.GetString(rule.level_name))
  node:Child("score"):Max(rule.upgrade_star):Value(score or 0)
end

-- A score counts within its tier.
function Pvp.TotalPoints(tier, score)
  for lower = 1, tier - 1 do score = score + Rule(lower).upgrade_star end
  return score
end

-- Into the children "head" and "name".
function Pvp.ShowPlayer(node, name, guid, portrait, level, frame)
  local player = PVPPlayerHeadData()
  player:Init(name or "", guid or 0, portrait or 0, level or 0, frame or 0)
  IconPlayerHead.Init(node:Child("head"), player)
  node:Child("name"):Text(UITool.ShownLine(name or ""))
end

function Pvp.SecondsToAnswer() return math.max(0, Pvp.Data():GetFriendEndTime() - TimeDataTool.GetCurrentTimeAsLong()) end

return Pvp
