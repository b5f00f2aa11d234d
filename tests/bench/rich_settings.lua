-- options: --player rich
-- Played by figures.py. Measures opening the settings, with their first frame.
require("steps").waitForRoom()
wait(5)
local began = Clock.sinceStart()
UIHelp.showSettting()
wait()
print("time: open_settings " .. (Clock.sinceStart() - began) * 1000)
