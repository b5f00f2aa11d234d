-- The button of a login service registers an account with the id that the host application returns.
local steps = require("steps")
steps.consent()
function JniHandler:isSupportWeiXin() return false end
steps.openLogin()
expect(waitFor("Login/ThirdLogin/login_wb"):position().x == -90 and not find("Login/ThirdLogin/login_wx"), "a centred row")
local button = waitFor("Login/ThirdLogin/login_qq")
server.delay(2)
tapOn(button) tapOn(button)
wait(1)  -- so that its reply comes during the login
server.refuseNext(X10108Request, Response.ERROR_NEED_RELOGIN)
NetSender.sendGetWxOpenId("another service", function() end)
wait(4)
server.delay(0)
Preferences.set("test: player", steps.waitForRoom():getUserId())
expect(NetSender.reLoginAccount:find("^QQ#") and UIUntils.user_Account == "", "no login for the dialog to remember")
expect(ClientHelper.isLink, "a refusal of something else on his way in doesn't cut him off")

steps.whileLinkIsAway(function() end)
expect(NetSender.isOnlogin, "his second tap hasn't made the server take this game for an older one")
