-- The player has asked the game not to remember the login. Playing as a visitor is another account, and the back key
-- ends the game.
local steps = require("steps")
waitFor("Cover/Start")
wait(5)
steps.openLogin()
expect(waitFor("Login/Account/AccountInput"):get(TextInput):text() == "", "the login dialog has forgotten the account")
expect(not find("Login/recordPwd"):get(Toggle):value(), "the box for remembering the login is still not ticked")
tap("Login/Label_VisitLogin")
steps.waitForRoom()
expect(NetSender.user:getUserId() ~= Preferences.get("test: player", 0),
  "a visitor has another restaurant than the registered player")

back() wait(0.1) back() wait(2)
expect(not find("Tip"), "two quick presses of the back key on the cover don't ask whether to end the game")
back()
waitFor("Tip", 1)
