-- options: --player settled
-- What he has when he leaves, for the next start to compare.
local steps = require("steps")
steps.keepGuestsAway()
local user = steps.waitForRoom()
Preferences.set("test: coins", tostring(user:getCoins()))
Preferences.set("test: portions", tostring(user.gameData.storageBlock:getShelfCapacity()))
