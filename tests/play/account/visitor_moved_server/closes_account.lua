-- After the player has deleted the account, the next start doesn't create another one unasked.
local steps = require("steps")
steps.openLogin()
steps.waitForRoom()
NetSender.sendDelUser(nil)
waitFor("Cover/Start", 20)
UIUntils.readInfo()
Settings.isActiveSwitch = false
tap("Cover/bg")
waitFor("Login")
