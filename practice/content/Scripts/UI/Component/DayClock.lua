-- Counts down to the turn of the game's day, and fills its bar as the day passes.
local DayClock = {}

function DayClock.ConstructFromXML(data)
  data.time, data.day = data.cself:Child("time"), data.cself:Child("day")
  data.day:Max(TimeDataTool.OneDaySeconds)
  DayClock.OnUpdate(data)
end

function DayClock.OnUpdate(data)
  local now = TimeDataTool.GetCurrentTimeAsLong()
  if now == data.shown then return end
  data.shown = now

  local turn = TimeDataTool.GetLongTime(TimeDataTool.GetThisDayEndTime())
  data.time:Text(TimeDataTool.GetRemainTimeHMS(turn))
  data.day:Value(TimeDataTool.OneDaySeconds - (turn - now))
end

return DayClock
