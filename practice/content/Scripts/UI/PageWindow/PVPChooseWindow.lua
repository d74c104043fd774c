-- The choice between the arena and live matches.
local PVPChooseWindow = {}

local function Enter(page)
  if not ServerDataManager.Instance:WindowIsLock(page, true) then UIManager.Instance:GoToPage(page) end
end

-- The arena comes here by a step forward. The way back leaves out that arena, and every earlier stay here.
local leaving = false
local function Leave(data)
  leaving = true
  UIManager.Instance:OpenBackWindowPage(true, nil, data.fromArena)
  leaving = false
end

function PVPChooseWindow.GetPageType() return WindowPage.PVPChooseWindow end

function PVPChooseWindow.OnInit(data)
  local window = data.cself
  window:Content("PVPChooseWindow")
  local ui = window.ui
  ui:Child("arena"):Click(function() Enter(WindowPage.ArenaWindow) end)
  ui:Child("live"):Click(function() Enter(WindowPage.PVPMainWindow) end)

  ui:Child("btnClose"):Click(function() Leave(data) end)
  window:AddBackwardCallEventStackByBtn(ui:Child("btnClose"))
end

function PVPChooseWindow.InitData(data) data.fromArena = UIManager.Instance:GetTopWindowName() == "ArenaWindow" end

function PVPChooseWindow.Refresh(data)
  if leaving then Leave(data) end
end

function PVPChooseWindow.OnShown(data)
  local window, pvp = data.cself, ServerDataManager.Instance.PvpData
  window:RegNoticeDot(window.ui:Child("arena"), NoticeEnum.TBDotPVC)
  if pvp.IsShowChooseAnim then window.ui:Play("enter") end
  pvp.IsShowChooseAnim = false
end

return PVPChooseWindow
