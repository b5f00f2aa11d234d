-- A player with a full account and crystals to give, whose guests have made him known.
local user = require("steps").enterRestaurant()
local function grow(data) data.userData.bought_crystals, data.userData.phone_bind = 500, true end
grow(user.gameData)
server.change(user:getUserId(), grow)
wait(600)
