-- options: --player rich
-- Played by figures.py. Measures clearing the largest restaurant and furnishing it by its own blueprint.
require("steps").waitForRoom()
local map = MapLayer.getInstance()
local layout, times = Layouts.of(map.gameData, false), {}
for round = 1, 5 do
  local began = Clock.sinceStart()
  map:zhenbuzhi(layout)
  times[round] = (Clock.sinceStart() - began) * 1000
  waitFor(function() return not map.configflag end)
  wait(1)
end
table.sort(times)
print("time: blueprint_apply " .. times[3])
