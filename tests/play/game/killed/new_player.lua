-- Creates a player who can buy many books.
local steps = require("steps")
steps.enterRestaurant()
steps.onBothSides(function(data) data.userData.reward_crystals = 1000000000 end)
