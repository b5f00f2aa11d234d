local steps = require("steps")
Preferences.set("test: restaurant", steps.enterRestaurant():getUserId())
