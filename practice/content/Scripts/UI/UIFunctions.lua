-- Called with the data table of every scripted window and component that is disposed: it lets go of the client's objects.
function release_cs_table(data)
  for key in pairs(data or {}) do data[key] = nil end
end
