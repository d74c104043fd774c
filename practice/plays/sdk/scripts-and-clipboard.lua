-- On Android the player's number is copied by the phone's own class. Scripts fill the hooks and compose pictures.
require("steps.publisher").Enter("AndriodSDK")
Tap("MainCityWindow", "PlayerInformation/playerHead")
Tap("PersonalWindow", "Space/btnCopy")
assert(PhoneCalls("copyTextToClipboard")[1][2] == Script "return tostring(GameEngine.Instance:GetSelfGuid())")

assert(Script "return GameEngine.Instance.sdkUtil:GetServerID()" == "992")
assert(Script [[
  local sdk, heard = GameEngine.Instance.sdkUtil, {}
  Override("SDKUtil", "InitShareSDK", function() heard[1] = "init" end)
  Override("SDKUtil", "ShareGame", function(_, platform) heard[2] = platform end)
  Override("SDKUtil", "OnShareResultHandler", function(_, _, _, _, result) heard[3] = result.text end)
  sdk:InitShareSDK()
  sdk:ShareGame(4)
  sdk:OnShareResultHandler(1, 2, 3, {text = "sent"})
  return table.concat(heard, " ")]] == "init 4 sent")

-- Once a script asks for it, the phone's back key offers to switch the account.
assert(Script [[
  local engine = GameEngine.Instance
  local before = engine.retyrnKeyCtrl
  engine:InitReturnKey()
  return before == nil and engine.retyrnKeyCtrl ~= nil]])

Script [[
  local share = ShareManager.Instance
  local function Part(width, height)
    return share:CaptureScreen({x = 0, y = 0, width = width, height = height}, share:GetDefaultImagePath())
  end
  local large, small = Part(101, 50), Part(10, 49)
  share:TwoToOne(large, small)
  share:SaveCache()]]
assert(Album()[1] == "101x50")
