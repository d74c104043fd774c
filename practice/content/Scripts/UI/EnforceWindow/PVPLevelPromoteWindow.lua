-- The tier and the score after a ranked match. It is opened with the result; closing it leaves the battle.
local Pvp = require "UI/Pvp"
local PVPLevelPromoteWindow = {}

function PVPLevelPromoteWindow.GetEnforceType() return EnforceWindowPage.PVPLevelPromoteWindow end
function PVPLevelPromoteWindow.luaIsNeedOpenAnim() return true end

function PVPLevelPromoteWindow.OnInit(data)
  local window = data.cself
  window:Content("PVPWindow", "PVPLevelPromoteWindow")
  window.ui:Child("btnClose"):Click(function()
    EventSystem.Instance:PostEvent(MessageDefine.OnFetchPVPEndBack)
    window:Close()
  end)
  window:AddBackwardCallEventStackByBtn(window.ui:Child("btnClose"))
end

function PVPLevelPromoteWindow.SetData(data, param)
  local ui, result = data.cself.ui, param and param[1] or {}
  local before, after = result.oldduan or 1, result.duanlevel or 1
  Pvp.ShowTier(ui:Child("tier"), after, result.duanscore)
  ui:Page("promoted", after > before and "yes" or "no")
  local change = Pvp.TotalPoints(after, result.duanscore or 0) - Pvp.TotalPoints(before, result.oldscore or 0)
  ui:Child("change"):Text(("%+d"):format(change))
end

return PVPLevelPromoteWindow
