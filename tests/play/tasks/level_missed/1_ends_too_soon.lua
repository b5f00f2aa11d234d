-- options: --player settled
-- The server counts a new level, and the game ends before it can ask for what that brings.
local steps = require("steps")
steps.waitForRoom()
function NetSender.sendRestaurantLevelUp() end
Preferences.set("test: level", tostring(steps.earnLevel()))
wait(1)
