-- options: --player rich
-- Played by figures.py. Measures opening the kitchen's screens, with their first frame. Each is created once and then
-- kept.
require("steps").waitForRoom()
local function measure(name, open)
  local began = Clock.sinceStart()
  local screen = open(MapLayer.getInstance():getChuFangMaxEnergy())
  wait()
  print("time: " .. name .. " " .. (Clock.sinceStart() - began) * 1000)
  UIHelp.removeNotification(screen)
  wait(1)
end

measure("open_cooking", UIHelp.showMenu)
measure("open_cooking_again", UIHelp.showMenu)
measure("open_research", UIHelp.showMenuStudy)
