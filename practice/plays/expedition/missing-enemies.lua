-- Content in the making: an island whose enemies are still missing is taken without a blow.
local Run, Fight = require "steps.run", require "steps.fight"

Run.Begin()
Script [[Override("LevelDataSet", "GetBattleGroup", function() return {} end)]]
Run.Fight()
Fight()
Until(function() return Page(Run.island, "level1", "state") == "clear" end)
