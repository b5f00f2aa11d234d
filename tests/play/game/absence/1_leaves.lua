-- options: --player settled
-- Stores what the player has when the game ends, for the next start to compare.
local steps = require("steps")
steps.keepGuestsAway()
local user = steps.waitForRoom()
Preferences.set("test: coins", tostring(user:getCoins()))
Preferences.set("test: portions", tostring(user.gameData.storageBlock:getShelfCapacity()))
