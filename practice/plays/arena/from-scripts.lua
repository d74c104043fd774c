-- What scripts can do on the match's page, though none of its controls does.
local Arena = require "steps.arena"
local match = Arena.match

Arena.Enter()
Tap(Arena.page, "startButton")
Tap(match, "ListPlayerInfo/0/receiveButton")
Until(function() return Shown(match, "cmptInformation/heroHead1/icon") end)
Script "page = UIManager.Instance:GetCurPageWindow() page:ClearEnemyPlayerTeam()"
assert(not Shown(match, "cmptInformation/heroHead1/icon"))

Script "page.ui:Page('type', 'robot') page:UpdateEnemyInfo{duan = 10101}"
assert(Shown(match, "robotheroHead2") and not Shown(match, "robotheroHead3"))
Script "page:ClearEnemyTeam()"
assert(not Shown(match, "robotheroHead1"))

Script "page:OnClicklockAward()"
Arena.Toast("ANABASIS_BOX_RECEIVED")
Script "page:OnClickUnlockAward()"
Arena.Toast("ANABASIS_BOX_LOCK")
Script "page:OnClickGetAward()"
Until(function() return #Requests("CGPVCRewardDailyKill") == 1 end)
