-- The toast and the confirm dialog, on three shapes of screen and in two languages.
for _, look in ipairs {
  {name = "16x9", width = 1280, height = 720, language = "cn", question = "确定要离开游戏吗？"},
  {name = "20x9", width = 1600, height = 720, language = "kr", question = "게임을 종료할까요?"},
  {name = "4x3", width = 1280, height = 960, language = "kr", question = "게임을 종료할까요?"},
} do
  Screen(look.width, look.height)
  Language(look.language)
  Open("HunterWindow")
  Script("UIManager.Instance:CloseAllEnforceWindow()")

  Script([[UIManager.Instance:ShowPopWarningByIndex("RECONNECT_SUCESS")]])
  Shot("toast-" .. look.name)
  WaitGone("PopWarningWindow", 3)

  Script("GameEngine.Instance:OnQut()")
  Expect("WarningWindow", "Des", look.question)
  Shot("dialog-" .. look.name)
  Tap("WarningWindow", "CancelButton")
  WaitGone("WarningWindow", 1)
end

-- The tools of native windows serve scripted ones too.
assert(Script([[return UITool.GetResourceIcon("Gold")]]) == "ui://PublicUI/Gold")
