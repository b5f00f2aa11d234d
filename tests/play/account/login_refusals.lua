-- Each refused login shows its own text and leaves the player at the dialog. The next try succeeds.
local steps = require("steps")
overrideSetting("banned_10021002100", "偷吃蛋糕") -- a mistyped number, which must not keep others out
steps.acceptFirstDialogs()
steps.openLogin()
wait(0.5)
shot("login.png")
tap("Login/but_Reg")
wait(0.5)
shot("register.png")
tap("Reg/close")

local taken = X10101Request()
taken.phone, taken.password = "lilian", "sweet.tooth"
local id = server.answerAs(0, taken).bean:getUserId()
tap("Login/but_Reg")
steps.fill("Reg/Account/AccountInput", "lilian")
steps.fill("Reg/Registor/PwdInput", "another")
tap("Reg/UserProtocol")
tap("Reg/RegBut")
steps.waitForToast("用户重复")
tap("Reg/close")

tap("Login/but_Login")
steps.waitForToast("请输入手机号")
steps.fill("Login/Account/AccountInput", " lilian ")
steps.fill("Login/Registor/PwdInput", "sweet.tooth")
local complaint
function JniInteface:sendFeedback(text) complaint = text end
for place, case in ipairs {
  { "banned_" .. id, "偷吃蛋糕", "", "该账号因为违规已经被封禁，封禁原因：偷吃蛋糕", "联系GM" },
  { "maintenance", "一小时", "", "服务器维护中，预计一小时后重新开启，请耐心等待。", "确定" },
  { "min_version", "20000", "0", "当前游戏版本【11121】太低，已经停用，是否立刻更新至最新版本【20000】？", "否" },
} do
  local setting, refusing, usual, words, button = table.unpack(case)
  overrideSetting(setting, refusing)
  tap("Login/but_Login")
  wait(0.5)
  if place == 1 then shot("banned.png") end
  steps.answerQuestion(words, button)
  overrideSetting(setting, usual)
end
expect(complaint == "我的账号（lilian）被错误地封停了", "a banned player can send a complaint")

server.refuseNext(X10102Request, Response.ERROR_UNKNOWN)
tap("Login/but_Login")
steps.waitForToast("测试中的拒绝") -- the text that the server has sent
server.refuseNext(X10101Request, Response.ERROR_UNKNOWN)
tap("Login/Label_VisitLogin")
wait(3)
steps.waitForToast("测试中的拒绝")

-- No server is found.
local client = ClientHelper.getInstance()
function ClientHelper:initLinkLogin() end
client.serverList = {}
tap("Login/but_Login")
steps.waitForToast("无法连接服务器，请重试。")
tap("Login/close")
UICover.instance:doReady()
wait(4)
expect(textOf("Cover/Sprite"):find("^正在连接二次元"), "without a server the cover keeps trying to connect")
shot("no_server.png")
tap("Cover/bg")
expect(not find("Login"), "a tap on the cover opens no login before a server is found")
ClientHelper.initLinkLogin = nil

-- The server has moved since the game has found it, and the new one doesn't answer.
steps.openLogin()
overrideSetting("move_to", "192.0.2.1:6000:6002")
local asked
function ClientHelper:pingIp(other, done)
  if other.Host ~= "192.0.2.1" then return ClientHelper.original.pingIp(self, other, done) end
  asked = true
  done(false)
end
steps.fill("Login/Account/AccountInput", "lilian")
steps.fill("Login/Registor/PwdInput", "sweet.tooth")
tap("Login/but_Login")
steps.waitForToast("小镇搬到了新的服务器，但是它没有回应，请稍后再试。")
expect(asked, "the game has tried to reach the new server")
overrideSetting("move_to", "")
tap("Login/but_Login")
expect(steps.waitForRoom():getUserId() == id, "the next login succeeds")

-- The link breaks because of the server's maintenance, and the player is told so.
overrideSetting("maintenance", "一小时")
expectError("the link was cut")
server.cutLink()
waitFor("Tip", 10)
steps.answerQuestion("服务器维护中，预计一小时后重新开启，请耐心等待。", "确定")
waitFor("Cover/bg")

-- A visitor whose account is blocked gets to the dialog, where other accounts can log in.
overrideSetting("maintenance", "")
steps.openLogin()
tap("Login/Label_VisitLogin")
local visitor = steps.waitForRoom():getUserId()
overrideSetting("banned_" .. visitor, "偷吃蛋糕")
expectError("连接断开")
NetSender.linkBreak(0, nil)
steps.openLogin()
steps.answerQuestion("封禁原因：偷吃蛋糕", "确定")
tap("Cover/bg")
waitFor("Login")

-- While the reply to a visitor's login is pending, the player logs in with a registered account.
server.delay(12)
tap("Login/Label_VisitLogin")
wait(11)
steps.fill("Login/Account/AccountInput", "lilian")
steps.fill("Login/Registor/PwdInput", "sweet.tooth")
tap("Login/but_Login")
server.delay(0)
expect(steps.waitForRoom():getUserId() == id, "the later login with an account counts, not the visitor's")

-- The visitor's restaurant no longer exists. The reply is so slow that the player taps once more.
server.answerAs(visitor, X10116Request())
NetSender.sendLogout(false, nil)
steps.openLogin()
server.delay(12)
tap("Login/Label_VisitLogin")
wait(10.5)
tap("Login/Label_VisitLogin")
steps.answerQuestion("已经没有你的餐厅", false)
wait(13)
expect(not find("Tip"), "the game asks only once whether to open a new restaurant")
