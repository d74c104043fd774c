-- From the start of the client to the loading screen. Without an account, the one that the device knows signs in.
return function(account)
  Tap("AnnouncementWindow", "btnClose")
  Tap("LoginWindow", "btnNullbutton")
  if account then Type("LoginWindow", "NameInput", account) end
  Tap("LoginWindow", "neginButton")
  Tap("LoginWindow", "beginButton")
end
