-- As an older game has left it: one password for all servers, and no notes about them.
local steps = require("steps")
Credentials.put("visitor", setting("registration_password", ""))
Preferences.set("test: restaurant", steps.enterRestaurant():getUserId())
