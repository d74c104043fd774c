-- The sign-in and its reward.
local Offers = require "UI.Offers"
local SginInWindow = {}

function SginInWindow.luaIsNeedOpenAnim() return true end

function SginInWindow.OnInit(data)
  local window = data.cself
  window:Content("ActivityWindow", "SginInWindow")
  window.ui:Child("btnClose"):Click(function() window:Close() end)
  window:LuaRegisterEvent(MessageDefine.OnRefreshActivity, SginInWindow.SetData)
end

function SginInWindow.SetData(data)
  local signIn, ui = ServerDataManager.Instance.serverActivityData:GetSignInData(), data.cself.ui:Child("entry")
  if signIn then Offers.Show(ui, signIn) else Offers.ShowText(ui) end
end

return SginInWindow
