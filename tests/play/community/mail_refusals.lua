-- options: --player settled
local steps, friends, mailbox = require("steps"), require("friends"), require("mailbox")
steps.keepGuestsAway()
local user = steps.waitForRoom()
waitFor(function() return not find("NotifyMessage") end, 10)
mailbox.open()

-- If the warehouse is full, the mail stays as it is.
mailbox.showTab(1)
local all, crystals = mailbox.types(), user:getCrystals()
server.refuseNext(GetMailRewardRequest, 3)
mailbox.press(2, 2)
steps.waitForToast("道具超出仓库上限，请卖出部分道具")
server.refuseNext(BatchUpdateMailStatusRequest, Response.FAILED)
tap("SysTip/All")
wait(1)
expect(mailbox.types() == all and user:getCrystals() == crystals,
  "refused requests leave mails and crystals as they were")

-- The link breaks while an attachment is claimed. It is paid once, at the latest at the next try.
expectError("the link was cut")
server.cutAt(GetMailRewardRequest)
mailbox.press(2, 2)
steps.waitForToast("登录成功", 20)
wait(11)
if find("Reward") then mailbox.closeReward() end
tap("SysTip/All")
mailbox.closeReward()
expect(NetSender.user:getCrystals() == crystals + 20, "the attachment is paid once")

-- The player has to collect the earnings at a counter before accepting new work there.
mailbox.showTab(2)
local work = user.workBeans[1]
work.agree, work.agree_time = true, UserBean.getCurrTimeMM()
mailbox.press(4, 1)
steps.waitForToast("该打工位正在打工中，暂时无法同意该请求")
work.agree_time = work.agree_time - 7200001
tap("UserTip/All")
waitFor("Tip/textbg")
wait(0.5)
shot("mail_takings.png")
local collected
function NetSender.send_doWork_FinishPlace(row) collected = row end
tap("Tip/But_Big237")
wait(1)
expect(collected == work.furniture_y and mailbox.types():find("4"),
  "the earnings are collected, and the application is still open")
work.agree = false

-- The friend has called the working girl back. "Agree to all" then accepts the other girl, as the counter is free
-- again.
local callOff = X11602Request()
callOff.staffUid = work.staff_uid
expect(server.answerAs(work.from_user_id, callOff).code == Response.SUCCESS,
  "the friend can call the working girl back")
tap("UserTip/All")
mailbox.closeReward()
waitFor(function() return #user.workBeans == 0 end, 10)
expect(mailbox.types() == "12", "both applications are answered, and the gift is still there")

-- Two new players ask for the same girl. The player follows the second one, who gets her instead of the first.
local me = user:getUserId()
local function askForGirl(asker, place)
  local request = SendMailRequest()
  request.mail.type, request.mail.to_user_id = Mail.TYPE_SYSTEM_BORROW_STAFF, me
  request.mail.attachment.staff = server.dataOf(me).staffList[place]
  expect(server.answerAs(asker, request).code == Response.SUCCESS, "player " .. asker .. " may ask for the girl")
end
askForGirl(friends.register("stranger"), 9)
waitFor(function() return mailbox.types() == "3 12" end, 15)
local path = mailbox.row(3)
local friend = friends.register("newfriend")
friends.followAs(me, friend)
askForGirl(friend, 9)
tap(path .. "/button1")
steps.waitForToast("邮件不存在，可能已经被删除")
waitFor(function() return mailbox.types() == "3 12" end, 15)
mailbox.press(3, 1)
mailbox.closeReward()
expect(server.dataOf(me).staffList[9].borrowUserId > 0, "the girl is lent to the friend")

-- The same happens again in the moment before the player agrees to all requests. Only the friend borrows the girl.
askForGirl(friends.register("stranger2"), 8)
waitFor(function() return mailbox.types() == "3 12" end, 15)
local friend2 = friends.register("newfriend2")
friends.followAs(me, friend2)
askForGirl(friend2, 8)
tap("UserTip/All")
wait(1)
expect(mailbox.types() == "12" and not unlikeFields(user.gameData):find("borrow"),
  "the refused request disappears and doesn't count as a loan")
waitFor(function() return mailbox.types() == "3 12" end, 15)
mailbox.press(3, 2)

-- After an answer the next letter moves up and has the same buttons.
for neighbour = 16, 17 do askForGirl(neighbour, neighbour - 6) end
waitFor(function() return mailbox.types() == "3 3 12" end, 15)
steps.tapTwice(mailbox.row(3) .. "/button2")
expect(mailbox.types() == "3 12", "a double tap declines one request, not two")

for _, neighbour in ipairs { 13, 18 } do askForGirl(neighbour, neighbour - 6) end
waitFor(function() return mailbox.types() == "3 3 3 12" end, 15)
wait(0.5)
server.delay(0.12)
local x, y = reach(mailbox.row(3) .. "/button2")
for _ = 1, 3 do
  tapAt(x, y)
  wait(0.43)
end
server.delay(0)
waitFor(function() return mailbox.types() == "12" end, 5)
