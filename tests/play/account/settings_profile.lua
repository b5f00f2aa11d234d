-- options: --player settled
-- The player's sign, name and details, and codes for rewards.
local steps, settings = require("steps"), require("settings")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local function kept() return server.dataOf().userData end
user:setSign("")
settings.open()
expect(textOf("Summary/userName2") == "...", "without a sign the settings show \"...\"")
shot("settings_empty.png")

local sign = ("今天也要甜甜的。"):rep(12)
tap("Summary/WriteFont")
steps.answerKeyboard(sign)
waitFor(function() return textOf("Summary/userName2") == sign end)
tap("Summary/WriteFont")
steps.tapTwice("Keyboard/Done")
expect(find("SettingDialog"), "a double tap on the keyboard's 确定 leaves the settings open")
expect(kept().sign == sign, "the server has stored the sign")
shot("settings_sign.png")
for _, changed in ipairs({ "明天再说", sign }) do
  tap("Summary/WriteFont")
  steps.answerKeyboard(changed)
  waitFor(function() return textOf("Summary/userName2") == changed end)
end
tap("Summary/WriteFont")
expect(PellixVexaInput.Instance.keyboard:text() == sign, "the keyboard begins with the player's last sign")
back()

-- ---- codes
local function redeem(code)
  steps.press("兑换码")
  steps.answerKeyboard(code)
end
local cards = user:getItemSum(Statics.TYPE_CONSUMABLE, 24)
redeem(" xingli")
waitFor("Reward")
expect(user:getItemSum(Statics.TYPE_CONSUMABLE, 24) == cards + 1, "the code has brought a card for a new name")
wait(2)
back()
settings.waitUntilClosed("Reward")
redeem("XINGLI")
steps.waitForToast("兑换码不存在或已被使用！")

-- ---- the name: a change costs a card, or crystals if there is none
tap("PersonalDetails/userTitle/reviseName")
local function rename(name)
  steps.press("更改")
  steps.press("是")
  steps.answerKeyboard(name)
end
rename("一二三四五六七八")
steps.waitForToast("名字不能超过七个汉字或14个字符哦~")
for left = cards, 0, -1 do rename("草莓店长" .. left) end
waitFor(function() return textOf("Name/Input/userName") == "草莓店长0" end)
steps.onBothSides(function(data) data.userData.reward_crystals, data.userData.bought_crystals = 310, 0 end)
rename("一二三四五六七")
waitFor(function() return kept().nick_name == "一二三四五六七" and user:getCrystals() == 10 end)
steps.press("更改")
expect(waitFor("Tip") and not PellixVexaInput.Instance.keyboard,
  "10 crystals aren't enough for a new name, so no keyboard opens")
steps.press("确定")
settings.waitUntilClosed("Tip")

-- ---- the details. The dialog closes only once they are saved
local dialog = "SettingUserInfoDialog"
local wasWoman = user:getUserData().gender == 1
tap(wasWoman and "Sex/Woman" or "Sex/Man")
tap("Phone/UserProtocol")
steps.fill("QQ/Input/Label", "20270310")
for _, case in ipairs { { "十八", "", "年龄请填写数字哦~" }, { "18", "lili@", "邮箱格式错误，请重新输入" } } do
  steps.fill("Age/Input/Label", case[1])
  steps.fill("Mail/Input/Label", case[2])
  tap(dialog .. "/CloseButton")
  steps.waitForToast(case[3])
end
steps.fill("Mail/Input/Label", "strawberry.shortcake@sweets.example.org")
server.refuseNext(SetProfileRequest, 1001)
back() -- closes the keyboard
back()
steps.waitForToast("测试中的拒绝")
wait(3)
shot("details.png")
settings.close(dialog)
local saved = kept()
expect(saved.age == 18 and saved.qq == "20270310" and saved.email == "strawberry.shortcake@sweets.example.org",
  "the server has stored age and addresses")
expect(saved.profile_visible == "11100" and saved.gender == (wasWoman and 0 or 1),
  "the server has stored gender and ticks: the addresses are hidden until the player ticks them")

-- The callback of the details is called when their dialog is closed.
local closed = false
Settings.editProfile(function() closed = true end)
settings.close(dialog)
expect(closed, "the callback of the details is called when their dialog closes")
