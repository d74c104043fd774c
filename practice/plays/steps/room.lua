-- Ways through team rooms and live matches.
local SignIn = require "steps.login"
local Room = {lobby = "PreRoomPlatformWindow", room = "PreRoomWindow", settings = "CreatePreRoomWindow",
  page = "MultiPVETeamSelectionWindow", screen = "BattleUIWindow", matches = "PVPMainWindow", choice = "PVPChooseHeroWindow"}

function Room.SignIn()
  SignIn("veteran")
  WaitFor("MainCityWindow")
  Wait(1)
end

function Room.Says(key) return Script(("return LocalizedDataTool.GetString(%q)"):format(key)) end
function Room.Toast(key) Expect("PopWarningWindow", "WarningText", Room.Says(key)) end

function Room.Last(message)
  Wait(0.2)
  local all = Requests(message)
  return all[#all]
end

-- The lines of the lobby's tree, and the rooms that it lists, count from 0.
function Room.Join(index)
  Tap(Room.lobby, ("roomList/%d/joinButton"):format(index))
  WaitFor(Room.room)
end

-- Says yes to the dialog, which must ask just that.
function Room.Agree(key, seconds)
  WaitFor("WarningWindow", seconds)
  Expect("WarningWindow", "Des", Room.Says(key))
  Tap("WarningWindow", "OKButton2")
  Wait(0.5)
end

function Room.Reconnect() Room.Agree("ENQUIRE_RECONNECT") end

function Room.AwaitTurn() Until(function() return Shown(Room.screen, "Skill01") end, 60) end
function Room.End(won) Script(("BattleManager.Instance:ForceEndBattle(%s)"):format(won)) end

return Room
