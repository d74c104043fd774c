-- The hero changes lanes by buttons and keys, and fights through the three waves.
local shooter = require "steps.shooter"
local page, Ask = shooter.page, shooter.Ask

require "steps.login"("veteran")
shooter.Enter()
for _ = 1, 3 do Tap(page, "btnUp") end
Wait(0.1)
assert(Ask("mainAvatar.position.y") == 530)
PressKey("s")
Wait(0.1)
assert(Ask("mainAvatar.position.y") == 330)

-- Always into the lane of the enemy that has come furthest.
local function Fight(done)
  for _ = 1, 1000 do
    if done() then return end
    local nearest
    for _, enemy in ipairs(Ask("enemyList")) do
      if enemy.hp > 0 and enemy.position.x > 260 and (not nearest or enemy.position.x < nearest.position.x) then
        nearest = enemy
      end
    end
    local lane = Ask("mainAvatar.curIndex")
    if nearest and nearest.curIndex ~= lane then PressKey(nearest.curIndex > lane and "w" or "s") end
    Wait(0.2)
  end
  error("the fight does not end")
end
local function BossHas(hp)
  return function()
    for _, enemy in ipairs(Ask("enemyList")) do
      if enemy.hp > hp and enemy.position.x < 1170 then return true end
    end
  end
end

Fight(BossHas(100))
Shot("first-boss")
Fight(BossHas(200))
Wait(1.5)
Shot("second-boss")
Screen(1024, 768)
Shot("squarish")
assert(Ask("mainAvatar.position.x") == 300)
Screen(1280, 720)
Fight(function() return Ask("state") ~= 0 end)

Expect(shooter.popup, "Des01", "小路太平了！")
local score = Ask("totalScore")
assert(score >= 700 + 10 * Ask("mainAvatar.hp"))
Expect(shooter.popup, "Des02", "得分：" .. score)
Expect(page, "title", tostring(score))
Shot("won")
Tap(shooter.popup, "OKButton1")
WaitFor("MainCityWindow")
assert(Script("return GameEngine.Instance:GetCurMiniGameMod() == nil"))
