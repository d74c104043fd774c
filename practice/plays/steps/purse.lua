-- What the client believes the player to own.
local purse = {gold = 15000000, jade = 13000000, pearls = 14000000, stamina = 12000000, tickets = 20000001, glazedTickets = 20000002}

function purse.Held(item) return Script(("return ServerDataManager.Instance.bagData:GetItemCount(%d)"):format(item)) end
function purse.Heroes() return Script("return #ServerDataManager.Instance.heroData:GetNormalHeroList()") end

-- Answers the question after a lost connection, and waits until the whole state has been fetched again.
function purse.Reconnect()
  WaitFor("WarningWindow", 60)
  Tap("WarningWindow", "OKButton2")
  Wait(5)
end

return purse
