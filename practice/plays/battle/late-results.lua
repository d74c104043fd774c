-- A battle ends while the player is asked whether to leave it, and other results come when their battles have been left.
local Battle, purse = require "steps.screen", require "steps.purse"
local result, question = "BattleEndNewWindow", "BattleWarningWindow"
local beast, ticket = nil, purse.tickets
local function Level() return Script(("return ServerDataManager.Instance.heroData:GetHeroBaseByGuid(%d):GetLevel()"):format(beast)) end
local function Finished(level) return Script(("return ServerDataManager.Instance.sceneData:LevelIsFinish(%d)"):format(level)) end

-- What a server sends for a level that has been won.
local function Verdict(level, raised)
  local earned = {items = {{id = ticket, nums = 3}}, exp = {{heroguid = beast, expnew = 5, lvold = raised - 1, lvnew = raised}}}
  return {sceneinfo = {config_id = level, scene_state = 2, star = 3, finish_mod = 1}, scenerewardinfo = {succeed = 0, rewards = {normal = earned}}}
end

-- The question goes, and with it the way to give a victory away.
Battle.Begin(10113)
beast = Script "return ServerDataManager.Instance.playerData.guid" * 1000 + 1
Battle.AwaitTurn()
Back()
WaitFor(question)
Silence("CGLeaveScene")
Script "BattleManager.Instance:ForceEndBattle(true)"
WaitGone(question)
Back()
Wait(0.5)
assert(not Shown(question) and not Shown(result))
Push("GCLeaveSceneRET", Verdict(10113, 31))
WaitFor(result)
assert(Finished(10113) and Level() == 31, "known before anything is drawn")
require "steps.result"()

-- On the way out and back in the city, nothing covers the next page, and nothing is lost.
Battle.Enter(10114)
Battle.AwaitTurn()
Tap(Battle.screen, "QuitButton")
Tap(question, "OKButton2")
Wait(0.2)
local held = purse.Held(ticket)
Push("GCLeaveSceneRET", Verdict(10114, 32))
WaitFor("MainCityWindow")
assert(Finished(10114) and Level() == 32 and purse.Held(ticket) == held + 3)
local function Late(message, reply)
  local before = purse.Held(ticket)
  Push(message, reply)
  Until(function() return purse.Held(ticket) == before + 3 end)
end
local verdict = Verdict(10115, 33)
Late("GCPlotInstanceFightResultRET", verdict)
Late("GCInstanceFightResultRET", verdict)
Late("GCAnabasisInstanceFightResultRET", {scenerewardinfo = verdict.scenerewardinfo})
Late("GCInfiniteTowerFightResultRET", {rewards = verdict.scenerewardinfo.rewards})
verdict.scenetype = 7 -- gold
Late("GCActivityInstanceFightResultRET", verdict)
Wait(1)
assert(Level() == 33 and not Shown(result) and not Shown("GoldCoinBattleEndWindow"))
Tap("MainCityWindow", "MainView/MailButton")
WaitFor("MailWindow")
