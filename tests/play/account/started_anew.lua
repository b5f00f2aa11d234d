-- An update that needs it starts the game anew, as it was started before.
local steps = require("steps")
if Preferences.get("test: player", 0) == 0 then
  Preferences.set("test: player", steps.enterRestaurant():getUserId())
  JniHandler.getInstance():showRestartGameDialog()
end
expect(steps.waitForRoom():getUserId() == Preferences.get("test: player", 0), "the same player")
agree()
