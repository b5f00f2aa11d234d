-- options: --player rich
-- Played by figures.py. Measures opening the girls' screen, with its first frame. It is created anew each time.
require("steps").waitForRoom()
local function measure(name)
  local began = Clock.sinceStart()
  local screen = UIHelp.showStaff()
  wait()
  print("time: " .. name .. " " .. (Clock.sinceStart() - began) * 1000)
  UIHelp.removeNotification(screen)
  wait(1)
end

measure("open_staff")
measure("open_staff_again")
