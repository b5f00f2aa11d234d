-- options: --now "2027-03-11 19:30"
-- A Thursday and a Friday evening on a server that wants real names.
local steps = require("steps")
steps.keepGuestsAway()
overrideSetting("certification", "on")
local minor, adult = "110105201501010017", "11010519491231002X"

local function certify(name, number)
  steps.fill("CertificationDialog/name/PwdInput", name)
  steps.fill("CertificationDialog/number/EmailInput", number)
  tap("CertificationDialog/But_Big237")
end
local function logIn()
  waitFor(function() return not NetSender.isOnlogin and not find("LoadingScene") end)
  wait(1)
  if not find("Login") then steps.openLogin() end
  steps.fill("Login/Account/AccountInput", "lilian")
  steps.fill("Login/Registor/PwdInput", "sweet.tooth")
  tap("Login/but_Login")
end

steps.acceptFirstDialogs()
waitFor("Cover/Start", 15)
NetSender.sendRegister(0, "lilian", "sweet.tooth", "", "", "", "", "", function() end)
logIn()
waitFor("CertificationDialog")
wait(3)
shot("certification.png")
NetSender.sendSetNickName("偷跑的店长", 0, function() end)
steps.waitForToast("功能被禁")
steps.tapNode(UIHelp.getNotifyArray()[2].c.node)
steps.waitForToast("未实名认证无法进入游戏")

logIn()
waitFor("CertificationDialog")
wait(1)
server.delay(8)
certify("王小甜", minor:sub(1, 17) .. "0")
wait(0.5)
expectError("连接断开")
server.cutLink()
waitFor(function() return not find("CertificationDialog") end, 10)
wait(0.1)
expect(not UILoading.getInstance(), "no busy sign stays on the cover for a reply that can't come any more")
server.delay(0)

logIn()
waitFor("CertificationDialog")
wait(1)
server.delay(8)
steps.tapNode(UIHelp.getNotifyArray()[2].c.node)
wait(1)
expect(not NetSender.isOnlogin,
  "closing the form for the real name logs the player out at once, however slow the link is")
server.delay(0)

logIn()
for _, case in ipairs {
  { "王小甜", minor:sub(1, 14), "请输入正确的身份证号码。" },
  { "王", minor, "请输入正确的姓名。" },
  { "王小甜", minor:sub(1, 17) .. "0", "请输入正确的身份证号码。" },
} do
  certify(case[1], case[2])
  steps.waitForToast(case[3])
end
certify("王小甜", minor)
wait(3)
shot("too_early.png")
steps.answerQuestion("每日20时至21时", "确定")

jump(0.5)
logIn()
steps.answerQuestion("每日20时至21时", "确定")
overrideSetting("holidays", "2027-03-11,2027-10-01")
logIn()
steps.waitForRoom()
NetSender.sendLogout(false, nil)
waitFor("Cover/Start")

jump(24)
logIn()
local id = steps.waitForRoom():getUserId()
jump(0.25)
NetSender.sendLogout(false, nil)
waitFor("Cover/Start")
server.change(id, function(data)
  expect(data.baseBlock.cumulativeOnlineTime // 60000 == 15, "the server counts how long a minor has played")
  data.baseBlock.cumulativeOnlineTime = 3600001
end)
logIn()
steps.answerQuestion("时间过长，是否重新认证？", "我已成年")
expect(waitFor("CertificationDialog") and textOf("CertificationDialog/Tip") == Lan.certification[9],
  "after the yes to \"I am an adult\" the form asks for the real name once more")
certify("王小甜", adult)
steps.waitForRoom()
