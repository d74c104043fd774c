-- The veteran's round, by tapping alone: from the city through every building and every island, and back to the city.
local Fight = require "steps.fight"
local city, map = "MainCityWindow", "MainMapWindow"

-- A place is {what is tapped, the window that opens, its button that leads back}; `inside` is done on the way.
local function Visit(from, place)
  local entrance, window, back = table.unpack(place)
  Tap(from, entrance)
  WaitFor(window)
  Wait(1.5)
  Shot("tour/" .. window)
  if place.inside then place.inside(window) end
  Tap(window, back)
  WaitGone(window)
end

local function Places(places)
  return function(from)
    for _, place in ipairs(places) do Visit(from, place) end
  end
end

local function Tabs(...)
  local tabs = {...}
  return function(window)
    for _, tab in ipairs(tabs) do
      Tap(window, tab)
      Wait(0.5)
      Shot(("tour/%s-%s"):format(window, tab))
    end
  end
end

local land = "Cetiao/n10/"
local islands = Places {
  {land .. "n2", "InfiniteTowerWindow", "returnButton"},
  {land .. "n12", "ChallengeInstanceWindow", "closeButton"},
  {land .. "n10", "AwakeWindow", "closeButton"},
  {land .. "activityInstanceButton", "ActivityInstanceWindow", "FanhuiFanhui"},
  {land .. "SearchGodsButton", "PrepositionWindow", "closeButton"},
  {land .. "secretAreaButton", "SecretAreaEntranceWindow", "returnButton"},
  {land .. "n11", "ExpeditionWindow", "returnButton"},
}

local buildings = Places {
  {"PlayerInformation/playerHead", "PersonalWindow", "btnClose"},
  {"ChatPanel/ChatUIBtn", "ChatWindow", "FoldBtn"},
  {"MainView/StoryButton", "StoryMainWindow", "returnButton"},
  {"MainView/HeroButton", "HeroDevelopWindow", "FanhuiFanhui"},
  {"MainView/LeaderButton", "LeaderDevelopWindow", "ReturnButton", inside = Tabs("WeaponButton", "SkillButton")},
  {"MainView/GodBeastButton", "SpiritAnimalMainWindow", "closeButton"},
  {"MainView/CompositeButton", "HeroCombineWindow", "fanhui"},
  {"MainView/LuckyButton", "GachaMainWindow", "fanhui", inside = Places {{"btnAchives", "HeroAchivesWindow", "btnReturn"}}},
  {"MainView/ShopButton", "ShopWindow", "returnButton"},
  {"MainView/MissionButton", "MissionWindow", "returnButton", inside = Tabs("growupButton")},
  {"MainView/MailButton", "MailWindow", "close"},
  {"MainView/FriendButton", "SocialWindow", "btnReturn", inside = Tabs("btnFriend", "btnGuild")},
  {"MainView/PreRoomButton", "PreRoomPlatformWindow", "closeButton"},
  {"MainView/PVPButton", "PVPChooseWindow", "btnClose", inside = Places {{"live", "PVPMainWindow", "btnClose"}}},
  {"MainView/ActivityButton", "ActivityWindow", "BtnClose"},
  {"MainView/NewsButton/btnNews", "ActivityWindow", "BtnClose"},
  {"MainView/CarnivalButton", "CarnivalWindow", "btnClose"},
  {"MainView/GamePlayButton", map, "fanhui", inside = islands},
}

-- The arena leads back to the choice of matches, wherever one has come from.
local function Arena()
  Tap(city, "MainView/GamePlayButton")
  Visit(map, {land .. "n15", "ArenaWindow", "FanhuiFanhui"})
  Tap("PVPChooseWindow", "btnClose")
end

-- After a battle the way back leads straight to the city.
local function Battle()
  local page = "ChallengeInstanceWindow"
  Tap(city, "MainView/GamePlayButton")
  Tap(map, land .. "n12")
  Tap(page, "levelList/0")
  Tap(page, "startOne")
  Shot("tour/team")
  Tap("NormalPVETeamWindow", "start")
  Until(function() return Shown("BattleUIWindow", "Skill01") end)
  Shot("tour/battle")
  Fight{byHand = true}
  Tap(page, "closeButton")
  WaitFor(city)
end

return function()
  buildings(city)
  Arena()
  Battle()
end
