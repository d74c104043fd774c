-- The friends whom the player can challenge to a duel.
local Pvp = require "UI/Pvp"
local PVPFriendInviteWindow = {}

local friendsList = 0 -- the kind of list that they are picked from

local function Show(data)
  local ui, friends = data.cself.ui, ServerDataManager.Instance.friendList.friendList
  ui:Child("empty"):Show(#friends == 0)
  ui:Child("list"):Rows(#friends, function(index, row)
    local friend = friends[index + 1]
    Pvp.ShowPlayer(row, friend.name, friend.guid, friend.portrait, friend.level, friend.portraitFrame)
    row:Child("challenge"):Gray(not Pvp.Data():IsCouldBeInvitedPK(friend.status, false)):Click(function()
      if Pvp.Data():IsCouldBeInvitedPK(friend.status, true) then Pvp.Data():SendFriendPVPInvite(friend.guid, friendsList) end
    end)
  end)
end

function PVPFriendInviteWindow.GetEnforceType() return EnforceWindowPage.PVPFriendInviteWindow end
function PVPFriendInviteWindow.luaIsNeedOpenAnim() return true end

function PVPFriendInviteWindow.OnInit(data)
  local window = data.cself
  window:Content("PVPWindow", "PVPFriendInviteWindow")
  window.ui:Child("btnClose"):Click(function() window:Close() end)
  window:LuaRegisterEvent(MessageDefine.OnAskFriendInfoRet, Show)
end

function PVPFriendInviteWindow.SetData(data)
  Show(data)
  ServerDataManager.Instance:SendMsgAskFriendInfo()
end

return PVPFriendInviteWindow
