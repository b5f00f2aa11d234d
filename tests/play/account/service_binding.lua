-- A visitor binds the account to a login service, and logs in by it later. The phone's application talks to each service.
local steps, settings = require("steps"), require("settings")
local user = steps.enterRestaurant()
local id = user:getUserId()

local function bindEach(dialog, buttons)
  for button, service in pairs(buttons) do
    tap(dialog .. "/Account/" .. button)
    waitFor(function() return user:getUserData().social_type == service end)
    expect(server.dataOf().userData.social_type == service,
      "the server has stored that the account is bound to " .. service)
    steps.onBothSides(function(data) data.userData.social_type = "" end)
  end
end

UIHelp.showSetting_AccountDialogGG()
bindEach("Setting_AccountDialogGG", { login_qq = "FB", login_wx = "GG" })
wait(3)
shot("account_overseas.png")
tap("Setting_AccountDialogGG/But_CodeGet")
wait(0.6)
shot("bind_name.png")
settings.submit("Setting_BindPhoneGG", { "Account/AccountInput", "Pwd/AccountInput" }, { "lili.sweet", "sugar123" }, "绑定成功")
settings.close("Setting_AccountDialogGG")

settings.open("账号设置")
local dialog = find("Setting_AccountDialog/Setting_AccountDialog"):get(Setting_AccountDialog)
server.refuseNext(X10107Request, 102)
tap("Account/login_qq")
steps.press("确定")
expect(dialog.obj_revisePwd.node:active() and dialog.shanbut.node:position().x == -130,
  "a player with a password has a button for changing it")
bindEach("Setting_AccountDialog", { login_wx = "WX", login_wb = "WB" })
tap("Account/login_qq")
waitFor(function() return not dialog.obj_revisePwd.node:active() and dialog.shanbut.node:position().x == 0 end)
tap("Account/login_wx")
steps.waitForToast("已绑定QQ")
settings.close("Setting_AccountDialog")

steps.press("退出登录")
steps.press("是")
steps.openLogin()
tap("login_qq")
expect(steps.waitForRoom():getUserId() == id, "the login service leads to the player's restaurant")
