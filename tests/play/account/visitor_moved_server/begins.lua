-- Leaves the login that an older version would: one password for all servers, and no record of who plays on which.
local steps = require("steps")
Credentials.put("visitor", setting("registration_password", ""))
Preferences.set("test: restaurant", steps.enterRestaurant():getUserId())
