-- A new player registers an account, after all the mistakes that can be made on the way.
local steps = require("steps")
steps.acceptFirstDialogs()
expect(MusicPlayer.instance.ac.name == "bgm_cover" and MusicPlayer.instance.audioSource:playing(),
  "the cover plays its music")
steps.openLogin()

steps.fill("Login/Account/AccountInput", "lilian")
steps.fill("Login/Registor/PwdInput", "sweet.tooth")
local x, y = reach("Login/Registor/PwdInput")
for _, case in ipairs({ { x, y, true }, { x, y + 170, false } }) do
  touchDown(0, case[1], case[2]) -- a tap so short that it begins and ends in one frame
  touchUp(0, case[1], case[2])
  wait(0)
  expect(find("Login/Registor/PwdInput"):get(TextInput):focused() == case[3],
    "a field loses the focus by a click elsewhere, and not by one on the field")
end
tap("Login/but_Login")
steps.waitForToast("登录失败，用户名或密码错误")
expect(not NetSender.isOnlogin and not find("Loading/BG"), "a refused login leaves the player at the dialog")

tap("Login/but_Reg")
tap("Reg/RegBut")
steps.waitForToast("需要阅读并同意用户协议才可以注册哦~")
tap("Reg/UserProtocol")
for _, case in ipairs({
  {"DI#lilian", "sweet.tooth", "手机号格式错误，请重新输入"},
  {"lilian", "sweet@tooth", "密码不能存在特殊符号"},
  {"lili", "sweet.tooth", "账号格式不合规定(非6-18位)"},
  {" lilian ", "sweet.tooth", "注册成功"},
}) do
  steps.fill("Reg/Account/AccountInput", case[1])
  steps.fill("Reg/Registor/PwdInput", case[2])
  tap("Reg/RegBut")
  steps.waitForToast(case[3])
end
steps.waitForRoom()
expect(UIUntils.user_Account == "lilian", "the saved account name has no blanks")
Preferences.set("test: player", NetSender.user:getUserId())
