-- The package items whose behaviour is a script.
UIManager.Instance:RegisterLuaComponent("ui://ActivityWindow/DayClock", function()
  return LuaComponent("UI/Component/DayClock")
end)
