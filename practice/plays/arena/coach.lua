-- What a match that is given up and a coach bring is added to the bag, once.
local Arena = require "steps.arena"
local purse = require "steps.purse"
local page, coaches, moonGrass = Arena.page, "CoachWindow", 46000001
local function State(row) return Page(coaches, "playerList/" .. row, "state") end

Arena.Enter()
local held = purse.Held(moonGrass)
Tap(page, "startButton")
Tap(Arena.match, "btnInterrupt")
Arena.Confirm("PVC_CHALLENGE_FORGIVE")
WaitFor("RewardWarningWindow")
assert(Shown(Arena.match), "the page waits for its popup")
Arena.TakeRewards()
WaitFor(page)
assert(purse.Held(moonGrass) == held + 2)

Expect(page, "trainButton/num", "1")
Tap(page, "trainButton")
Shot("arena-coaches")
assert(State(0) == "ready" and State(1) == "prepare" and State(2) == "lock")
Tap(coaches, "playerList/0/startButton")
Shot("arena-team")
Expect(Arena.team, "listName/0/teamName", Arena.Says("HERO_TEAM_DEFAULTNAME1"))
Arena.Win()
Arena.PassResult("BattleEndNewWindow", "Return/BattleEnd")
Tap("BattleEndNewWindow", "Return/BattleEnd")
WaitFor(coaches)
assert(Shown(page) and purse.Held(moonGrass) == held + 4)
Until(function() return State(0) == "prepare" end)

-- A rest ends while the list is open. A coach whom the table lacks is left out.
local now = Script("return TimeDataTool.GetCurrentTimeAsLong()")
Push("GCPVCGetTrainInfoRET", {TrainInfo = {TrainInfoList = {{trainid = 77, unlock = 1}, {trainid = 2, unlock = 1, resetTime = now + 3}}}})
Until(function() return Count(coaches, "playerList") == 1 end)
assert(State(0) == "prepare" and not Shown(coaches, "playerList/0/heroList/heroList/0/icon"))
Until(function() return State(0) == "ready" end, 5)

-- Once closed, the list stays so.
Back()
Tap(page, "btnShop")
Until(function() return Selected("ShopWindow", "shop2List/1") end)
Shot("arena-shop")
Back()
WaitFor(page)
assert(not Shown(coaches))

-- The page of one coach can be left when his series is over, too.
Script("UIManager.Instance:GoToPage(WindowPage.CoachMatchWindow, ArenaWindowArge{PVC_TrainInfo = {trainid = 1}})")
Expect("CoachMatchWindow", "playerInfo/name", "石教头")
Shot("arena-coach-page")
Script "arena, coachPage = ServerDataManager.Instance.arenaData, UIManager.Instance:GetCurPageWindow()"
Script "arena.trainboxinfo = {status = 2} coachPage:GetTrainItem()"
Arena.Toast("ANABASIS_BOX_LOCK") -- the page has not been told yet
Script [[
  EventSystem.Instance:RegisterEvent(MessageDefine.OnPVCGCPVCGetTrainGetAllBoxReward_Refresh, function() allTold = true end)
  arena:RefreshArenaPVCGetTrainGetBoxRewardMsg()
  arena:RefreshArenaPVCGetTrainGetAllBoxRewardMsg()]]
Until(function() return Script "return allTold" end)
Script "coachPage:GetTrainItem()"
Arena.Toast("ANABASIS_BOX_RECEIVED")
WaitGone("PopWarningWindow")
Push("GCPVCGetTrainInfoRET", {TrainInfo = {TrainInfoList = {{trainid = 1, unlock = 1, win = 1, team_detail = {}}}}})
Expect("CoachMatchWindow", "games", "第2场")
Tap("CoachMatchWindow", "startButton")
Tap(Arena.team, "closeButton")
Expect("CoachMatchWindow", "games", "第1场") -- it asks again when the player comes back
Push("GCPVCGetTrainInfoRET", {TrainInfo = {TrainInfoList = {{trainid = 1, win = 3}}}})
Arena.OnPage("CoachMatchWindow", "", "state", "end")
Back()
WaitFor(page)
