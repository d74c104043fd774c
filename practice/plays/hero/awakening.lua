-- The young fox takes her six steps.
local hero = require "steps.heroPage"
local page, tab = hero.page, "DetailComponent/awakePage/"
local prompt, show, synthesis = "AwakePromptShowWindow", "AwakeShowWindow", "SynthesisWindow"
hero.Pick(5)
Tap(page, "DetailedButton")
Tap(page, "DetailComponent/AwakenButton")
Shot("hero-awakening")
Tap(page, tab .. "Soul3")
assert(Page(page, "DetailComponent/awakePage", "AwakeDot") == "noawake")
Tap(page, tab .. "Soul1")
Tap(page, tab .. "AwakeBtn")
hero.Says("INSUFFICIENT_MATERIAL")
