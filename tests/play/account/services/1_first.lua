-- The button of a login service registers an account with the id that the phone's application returns.
local steps = require("steps")
steps.acceptFirstDialogs()
function JniHandler:isSupportWeiXin() return false end
steps.openLogin()
expect(waitFor("Login/ThirdLogin/login_wb"):position().x == -90 and not find("Login/ThirdLogin/login_wx"),
  "the buttons of the login services stay centred when one is missing")
server.delay(2)
tap("Login/ThirdLogin/login_qq") tapOn(find("Login/ThirdLogin/login_qq"))
wait(1)  -- so that the reply comes during the login
server.refuseNext(X10108Request, Response.ERROR_NEED_RELOGIN)
NetSender.sendGetWxOpenId("another service", function() end)
wait(4)
server.delay(0)
Preferences.set("test: player", steps.waitForRoom():getUserId())
expect(NetSender.reLoginAccount:find("^QQ#") and UIUntils.user_Account == "",
  "the game saves the service's login, and no account for the login dialog")
expect(ClientHelper.isLink, "a refusal of another request during the login doesn't break the link")

steps.whileLinkIsBroken(function() end)
expect(NetSender.isOnlogin, "after a broken link the game reconnects, though the player tapped the login button twice")
