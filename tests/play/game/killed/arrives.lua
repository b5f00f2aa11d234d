-- A new player, who can afford many books.
local steps = require("steps")
steps.enterRestaurant()
steps.onBothSides(function(data) data.userData.reward_crystals = 1000000000 end)
