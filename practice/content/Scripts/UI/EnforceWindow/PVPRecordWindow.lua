-- The player's past ranked matches, the latest first.
local Pvp = require "UI/Pvp"
local PVPRecordWindow = {}

local function Show(data)
  local ui, records = data.cself.ui, {}
  for _, list in ipairs(Pvp.Data():GetRecordData() or {}) do
    for _, record in ipairs(list.records or {}) do table.insert(records, 1, record) end
  end
  ui:Child("empty"):Show(#records == 0)
  ui:Child("list"):Rows(#records, function(index, row)
    local record = records[index + 1]
    row:Text(UITool.ShownLine(record.fightinfo and record.fightinfo.name or ""))
    row:Page("won", record.victory and "yes" or "no")
  end)
end

function PVPRecordWindow.GetEnforceType() return EnforceWindowPage.PVPRecordWindow end
function PVPRecordWindow.luaIsNeedOpenAnim() return true end

function PVPRecordWindow.OnInit(data)
  local window = data.cself
  window:Content("PVPWindow", "PVPRecordWindow")
  window.ui:Child("btnClose"):Click(function() window:Close() end)
  window:LuaRegisterEvent(MessageDefine.OnRecvPVPRecord, Show)
end

function PVPRecordWindow.SetData(data)
  Show(data)
  Pvp.Data():SendGetPVPRecord()
end

return PVPRecordWindow
