-- The ranks of the duelling season. Opened with a number of points, it shows where they stand.
local Pvp = require "UI/Pvp"
local PVPDuanWindow = {}

local ranks = 5

function PVPDuanWindow.GetEnforceType() return EnforceWindowPage.PVPDuanWindow end
function PVPDuanWindow.luaIsNeedOpenAnim() return true end

function PVPDuanWindow.OnInit(data)
  local window = data.cself
  window:Content("PVPDuanWindow")
  window.ui:Child("BtnClose"):Click(function() window:Close() end)
end

function PVPDuanWindow.SetData(data, param)
  local ui, points = data.cself.ui, param and param[1] or 0
  for rank = 1, ranks do
    local least, beyond = Pvp.TotalPoints(rank, 0), rank < ranks and Pvp.TotalPoints(rank + 1, 0)
    local state = points < least and "ahead" or beyond and points >= beyond and "passed" or "held"
    ui:Child("rank" .. rank):Page("state", state):Child("points"):Text(least)
    if state == "held" then ui:Child("progress"):Max(beyond or points):Value(points) end
  end
end

return PVPDuanWindow
