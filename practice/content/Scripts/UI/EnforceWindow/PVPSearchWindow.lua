-- The wait for an opponent (1), for a friend's answer (2) or for the room of a duel (3). A room leads to the heroes.
local Pvp = require "UI/Pvp"
local PVPSearchWindow = {}

local awaited = {"opponent", "answer", "room"}

function PVPSearchWindow.GetEnforceType() return EnforceWindowPage.PVPSearchWindow end
function PVPSearchWindow.luaIsNeedOpenAnim() return true end

function PVPSearchWindow.OnInit(data)
  local window = data.cself
  window:Content("PVPWindow", "PVPSearchWindow")
  window.ui:Child("cancel"):Click(function()
    local what = window.ui:PageName("awaited")
    if what == "opponent" then Pvp.Data():SendLeaveMatching() end
    if what == "answer" then Pvp.Data():SendFriendPVPCancel() end
  end)
  window:AddBackwardCallEventStackByBtn(window.ui:Child("cancel"))
  window:LuaRegisterEvent(MessageDefine.OnPVPMatchSuccess, function()
    UIManager.Instance:CloseAllEnforceWindow()
    UIManager.Instance:GoToPage(WindowPage.PVPChooseHeroWindow)
  end)
end

function PVPSearchWindow.SetData(data, param)
  data.cself.ui:Page("awaited", awaited[param and param[2]] or "opponent")
  data.since = TimeDataTool.GetCurrentTimeAsLong()
end

function PVPSearchWindow.Update(data)
  local ui = data.cself.ui
  local waited = TimeDataTool.GetCurrentTimeAsLong() - (data.since or 0)
  ui:Child("seconds"):Text(ui:PageName("awaited") == "answer" and Pvp.SecondsToAnswer() or waited)
end

return PVPSearchWindow
