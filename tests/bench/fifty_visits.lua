-- options: --player settled
-- Played by figures.py: fifty visits should leave memory where five left it. Each fifth is to the same house, and ends
-- at home.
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
