-- Two waves, won by hand. Whenever the player is to choose, every bar shows the health that the library has.
local Battle = require "steps.screen"
local LeaveResult = require "steps.result"
local screen = Battle.screen

local function CheckBars()
  Wait(0.6) -- they glide
  local round = Script "return GameEngine.Instance:GetCurBattleMod():GetCurRoundInfo()"
  for _, hero in ipairs(round.heroList) do
    local bar = ("Fighter%d/HpBar"):format(hero.pos)
    if hero.attr.hp > 0.03 * hero.attr.originMaxHp and not hero.beastInfo then
      local shown = Value("BattleField", bar)
      assert(shown == hero.attr.hp, ("round %d: %s shows %s of %d"):format(round.curRound, bar, shown, hero.attr.hp))
    else
      assert(hero.attr.hp > 0 or not Shown("BattleField", bar), bar .. " outlives its fighter")
    end
  end
  return round.curStage
end

Battle.Begin(10103)
local waves = {}
while true do
  Until(function() return Shown(screen, "Skill01") or Requests("CGLeaveScene")[1] end, 60)
  if Requests("CGLeaveScene")[1] then break end
  local wave = CheckBars()
  if not waves[wave] then Shot("wave-" .. wave) end
  waves[wave] = true
  Battle.Strike()
end

assert(waves[1] and waves[2])
assert(Requests("CGLeaveScene")[1].result == 2, "won")
LeaveResult()
