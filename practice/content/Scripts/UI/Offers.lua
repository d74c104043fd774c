-- What the windows of activities share: an activity's text and rewards, and the claim of the next one.
local Offers = {}

-- The first reward that has not been taken, or nil.
function Offers.Waiting(activity)
  local taken = {}
  for _, id in ipairs(activity.activityMainData.gotrewards) do taken[id] = true end
  for _, reward in ipairs(activity.activitySetData.activityRewards) do
    if not taken[reward.confid] then return reward end
  end
end

function Offers.AddIcon(list, item, count)
  IconBase.Init(list:Add(IconBase.GetResource(item // CommonEnum.TypeToItemCof)), item, count, true, true)
end

-- Fills an item "Offer" with a text alone.
function Offers.ShowText(ui, name, desc)
  ui:Child("name"):Text(name or "")
  ui:Child("desc"):Text(desc or "")
  ui:Page("rewarded", "no")
  ui:Child("rewards"):Clear()
  ui:Child("claim"):Hide()
end

function Offers.Show(ui, activity)
  local sets, waiting = activity.activitySetData, Offers.Waiting(activity)
  Offers.ShowText(ui, sets.name, sets.desc)
  if #sets.activityRewards > 0 then ui:Page("rewarded", "yes") end
  for _, reward in ipairs(sets.activityRewards) do Offers.AddIcon(ui:Child("rewards"), reward.rewardid, reward.rewardnum) end
  ui:Child("claim"):Show(waiting ~= nil):Click(function()
    local mirror = ServerDataManager.Instance
    mirror.serverActivityData:ReceiveCheckBag(activity, waiting.rewardid, function()
      mirror:SendRequireActivity(activity:GetId(), waiting.confid, 1)
    end, false)
  end)
end

return Offers
