-- An older version used the same id of a service on all devices. The device's own id leads to the same restaurant.
local steps = require("steps")
overrideSetting("test_login_qq", "test-qq")
steps.acceptFirstDialogs()
steps.openLogin()
tap("Login/ThirdLogin/login_qq")
local id = steps.waitForRoom():getUserId()
NetSender.sendLogout(false, nil)
waitFor("Cover/Start")

overrideSetting("test_login_qq", "")
UIUntils.readInfo() -- as at the next start
steps.openLogin()
tap("Login/ThirdLogin/login_qq")
expect(steps.waitForRoom():getUserId() == id and not NetSender.reLoginAccount:find("test-", 1, true),
  "the device's own id leads to the same restaurant as the older id")
print("restaurant " .. id)
