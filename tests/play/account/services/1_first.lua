-- A service's button makes an account of the id that the host brings.
local steps = require("steps")
steps.consent()
function JniHandler:isSupportWeiXin() return false end
steps.openLogin()
expect(waitFor("Login/ThirdLogin/login_wb"):position().x == -90 and not find("Login/ThirdLogin/login_wx"), "a centred row")
local button = waitFor("Login/ThirdLogin/login_qq")
tapOn(button) tapOn(button)
Preferences.set("test: player", steps.waitForRoom():getUserId())
expect(NetSender.reLoginAccount:find("^QQ#") and UIUntils.user_Account == "", "no login for the dialog to remember")

steps.whileLinkIsAway(function() end)
expect(NetSender.isOnlogin, "his second tap hasn't made the server take this game for an older one")
