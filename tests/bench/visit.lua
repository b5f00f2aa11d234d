-- options: --player settled
-- Played by figures.py. Measures building the largest neighbour's restaurant behind the closed doors.
require("steps").waitForRoom()
NetSender.sendVisit(22, 0, 0, nil, false)
waitFor(function() return not MapLayer.getInstance().zijiflag and MapLayer.getInstance().loadingover end)
print("time: visit_build " .. MapLayer.getInstance().buildTime)
