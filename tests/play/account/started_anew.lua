-- An update that needs it starts the game anew, as it was started before.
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
expect(UILoading.getInstance(), "one tap is enough for a visitor, though he had logged out")
expect(steps.waitForRoom():getUserId() == Preferences.get("test: player", 0), "the same player")
agree()
