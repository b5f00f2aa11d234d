-- The next time one tap logs the player in. Versions for some stores log in by the store's own account.
local steps = require("steps")
steps.openLogin()
expect(not find("Login") and steps.waitForRoom():getUserId() == Preferences.get("test: player", 0),
  "one tap on the cover logs in the same player")

local function comeFrom(store)
  NetSender.sendLogout(false, nil)
  waitFor("Cover/Start")
  JniHandler.userSource = store
  steps.openLogin()
end
comeFrom(2)
waitFor("LoginGG")
wait(0.5)
shot("abroad.png")
tap("LoginGG/ThirdLogin/android/login_gg")
steps.waitForRoom()
expect(NetSender.reLoginType == "GG", "the version for other countries logs in by its own service")
comeFrom(66)
steps.waitForRoom()
expect(NetSender.reLoginType == "MI" and NetSender.reLoginAccount:find("^MI#"),
  "the version for this store logs in by the store's own account")
local first = UserBean.own():getUserId()
JniRevicer.revice_login_AnySdk("somebodyElse")  -- from the broker's own window, over the restaurant
waitFor(function() return UserBean.own():getUserId() ~= first end, 10)  -- another account has another restaurant
steps.waitForRoom()
agree()

NetSender.sendLogout(false, nil)
waitFor("Cover/Start")
for _, store in ipairs { { 255, "login_uc" }, { 160160, "login_hw" }, { 9000001, "login_anysdk" } } do
  JniHandler.userSource = store[1]
  steps.expectCalls { { "Cover/bg", JniHandler, store[2] } }
end
