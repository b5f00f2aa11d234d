-- options: --player settled
-- Changes the profile, the settings and the ways to log in. Logs out and in again, also as other players on the same
-- device.
local expert, steps, settings, home = require("expert"), require("steps"), require("settings"), require("home")
local renaming = require("renaming")
local any, need, answerIfAsked = expert.any, expert.need, expert.answerIfAsked

local function data() return UserBean.own():getUserData() end
local function press(caption)
  wait(0.5)
  steps.tapNode(need(steps.button(caption)))
end

-- ---- the profile

local function write()
  settings.open()
  for _ = 1, math.random(2) do
    tap("Summary/WriteFont")
    steps.answerKeyboard(any({ "今天也要甜甜的", "明天再说", "", "第" .. math.random(99) .. "天" }))
  end
end

local function describe()
  settings.open()
  tap("PersonalDetails/userTitle/reviseName")
  waitFor("SettingUserInfoDialog")
  wait(0.6)
  tap(any({ "Sex/Woman", "Sex/Man" }))
  tap(any({ "Age", "Phone", "QQ", "Mail" }) .. "/UserProtocol")
  steps.fill("Age/Input/Label", tostring(math.random(8, 80)))
  steps.fill("QQ/Input/Label", tostring(math.random(99999)))
  back()  -- closes the keyboard
  tap("SettingUserInfoDialog/CloseButton")
end

local function changePicture()
  settings.open()
  tap(("ContentGroup/HeadIcon/HeadIcon%d/ImgNode0"):format(math.random(0, 2)))
  press("随机")
  if math.random(2) == 1 then press("设为头像") end
end

-- ---- settings

local ROWS = {
  "BaseSet/Switch_Music", "BaseSet/Switch_Sound", "BaseSet/Switch_Word", "BaseSet/Switch_Quart", "BaseSet/Switch_CV",
  "PushSet/Switch_Explore", "PushSet/Switch_Cook", "RunSet/Switch_Offline", "RunSet/Switch_GetMenu",
}

local function flip()
  settings.open("系统设置")
  for _ = 1, math.random(4) do tap(any(ROWS) .. "/Switch") end
  if math.random(2) == 1 then settings.close("Setting_SystemDialog") end
end

local function tick()
  settings.open()
  for _ = 1, math.random(3) do tap("SettingDialog/ContentGroup/" .. any({ "Code", "Family" })) end
end

local function redeem()
  settings.open("兑换码")
  steps.answerKeyboard(any({ "xingli", "XINGLI ", "nichts" }))
end

-- ---- ways to log in

local passwords = {}  -- by account name
local function notePassword() passwords[UIUntils.user_Account] = UIUntils.user_Pwd end

local function bindPhone()
  need(not data().phone_bind)
  settings.open("账号设置")
  tap("Setting_AccountDialog/But_CodeGet")
  local phone = "1380000" .. math.random(1000, 9999)
  steps.fill("Setting_BindPhone/Account/AccountInput", phone)
  tap("Setting_BindPhone/But_CodeGet")
  local fields = { "Account/AccountInput", "Pwd/AccountInput", "Code/CodeInput" }
  settings.confirm("Setting_BindPhone", fields, { phone, "secret" .. math.random(99), settings.codeFor(phone) })
end

local function changePassword()
  settings.open("账号设置")
  press("修改密码")
  local phone, password = UserBean.own().gameData.reg_phone, "secret" .. math.random(99)
  tap("Setting_RevisePwd/But_CodeGet")
  wait(1)
  local fields = { "Code/CodeInput", "newPwd/PwdInput", "secPwd/EmailInput" }
  settings.confirm("Setting_RevisePwd", fields, { settings.codeFor(phone), password, password })
end

local function bindService()
  settings.open("账号设置")
  tap("Setting_AccountDialog/Account/" .. any({ "login_qq", "login_wx", "login_wb" }))
end

-- ---- other players on this device

local function logOut()
  notePassword()
  settings.open("退出登录")
  press("是")
  steps.openLogin()
  waitFor("Login/but_Login")
  wait(0.6)
end

local function logInAgain()
  need(UIUntils.loginType == "" or UIUntils.loginType == "DI")  -- who comes through a service has no password here
  local before = UserBean.own():getUserId()
  logOut()
  tap("Login/but_Login")
  home.go()
  expect(UserBean.own():getUserId() == before, "the login dialog leads back to the player who has just logged out")
end

local function playAsVisitor()
  logOut()
  tap("Login/Label_VisitLogin")
  home.go()
end

local function playAsAnother()
  logOut()
  local names = {}
  for name in pairs(passwords) do names[#names + 1] = name end
  local name = any(names)
  steps.fill("Login/Account/AccountInput", name)
  steps.fill("Login/Registor/PwdInput", passwords[name])
  tap("Login/but_Login")
  home.go()
end

-- ---- all deeds

expert.sameFields = {
  "staff", "storage", "gifts", "userData.nick_name", "userData.sign", "userData.gender", "userData.age", "userData.qq",
  "userData.profile_visible", "userData.avatar", "userData.phone_bind", "userData.social_type", "reg_phone", "danmuOn",
  "fireworksOn", "push", "autoOfflineSellOn", "dishToContainerOn", "show",
}
-- The game sends all settings again whenever a dialog with some of them closes.
expert.neverRefuse(UpdateSettingsRequest)

expert.play(function(record) renaming.CARD.set(record, 0) end, {
  { "writes a sign", write },
  { "takes another name", renaming.player },
  { "changes personal details", describe },
  { "changes the picture", changePicture },
  { "flips switches", flip },
  { "ticks boxes", tick },
  { "redeems a code", redeem },
  { "binds a phone", bindPhone },
  { "changes the password", changePassword },
  { "binds a login service", bindService },
  { "logs out and in again", logInAgain },
  { "plays as a visitor", playAsVisitor },
  { "plays as another player", playAsAnother },
  { "comes back later", function() jump(any({ 0.02, 0.2, 25 })) end },
})
