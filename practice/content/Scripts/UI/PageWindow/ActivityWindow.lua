-- The activity page of the practice world: the activities, the announcements, and four posters that each lead
-- somewhere. It is opened with the activities and perhaps a tab and an entry's id; or with the name of a poster.
local Offers = require "UI.Offers"
local ActivityWindow = {}

local boardActivityId = 1301

local function OpenBoard(windows)
  local board = ServerDataManager.Instance.serverMonopolyData:GetUIData()
  board.activityId, board.jumpstr = boardActivityId, "Shop,Main Shop"
  windows:GoToPage(WindowPage.MonopolyWindow, board)
end

-- Whose level is too low learns from which on it is open.
local function OpenSeason(windows)
  if ServerDataManager.Instance:WindowIsLock(WindowPage.PVPMainWindow, true) then return end
  windows:GoToPage(WindowPage.PVPMainWindow)
end

local destinations = {
  board = OpenBoard,
  season = OpenSeason,
  summon = function(windows) windows:GoToPage(WindowPage.GachaMainWindow) end,
  market = function(windows) windows:GoToPage(WindowPage.ShopWindow) end,
}

-- How an entry of each list is read and shown.
local lists = {
  activities = {
    tab = "activitiesTab", tabDot = NoticeEnum.TBDotActivityPage,
    dot = NoticeEnum.LDotActivityIndex,
    id = function(activity) return activity:GetId() end,
    name = function(activity) return activity.activitySetData.name end,
    show = Offers.Show,
  },
  announcements = {
    tab = "announcementsTab", tabDot = NoticeEnum.TBDotAnnocementPage,
    dot = NoticeEnum.LDotAnnocementIndex,
    id = function(announcement) return announcement.annData.id end,
    name = function(announcement) return announcement.annData.name end,
    show = function(ui, announcement) Offers.ShowText(ui, announcement.annData.name, announcement.annData.desc) end,
  },
}

local function Activities() return ServerDataManager.Instance.serverActivityData end

-- The entry that is shown has been read.
local function ShowList(data)
  local window = data.cself
  local ui, tab = window.ui, window.ui:PageName("tab")
  local list, entries = lists[tab], data[tab] or {}
  if not list then return end
  local chosen = 1
  ui:Child("entries"):Rows(#entries, function(place, row)
    local entry = entries[place + 1]
    if list.id(entry) == data.chosenId then chosen = place + 1 end
    window:RegNoticeDot(row, list.dot, place)
    row:Text(list.name(entry) or ""):Click(function()
      data.chosenId = list.id(entry)
      ShowList(data)
    end)
  end)
  if not entries[chosen] then return Offers.ShowText(ui:Child("entry")) end
  ui:Child("entries"):Index(chosen - 1)
  list.show(ui:Child("entry"), entries[chosen])
  entries[chosen]:SaveRead()
end

local function ShowTab(data)
  data.announcements = nil
  for _, list in pairs(lists) do data.cself:RegNoticeDot(data.cself.ui:Child(list.tab), list.tabDot) end
  ShowList(data)
  if data.cself.ui:PageName("tab") == "announcements" then Activities():GetAnnocement() end
end

function ActivityWindow.GetPageType() return WindowPage.ActivityWindow end

function ActivityWindow.OnInit(data)
  local window = data.cself
  window:Content("ActivityWindow")
  local ui = window.ui
  ui:Child("BtnClose"):Click(function() window:Close() end)
  ui:Child("BtnGo"):Click(function() destinations[ui:PageName("poster")](UIManager.Instance) end)
  ui:Child("BtnPayback"):Click(function() ServerDataManager.Instance:SendGetPaybackInfo() end)
  ui:OnPage("poster", function() ui:Play("turn") end)
  ui:OnPage("tab", function() ShowTab(data) end)
  window:LuaRegisterEvent(MessageDefine.OnRefreshAnnouncement, function(_, board)
    data.announcements = board.datas
    ShowList(data)
  end)
  window:LuaRegisterEvent(MessageDefine.OnRefreshActivity, function()
    data.activities = Activities().commonActivitys
    ShowList(data)
  end)
end

function ActivityWindow.InitData(data, param)
  local ui, first, tab, id = data.cself.ui, table.unpack(param or {})
  if tonumber(id) == boardActivityId then first = "board" end  -- its poster is all that there is of that activity
  data.activities = type(first) == "table" and first or Activities().commonActivitys
  data.chosenId = tonumber(id)
  ui:Page("poster", destinations[first] and first or "season")
  ui:Page("tab", type(first) == "table" and (tab or 0) or "posters")
  ShowTab(data)
end

ActivityWindow.Refresh = ShowTab

return ActivityWindow
