-- The parts of which layouts are put together; docs/kit.jpg shows these pictures.
require "steps.login"("veteran")
WaitFor("MainCityWindow")
Wait(5)

Script([[function ShowKit(item) UIManager.Instance:GetChildGObj("MainCityWindow", ""):Parent():Put(Node.Create(item)):Center():Order(9) end]])
Script("ShowKit('ui://KitSampler/Page')")
Shot("kit-page")
Script("ShowKit('ui://KitSampler/Popup')")
Shot("kit-popup")
