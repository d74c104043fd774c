-- A pedlar's offer has turned up. The server is told that it has been seen, or it would come back after every draw.
local ShopSecretWindow = {}

function ShopSecretWindow.luaIsNeedOpenAnim() return true end

function ShopSecretWindow.OnInit(data)
  local window = data.cself
  window:Content("ShopSecretWindow")
  window.ui:Child("btnClose"):Click(function() window:Close() end)
  window.ui:Child("btnGo"):Click(function()
    window:Close()
    UIManager.Instance:ParamJump("Shop,Main Shop")  -- while there is an offer, it is the first tab
  end)
end

function ShopSecretWindow.SetData()
  ServerDataManager.Instance.serverSecretShopData:SendGetSecretShopData(false)
end

return ShopSecretWindow
