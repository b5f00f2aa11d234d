-- The server's running text, the page of notices, and the requests of the message board.
local steps = require("steps")
local user = steps.enterRestaurant()

local function broadcast(text, passes)
  local push = ServerBroadcastResponse()
  push.notice, push.cycleTime = text, passes
  ServerNotice.addNotice(push)
end
broadcast("今晚八点，港口放烟花！", 2)
broadcast("带上你的猫。", 0)
local line = ServerNotice.instance
expect(line.node:get(Panel):clipping(), "the running text is cut off at the ends of its band")
wait(6)
shot("running_line.png")
line.speed = 100
waitFor(function() return line.loopTimes == 1 end)
expect(textOf("ServerNotice") == "今晚八点，港口放烟花！", "the second text waits until the first has passed twice")
waitFor(function() return textOf("ServerNotice") == "带上你的猫。" end)
waitFor(function() return not find("ServerNotice") end)
for number = 0, 30 do broadcast("第" .. number .. "条", 1) end
local waiting = ServerNotice.instance.broadCastList
expect(#waiting == 20 and waiting[1].notice == "第11条", "of too many texts the newest 20 are kept")
ServerNotice.instance.speed = 1000
waitFor(function() return not find("ServerNotice") end, 10)

local notices, read = {}, 0
for place, title in ipairs({ "钟楼检修", "港口集市开张", "雨天路滑" }) do
  local notice = NoticeBean()
  notice.title, notice.date = title, UserBean.getCurrTimeMM()
  notice.content = "亲爱的店长：\n这是铃铃写的第" .. place .. "条公告，贴在钟楼下面的告示板上，路过的时候请看一看，看完记得回店里做甜品。"
  notices[place] = notice
end
UIHelp.showNoticeDialog(notices, function() read = read + 1 end)
wait(1)
expect(find("NoticeDialog/textbg"):childCount() == 11, "the page has three notices and two lines between them")
shot("notice_sheet.png")
tap("NoticeDialog/But_Big237")
wait(1)
expect(read == 1 and not find("NoticeDialog"), "closing the page calls the callback once")

-- A neighbour writes on the board; the player answers, and deletes the line.
local written = SendMessageRequest()
written.msg.toUserId, written.msg.content = user:getUserId(), "蛋糕真好吃"
server.answerAs(12, written)
NetSender.sendGetMessage(user:getUserId(), true, nil, function(board) user:addMessageList(board) end)
waitFor(function() return #user.messageBean.messageList == 1 end)
local message = user.messageBean.messageList[1]
local function answer() NetSender.sendSendMessage(message, "谢谢", nil, 12, 0, 0, 0, false, "", true, false) end
server.refuseNext(SendMessageRequest, 101)
answer()
steps.waitForToast("该玩家不允许留言哦~")
expect(message.reply == "", "a refused answer isn't shown")
answer()
steps.waitForToast("发送成功")
expect(message.reply == "谢谢", "the message has the accepted answer")
NetSender.sendRemoveMessage(message.uuid, nil)
steps.waitForToast("删除成功")
expect(#user.messageBean.messageList == 0, "the deleted message is gone")
