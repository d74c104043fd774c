-- A search from its ticket to its summary, and one that is given up.
local Modes = require "steps.modes"
local entry, page, team = "PrepositionWindow", "SearchGodWindow", "SearchGodsPVETeamWindow"
local ticket = 30000029

Modes.Enter("SearchGodsButton", entry)
Shot("search-entry")
Tap(entry, "btnStart")
Shot("search-region")
Tap("NewRegionWindow", "touch")
Shot("search-intelligence")
Back()
assert(Modes.Held(ticket) == 1)
Shot("search")

Tap(page, "btnStart1")
Tap(team, "start")
Modes.Decide(true)
WaitFor(page)
assert(not Enabled(page, "btnStart1") and not Shown("IntelligenceWindow") and not Shown("NewRegionWindow"))
Tap(page, "btnStart2")
Tap(team, "start")
Modes.Toast("SEARCH_GOD_SELECT")
assert(#Requests("CGFightSearchGods") == 1)

-- Team two has no hero at first; then it gets one who has not fought.
Tap(team, "listName/1")
Wait(0.5)
Tap(team, "start")
Modes.Toast("SEARCH_GOD_NEED_HERO")
Tap(team, "heroHead1")
Tap("TeamEditWindow", "cmptHero/listHero/0")
Tap("TeamEditWindow", "hero1")
Tap("TeamEditWindow", "cmptHero/btnOK")
Tap(team, "start")
Modes.Decide(true)
Expect(page, "CheckName", "古灯之下")
Tap(page, "btnStart1")
Tap(team, "start")
Modes.Fight()
WaitFor(page)

Until(function() return Shown("SearchEndWindow", "btnComplete") end)
assert(Value("SearchEndWindow", "expBar") == 100)
Shot("search-summary")
Back()

Tap(entry, "btnStart")
Tap("NewRegionWindow", "touch")
Tap("IntelligenceWindow", "touch")
Tap(page, "giveUp")
Tap("WarningWindow", "OKButton2")
Tap(entry, "btnStart")
Modes.Toast("SEARCH_GOD_NO_TICKET")
