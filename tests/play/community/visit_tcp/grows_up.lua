-- Prepares a player with a registered account and crystals for presents, whose restaurant has become popular.
local user = require("steps").enterRestaurant()
local function grow(data) data.userData.bought_crystals, data.userData.phone_bind = 500, true end
grow(user.gameData)
server.change(user:getUserId(), grow)
wait(600)
