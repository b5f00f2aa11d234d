-- options: --player settled
-- Played by figures.py. Fifty visits should leave as much memory in use as five did. Every fifth visit is to the same
-- restaurant, and the player goes home after it.
require("steps").waitForRoom()
local function waitForDoors()
  waitFor("VisitLoading")
  waitFor(function() return not find("VisitLoading") end)
  wait(1)
end

for visit = 1, 50 do
  NetSender.sendVisit(({ 22, 11, 3, 19, 101 })[visit % 5 + 1], 0, 0, nil, false)
  waitForDoors()
  if visit % 5 == 0 then
    NetSender.comeBack()
    waitForDoors()
    collectgarbage()
  end
  if visit == 5 or visit == 50 then print("memory: memory_after_visit_" .. visit .. " " .. bytesInUse() / 1e6) end
end
