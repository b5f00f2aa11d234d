-- The next start logs the player in by itself. When the server throws the player out, the cover is shown and waits;
-- from there the player can log in again.
local steps = require("steps")
steps.waitForRoom()
local player = NetSender.user:getUserId()
expect(player == Preferences.get("test: player", 0), "the next start logs in the same player")

NetSender.handleFreeResponse(PlayerOfflineResponse())
steps.waitForToast("网络不稳定，您已自动下线")
waitFor("Cover/Start")
wait(5)
expect(not NetSender.isOnlogin and not GameUIInteface.loadFinished,
  "after a login on another device the game doesn't log in again by itself, or the two would go on for ever")

steps.openLogin()
tap("Login/but_Login")
steps.waitForRoom()
expect(NetSender.user:getUserId() == player, "the login dialog remembers account and password")

NetSender.sendLogout(false, nil)
steps.openLogin()
tap("Login/recordPwd")
tap("Login/but_Login")
steps.waitForRoom()
