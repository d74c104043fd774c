-- The activity page of the practice world: three posters, each leading somewhere. Opened with the name of one, it
-- begins there.
local ActivityWindow = {}

local destinations = {
  season = function(windows) windows:OpenEnforceWindow(EnforceWindowPage.PVPDuanWindow) end,
  summon = function(windows) windows:GoToPage(WindowPage.GachaMainWindow) end,
  market = function(windows) windows:GoToPage(WindowPage.ShopWindow) end,
}

function ActivityWindow.GetPageType() return WindowPage.ActivityWindow end

function ActivityWindow.OnInit(data)
  local window = data.cself
  window:Content("ActivityWindow")
  local ui = window.ui
  ui:Child("BtnClose"):Click(function() window:Close() end)
  ui:Child("BtnGo"):Click(function() destinations[ui:PageName("poster")](UIManager.Instance) end)
  ui:Child("BtnPayback"):Click(function() ServerDataManager.Instance:SendGetPaybackInfo() end)
  ui:OnPage("poster", function() ui:Play("turn") end)
end

function ActivityWindow.InitData(data, param)
  local poster = param and param[1]
  data.cself.ui:Page("poster", destinations[poster] and poster or "season")
end

return ActivityWindow
