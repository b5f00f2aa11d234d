-- An update that requires it restarts the game, with the same options as before.
local steps = require("steps")
if Preferences.get("test: player", 0) == 0 then
  Preferences.set("test: player", steps.enterRestaurant():getUserId())
  NetSender.sendLogout(false, nil)
  Settings.isActiveSwitch = true
  steps.openLogin()
  tap("Login/but_Login")
  steps.waitForRoom()
  JniHandler.getInstance():showRestartGameDialog()
end
steps.openLogin()
expect(UILoading.getInstance(), "one tap on the cover logs in a visitor, also after a logout")
expect(steps.waitForRoom():getUserId() == Preferences.get("test: player", 0),
  "the restarted game logs in the same player")
