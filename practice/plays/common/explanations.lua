-- The popups that say or ask one thing.
require "steps.login"("veteran")
WaitFor("MainCityWindow")
Wait(5)

local function Manager(call) Script("UIManager.Instance:" .. call) end

Manager("ShowMaterialNotEnough(15000000)")
Expect("PromptWindow", "title", "铜钱不足")
Shot("prompt")
WaitGone("PromptWindow", 3)

Manager("ShowExplainWindow('EXPLAIN_STAMINA')")
Shot("explanation")
Tap("ExplainTipWindow", "touch")
WaitGone("ExplainTipWindow", 1)

Script("answers = ''")
for _, button in ipairs {"btnClose", "CancelButton", "OKButton2"} do
  Manager([[OpenEnforceWindow(EnforceWindowPage.PlotWarningWindow, PlotWarningWindowArg{tip = "要跳过这一段故事吗？",
    confirmCall = function() answers = answers .. "yes" end, cancelCall = function() answers = answers .. "no" end})]])
  if button == "btnClose" then Shot("story-question") end
  Tap("PlotWarningWindow", button)
  WaitGone("PlotWarningWindow", 1)
end
assert(Script("return answers") == "noyes")

local pictures = "PicExplainWindow"
for time = 1, 2 do
  Manager([[OpenEnforceWindow(EnforceWindowPage.PicExplainWindow, PicExplainWindowArgs{
    contentString = {"17008,Purse", "17009,Gate"}, closed = function() closings = (closings or 0) + 1 end})]])
  Expect(pictures, "pageNum", "1/2")
  Tap(pictures, "BtnDown")
  Expect(pictures, "title", "点城中的山门，就能去山海图上冒险。")
  assert(Page(pictures, "", "state") == "final")
  if time == 1 then Shot("pictures") Back() else Tap(pictures, "btnClose") end
  assert(Script("return closings") == time)
end

Open("DebugEnforceWindow")
Shot("debug")
Tap("DebugEnforceWindow", "CloseButton")
WaitGone("DebugEnforceWindow", 1)
