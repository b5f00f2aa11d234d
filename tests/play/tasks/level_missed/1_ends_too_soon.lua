-- options: --player settled
-- The server adds a new level, and the game ends before it can ask for the level's rewards.
local steps = require("steps")
steps.waitForRoom()
function NetSender.sendRestaurantLevelUp() end
Preferences.set("test: level", tostring(steps.addLevelOnServer()))
wait(1)
