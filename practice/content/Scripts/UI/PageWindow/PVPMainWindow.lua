-- Live matches: the player's tier and record, and the ways to an opponent.
local Pvp = require "UI/Pvp"
local PVPMainWindow = {}

local function Show(data)
  local ui, info = data.cself.ui, Pvp.Data():GetMatchingInfo()
  if not info then return end
  Pvp.ShowTier(ui:Child("tier"), info.duanlevel, info.duanscore)
  ui:Child("wins/value"):Text(info.win or 0)
  ui:Child("losses/value"):Text(info.lose or 0)
  ui:Child("coins/value"):Text(Pvp.Data():GetMainData().week_gold or 0)
end

local function Search()
  if Pvp.Data():GetPVPFunctionState() == PVPFunctionState.Open then return Pvp.Data():SendFightMatching() end
  UIManager.Instance:ShowPopWarningByIndex("PVP_CLOSED")
end

local function ShowTiers()
  local info = Pvp.Data():GetMatchingInfo() or {}
  local points = Pvp.TotalPoints(info.duanlevel or 1, info.duanscore or 0)
  UIManager.Instance:OpenEnforceWindow(EnforceWindowPage.PVPDuanWindow, LuaEnforceWindowArgs{param = {points}})
end

function PVPMainWindow.GetPageType() return WindowPage.PVPMainWindow end

function PVPMainWindow.OnInit(data)
  local window, windows = data.cself, UIManager.Instance
  window:Content("PVPWindow", "PVPMainWindow")
  local ui = window.ui
  ui:Child("btnClose"):Click(function() window:Close() end)
  ui:Child("search"):Click(Search)
  ui:Child("tiers"):Click(ShowTiers)
  ui:Child("records"):Click(function() windows:OpenEnforceWindow(EnforceWindowPage.PVPRecordWindow) end)
  ui:Child("duel"):Click(function() windows:OpenEnforceWindow(EnforceWindowPage.PVPFriendInviteWindow) end)
  ui:Child("ranks"):Click(function()
    windows:OpenEnforceWindow(EnforceWindowPage.RankingListWindow, RankWindArgs{rankType = 1})
  end)
  window:LuaRegisterEvent(MessageDefine.OnRecvPVPMainData, Show)
end

function PVPMainWindow.OnShown() Pvp.Data():SendGetPVPMainData() end

return PVPMainWindow
