-- A friend's challenge to a duel, which it is opened with. The back key refuses it.
local Pvp = require "UI/Pvp"
local PVPInviteAgreeWindow = {}

function PVPInviteAgreeWindow.GetEnforceType() return EnforceWindowPage.PVPInviteAgreeWindow end
function PVPInviteAgreeWindow.luaIsNeedOpenAnim() return true end

function PVPInviteAgreeWindow.OnInit(data)
  local window = data.cself
  window:Content("PVPWindow", "PVPInviteAgreeWindow")
  for name, agrees in pairs{accept = true, refuse = false} do
    window.ui:Child(name):Click(function() Pvp.Data():SendFriendPVPAgree(data.challenger or 0, agrees) end)
  end
  window:AddBackwardCallEventStackByBtn(window.ui:Child("refuse"))
end

function PVPInviteAgreeWindow.SetData(data, param)
  local from = param and param[1] or {}
  data.challenger = from.sourceguid
  Pvp.ShowPlayer(data.cself.ui, from.sourcename, from.sourceguid, from.sourceportrait, from.sourcelevel,
    from.sourceportraitframe)
end

function PVPInviteAgreeWindow.Update(data)
  local left = Pvp.SecondsToAnswer()
  data.cself.ui:Child("seconds"):Text(left)
  if left > 0 or not data.challenger then return end
  data.challenger = nil
  data.cself:Close()
  Pvp.Data():TryShowNextPKInvite()
end

return PVPInviteAgreeWindow
