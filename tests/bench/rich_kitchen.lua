-- options: --player rich
-- Played by figures.py: the cooking screen is opened, with its first frame. It is made once, and then kept.
require("steps").waitForRoom()
local function measure(name)
  local began = Clock.sinceStart()
  local screen = UIHelp.showMenu(MapLayer.getInstance():getChuFangMaxEnergy())
  wait()
  print("time: " .. name .. " " .. (Clock.sinceStart() - began) * 1000)
  UIHelp.removeNotification(screen)
  wait(1)
end

measure("open_cooking")
measure("open_cooking_again")
