-- options: --player settled
-- Lines from before are shown before the server has replied. Lines that the family has written meanwhile are loaded
-- completely, and so are those that the player has written on another device. Then both kinds of files are damaged for
-- the next start.
local steps, chat = require("steps"), require("chat")
local MAYOR, ACTRESS = 22, 19
local plea = chat.post(ACTRESS, { channel = 1, subChannel = 1, content = "谁有樱桃的碎片？" }).id
chat.post(MAYOR, { channel = 1, content = "@" .. server.dataOf(1001).userData.nick_name .. " 明天来喝茶吧" })
for turn = 1, 12 do chat.post(turn % 2 == 0 and MAYOR or ACTRESS, { channel = 1, content = "闲聊" .. turn }) end
local friend = server.dataOf(1001).chatList[1]
chat.post(1001, { channel = 2, to_user_id = friend, content = "换了手机" })
chat.post(friend, { channel = 2, to_user_id = 1001, content = "真好看" })
local poll = GetPrivateChatMessageRequest()
poll.fromUserId = friend
local sent = server.answerAs(1001, poll).beans
poll.lastMessageTime = sent[#sent].time
server.answerAs(1001, poll)  -- the other device has loaded the lines now
local joining = X11612Request()
joining.channelId = 10001
expect(server.answerAs(1001, joining).code == 1000, "the player joins the actress's channel on the other device")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local me = user:getUserId()
wait(12)
expect(MessageManager.Channel_Public_System_NewCount == 0,
  "lines that the player has read aren't unread after a new start")
expect(Chat_Panel_Private.tip_Point_Count == 1, "a friend's line that the player hasn't read is unread after a new start")
server.delay(3)
local dialog = chat.open()
expect(chat.lines(me):find("大家好@ha", 1, true), "the public channel shows the lines of the last start")
chat.showTab(1)
expect(chat.lines() == "在吗@wx|在的|还在吗|睡了吗" and #Chat_Panel_Private.users == 1,
  "the stored private conversation is shown before the server has replied")
local session = ChatSessionBean.sessionIdOf(me, dialog.obj_Private.privateShowbean:getUserId())
server.delay(0)
waitFor(function() return chat.lines() == "在吗@wx|在的|还在吗|睡了吗|换了手机|真好看" end, 5)
expect(Chat_Panel_Private.tip_Point_Count == 0, "the friend's line is read once the player sees it")

chat.showTab(0)
chat.extend()
tap("Grid/10001")
chat.waitForLines(ACTRESS, "进入了该频道|排练改到七点")

chat.showTab(2)
expect(textOf("NewMsg") == "有人@了我" and find("NewMsg/Arrow"):scale().y < 0,
  "the family's tab offers to scroll up to the line that mentions the player")
shot("named.png")
tap("NewMsg/Label")
waitFor(function() return not find("NewMsg") end)
expect(MessageManager.getChannel(1, 1):isHasNewMsg(), "the family's channel for help is marked as having new lines")
chat.showChannel(1)
expect(select(2, chat.lastRow()).id == plea, "the family's request for help is the last line of its channel")
chat.close()
agree()

for _, path in ipairs { PellixStatic.serverArchivePath .. "messageManager_" .. me, PellixStatic.mainArchivePath .. me .. "/chat/private/" .. session } do
  Files.write(path, "if then if then if then if then")
end
