-- The boss's strip tells its place in the queue from the first turn, and follows its buffs while a skill plays.
local Rounds = require "steps.rounds"
local screen, strip = Rounds.screen, "CmptBossStrip/"
local burn, guid = 1, 900

Rounds.SignIn()
Rounds.Open {Rounds.Fighter(1, 1001), Rounds.Fighter(3, 20010),
  Rounds.Fighter(13, 4004, {isBoss = true, buffList = {{id = burn, layer = 1, life = 2, buffGuid = guid}}})}
Rounds.Begin(3)
Expect(screen, strip .. "cmptOrder/testActionOrder", "3")
assert(Value(screen, strip .. "bossStrip/speedBossBar") == 850)
Expect(screen, strip .. "buffList/buffList/0/layer", "1")
assert(not Shown("BattleField", "Fighter13/actionOrderGround"), "the strip stands for the bar")

local grows = {ownerPos = 13, buffId = burn, buffNum = 3, life = 5, buffGuid = guid}
Rounds.Play(3, 2001101, {13}, {Rounds.Event("UpdateBuff", grows), Rounds.Strike(3, 13, 10)})
Expect(screen, strip .. "buffList/buffList/0/layer", "3")
Expect(screen, strip .. "buffList/buffList/0/life", "5")
Shot "boss-strip"
