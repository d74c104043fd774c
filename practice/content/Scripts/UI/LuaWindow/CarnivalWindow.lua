-- The missions of the carnival's first day.
local Offers = require "UI.Offers"
local CarnivalWindow = {}

function CarnivalWindow.luaIsNeedOpenAnim() return true end

local function ShowMission(window, row, mission)
  local about = mission.missionData
  row:Page("state", math.max(mission:GetMissionState(), 1) - 1)
  row:Child("name"):Text(about.name)
  row:Child("missionDes"):Text(about.des)
  row:Child("missionProgress"):Max(about.targetval):Value(mission.missionInfo.parameters[1] or 0)
  local icons = row:Child("itemList"):Clear()
  for _, reward in ipairs(about.rewardItem) do Offers.AddIcon(icons, reward.showItem, reward.showNum) end
  row:Child("rewardButton"):Click(function()
    ServerDataManager.Instance:SendMsgRequireCommitMission(about.id, about.rewardItem)
  end)
  row:Page("place", about.jumpto == "" and "unknown" or "known")
  row:Child("goButton"):Click(function()
    window:Close()
    UIManager.Instance:ParamJump(about.jumpto)
  end)
end

local function ShowMissions(data)
  local group = data.carnival and data.carnival.activityMissionGroups[1]
  local missions = group and group:GetSortMissions() or {}
  local window = data.cself
  window.ui:Child("missionList"):Rows(#missions, function(place, row)
    ShowMission(window, row, missions[place + 1])
  end)
end

function CarnivalWindow.OnInit(data)
  local window = data.cself
  window:Content("ActivityWindow", "CarnivalWindow")
  window.ui:Child("btnClose"):Click(function() window:Close() end)
  window:LuaRegisterEvent(MessageDefine.OnCommitMissionRET, ShowMissions)
  window:LuaRegisterEvent(MessageDefine.OnPushMissionRET, ShowMissions)
end

function CarnivalWindow.SetData(data, param)
  data.carnival = param and param[1]
  data.cself.ui:Child("title"):Text(data.carnival and data.carnival.activitySetData.name or "")
  ShowMissions(data)
end

return CarnivalWindow
