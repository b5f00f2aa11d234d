-- The player has asked the game not to remember the login. Playing as a visitor is another account, and the back key
-- ends the game.
local steps = require("steps")
waitFor("Cover/Start")
wait(5)
steps.openLogin()
expect(waitFor("Login/Account/AccountInput"):get(TextInput):text() == "", "no account in the dialog")
expect(not find("Login/recordPwd"):get(Toggle):value(), "the box stays as he left it")
tap("Login/Label_VisitLogin")
steps.waitForRoom()
expect(NetSender.user:getUserId() ~= Preferences.get("test: player", 0), "a visitor has a restaurant of his own")

back() wait(0.1) back() wait(2)
expect(not find("Tip"), "two quick presses are a slip")
back()
waitFor("Tip", 1)
