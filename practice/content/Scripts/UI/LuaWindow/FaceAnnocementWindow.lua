-- The announcements that greet the player, one after the other. What else greets them waits until it has closed.
local FaceAnnocementWindow = {}

function FaceAnnocementWindow.luaIsNeedOpenAnim() return true end

function FaceAnnocementWindow.OnInit(data) data.cself:Content("ActivityWindow", "FaceAnnocementWindow") end

function FaceAnnocementWindow.SetData(data, param)
  local window, waiting = data.cself, param and param[1] or {}
  local function ShowNext()
    local announcement = table.remove(waiting, 1)
    if not announcement then return window:Close() end
    window.ui:Child("name"):Text(announcement.annData.name or "")
    window.ui:Child("desc"):Text(announcement.annData.desc or "")
  end
  window:WhenClosed(function() EventSystem.Instance:PostEvent(MessageDefine.AnnocementFaceClosed) end)
  window.ui:Child("btnClose"):Click(ShowNext)
  ShowNext()
end

return FaceAnnocementWindow
