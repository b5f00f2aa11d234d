-- options: --player settled
-- The server counts a new level, and the game ends before it can ask for what that brings.
local user = require("steps").waitForRoom()
local level = user:getRestaurantLevel()
Preferences.set("test: level", tostring(level + 1))
function NetSender.sendRestaurantLevelUp() end
server.change(user:getUserId(), function(record) record.userData.exp2 = Restaurant.datas[level + 1].Exp2 end)
wait(1)
