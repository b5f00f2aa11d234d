-- options: --player settled
-- The server's pushes, as the player sees them.
local steps = require("steps")
local user = steps.waitForRoom()
local id = user:getUserId()

local function tell(class, fields)
  local push = class()
  for name, value in pairs(fields or {}) do push[name] = value end
  server.tell(push)
end
local function news(kind, content) tell(X11309Response, { type = kind, excontent = content }) end
local function sees(path, words)
  waitFor(function() return find(path) and textOf(path) == words end, 10)
end
local function gone(path) waitFor(function() return not find(path) end, 10) end

-- Toasts and questions. A question is shown after the one before it.
tell(GetTapjoyCurrencyResponse)
steps.waitForToast("店长大人，您的奖励已经发放到邮箱中了哦。")
news(X11309Response.TOAST, "今天天气真好")
steps.waitForToast("今天天气真好")
wait(3)
tell(PushDialogResponse, { content = "今晚十点，小镇停电一小时。", btnText = "知道了" })
news(X11309Response.DIALOG, "来电了。")
sees("Tip/textbg/textLabel", "今晚十点，小镇停电一小时。")
wait(0.5)
shot("push_dialog.png")
tap("Tip/But_Big237")
sees("Tip/textbg/textLabel", "来电了。")
tap("Tip/But_Big237")
gone("Tip")

-- Banners, and the family's news with them.
tell(X11309Response, { type = X11309Response.BANNER, excontent = "花店阿蕾送来了一束花", playerBin = "Icon_Type", frameId = 1 })
sees("NotifyMessage", "花店阿蕾送来了一束花")
wait(1)
shot("push_banner.png")
news(X11309Response.FAMILY_JOINED, "name=x;familyId=7;")
sees("NotifyMessage", "有家族通过了您的加入申请哦~")
expect(user:getFamilyId() == 7, "the player is in the family that has accepted the application")
wait(1)
shot("push_family.png")
news(X11309Response.FAMILY_EXPELLED, "")
sees("NotifyMessage", "您被家族管理踢出了家族，o(╥﹏╥)o~")
expect(user:getFamilyId() == -1 and user:getUserData().quit_family_time > 0, "the expelled player has no family")
gone("NotifyMessage")

-- Rewards, which the server has already added. An unreadable one has no effect.
local crystals = user:getCrystals()
expectError("a reward needs type, id and count")
news(X11309Response.REWARDS, "2_0_5|nonsense")
server.change(id, function(data) data.userData.reward_crystals = data.userData.reward_crystals + 30 end)
news(X11309Response.REWARDS, "2_0_30")
waitFor("Reward")
expect(user:getCrystals() == crystals + 30, "the pushed crystals are added")
wait(1.5)
shot("push_reward.png")
back()
gone("Reward")

-- The game moves to another server, which the player doesn't notice.
local map = MapLayer.getInstance()
tell(MoveToTargetServerResponse, { targetServer = ClientHelper.getInstance().lastConnectServer })
waitFor(function() return NetSender.isReLogining end)
waitFor(function() return not NetSender.isReLogining end)
expect(NetSender.isOnlogin and NetSender.user == user and MapLayer.getInstance() == map,
  "after the move to another server the player is in the same restaurant")

-- After a broken link the game reconnects, knows who has followed the player meanwhile, and explains a refused request.
expectError("the link was cut")
server.cutLink()
local comer, follow = nil, FollowRequest()
for one = 11, 22 do comer = user:isMyFans(one) and comer or one end
follow.friendId = id
expect(not user:isMyFans(comer) and server.answerAs(comer, follow).code == 1000,
  "a neighbour can follow the player while the link is broken")
steps.waitForToast("网络不稳定，与服务器断开连接！")
steps.waitForToast("登录成功")
waitFor(function() return user:isMyFans(comer) end, 20)
user.gameData.storageBlock.addStorageLengthTimes = 0
local full = Response()
full.code = Response.ERROR_NO_STORAGE_SPACE
NetSender.handleErrorCode(full)
tap("Tip/But_Big237")
waitFor("GoodShelfUpgradeDialog")
expect(find("GoodShelf"), "the offer to enlarge the store leads to the store")
agree()

-- When the server throws all players out, the player sees the reason first, and after the next login the rewards from
-- before.
tell(GMKickAllPlayerResponse, { codeInfo = "小镇要打扫了，请稍后再来。" })
sees("Tip/textbg/textLabel", "小镇要打扫了，请稍后再来。")
wait(3)
expect(NetSender.isOnlogin, "the player isn't logged out before agreeing")
news(X11309Response.REWARDS, "2_0_30")
tap("Tip/But_Big237")
steps.openLogin()
if not UILoading.getInstance() then tap("Login/but_Login") end
waitFor("Reward", 60)
