-- Two waves, won by hand. After every round, each bar shows the health that the library has.
local Battle, Story = require "steps.screen", require "steps.story"
local LeaveResult = require "steps.result"
local screen = Battle.screen

local function Round(field) return Script("return GameEngine.Instance:GetCurBattleMod():GetCurRoundInfo()" .. field) end

local function CheckBars(round)
  for _, hero in ipairs(round.heroList) do
    local bar = ("Fighter%d/HpBar"):format(hero.pos)
    if hero.attr.hp > 0.03 * hero.attr.originMaxHp and not hero.beastInfo then
      local shown = Value("BattleField", bar)
      assert(shown == hero.attr.hp, ("round %d: %s shows %s of %d"):format(round.curRound, bar, shown, hero.attr.hp))
    else
      assert(hero.attr.hp > 0 or not Shown("BattleField", bar), bar .. " outlives its fighter")
    end
  end
end

require "steps.login"("wayfarer")
Story.OpenMap()
Story.OpenLevel(3)
Tap(Story.team, "start")
Battle.AwaitField()
local waves, checked = {}, 0
while true do
  Until(function() return Requests("CGLeaveScene")[1] or Round ".curRound" > checked end, 60)
  if Requests("CGLeaveScene")[1] then break end
  Wait(0.5) -- they glide
  local round = Round ""
  assert(round.curRound == checked + 1, "no round goes unchecked")
  checked = round.curRound
  CheckBars(round)
  if round.hero.aiType == 0 then
    Battle.AwaitTurn()
    if not waves[round.curStage] then Shot("wave-" .. round.curStage) end
    waves[round.curStage] = true
    Battle.Strike()
  end
end

assert(waves[1] and waves[2])
assert(Requests("CGLeaveScene")[1].result == 2, "won")
LeaveResult(Story.page)
