-- A new player, who can afford many cans.
local steps = require("steps")
steps.enterRestaurant()
require("stock").change(function(data) data.userData.reward_crystals = 1000000 end)
