-- options: --player settled
local steps, chat = require("steps"), require("chat")
local MAYOR = 22
steps.keepGuestsAway()
local user = steps.waitForRoom()
local me = user:getUserId()
local function unread() return ChatInter.instance.tipPoint_Chat:getCount() end

-- ---- the latest line on the main screen
wait(10)
local before = unread()
chat.post(MAYOR, { content = "[444444]@" .. user:getNickName() .. " 来喝茶@ca" })
waitFor(function() return unread() == before + 1 end, 12)
wait(1)
expect(Label.plain(textOf("IconInter/chat")):find("镇长奶奶:@", 1, true) == 1, "the main screen shows the latest line")
shot("ticker.png")
local dialog = chat.open()
expect(unread() == before, "after opening the chat, the line that mentions the player isn't counted as unread")

-- ---- writing, with an input method and the clipboard
local function press(key) Input.key(key, true) Input.key(key, false) wait(0) end
tap("SendBar/Input/Label")
Input.composing("da'jia'hao")
wait(0.1)
shot("composing.png", "Keyboard")
press(Key.enter)
expect(find("Keyboard"), "while the input method composes a word, the enter key doesn't close the keyboard")
Input.text("大家好@ha")
press(Key.all) press(Key.copy) press(Key.left) press(Key.home) press(Key.paste)
tap("SendBar/but_Send") -- while the keyboard is open
chat.waitForLines(me, "大家好@ha大家好@ha")
shot("own_line.png") wait(0.1)
expect(find(chat.lastRow() .. "/WordRect/Label/Emoji/ha") and find("Input/Hint"),
  "the sent line has its emoji, and the input is empty")
waitFor(function() return select(2, chat.lastRow()).from_user_id ~= me end, 15)
expect(chat.lines(me) == "大家好@ha大家好@ha", "later polls don't add the player's line again")
hold((chat.lastRow()), 1.2)
expect(dialog.sendBar.label_Input.emojiText:find(" @" .. select(2, chat.lastRow()).from_user_nick, 1, true),
  "a long press on a line adds its writer's name to the input")

local long = "一二三四五六七八九十一二"
chat.say(long) chat.say(long)
expect(chat.lines(me):find(long .. "|" .. long), "the player sees a repeated line twice")
local function copiesIn(channel)
  local poll, copies = GetChatRecRequest(), 0
  poll.channel, poll.requestType = channel, GetChatRecRequest.TYPE_ID
  for _, line in ipairs(server.answerAs(MAYOR, poll).beans) do copies = copies + (line.content:find(long) and 1 or 0) end
  return copies
end
expect(copiesIn(chat.PUBLIC) == 1, "the others get a repeated line once")
chat.showTab(2)
chat.say(long)
expect(copiesIn(chat.FAMILY) == 1, "the family gets a line that the town has had already")
chat.showTab(0)

server.refuseNext(AddChatRecRequest, Response.FAILED)
chat.say("听得见吗？")
steps.waitForToast("测试中的拒绝")
expect(dialog.sendBar.label_Input.emojiText:find("听得见吗？", 1, true), "a refused line stays in the input")
tap("SendBar/but_Send")
waitFor("Input/Hint")

-- ---- reading further up. At the last poll the game's clock was ten minutes ahead of the server's
dragAt(500 - AdaptiveUI.UIScreenWidth / 2, 150, 0, -400)
wait(1.5)
local now = UserBean.getCurrTimeMM()
ServerTime.set(now + 600000)
NetSender.fetchNewLines(chat.PUBLIC, 0, true)
ServerTime.set(now)
wait(0.5)
chat.post(MAYOR, { content = "[444444]还有谁？" })
waitFor("NewMsg", 8)
shot("new_line.png")
tap("NewMsg/Label")
waitFor(function() return not find("NewMsg") and chat.list():isEndPosition() end)

-- ---- a writer is blocked and unblocked, and then banned by the host
local said = chat.lines(MAYOR)
local function expectHidden(isHidden, why)
  waitFor(function() return find("Table") and chat.lines(MAYOR) == (isHidden and "" or said) end, 12)
  expect(chat.lines() ~= "", "the lines of others stay when " .. why)
end
tap(chat.lastRow() .. "/headIcon")
tap("TakeBlock")
steps.answer(true)
expectHidden(true, "the player blocks a writer")
back()
wait(0.5)
chat.close()
chat.open()
expectHidden(true, "the chat is opened again")
NetSender.sendDeleteBlackList({ MAYOR }, nil)
expectHidden(false, "the writer is unblocked")
for _, reason in ipairs { "骂人", "" } do
  overrideSetting("banned_" .. MAYOR, reason)
  expectError("the link was cut")
  server.cutLink()
  expectHidden(reason ~= "", "the server has started again with a ban, or without it")
end

-- ---- the system's tab
chat.showTab(3)
expect(chat.lines() ~= "" and not find("SendBar") and not find("ColorItem_Color3/New"),
  "the system's tab can't be written in, and has no unread lines")
shot("system.png")

-- ---- private
chat.showTab(1)
shot("nobody.png")
tap("NewHead/Add")
waitFor("FriendSelectDialog") wait(0.6)
shot("picker.png")
tap("FriendSelectDialog/Scroll View/Grid/FriendItem")
waitFor("privateChannel/userName2")
local first = dialog.obj_Private.privateShowbean:getUserId()
wait(0.5)
chat.say("在吗@wx")
local rung = 0
function SoundPlayer:Play(clip) if clip == "new_private_msg" then rung = rung + 1 end end
chat.post(first, { channel = chat.PRIVATE, to_user_id = me, content = "在的" })
waitFor(function() return chat.lines() == "在吗@wx|在的" end, 8)
SoundPlayer.Play = nil
expect(rung == 1, "a friend's private line plays the sound once")

local second
for _, friend in ipairs(user:getFriendList()) do if friend:getUserId() ~= first then second = friend:getUserId() end end
chat.post(second, { channel = chat.PRIVATE, to_user_id = me, content = "悄悄话" })
waitFor("Head" .. second .. "/New", 8)
waitFor("ColorItem_Color1/New")
expect(chat.lines() == "在吗@wx|在的", "a line from another friend doesn't change the open conversation")
shot("private.png")
tap("Head" .. second)
waitFor(function() return chat.lines() == "悄悄话" and not find("ColorItem_Color1/New") end)
chat.say(long)
local poll = GetPrivateChatMessageRequest()
poll.fromUserId = me
expect(#server.answerAs(second, poll).beans == 1, "the friend gets a line that the player has also written elsewhere")
chat.post(second, { channel = chat.PRIVATE, to_user_id = me, content = "好" })
waitFor(function() return chat.lines() == "悄悄话|" .. long .. "|好" end, 8)
tap("Head" .. first)
local night = ""
for turn = 1, 25 do
  chat.post(second, { channel = chat.PRIVATE, to_user_id = me, content = "夜谈" .. turn })
  night = night .. "|夜谈" .. turn
  wait(1)
end
waitFor(function() return Chat_Panel_Private.tip_Point_Count == 1 end, 8)
tap("Head" .. second)
-- A long conversation is loaded completely.
waitFor(function() return chat.lines() == "悄悄话|" .. long .. "|好" .. night end, 8)
tap("Head" .. second .. "/Reduce")
waitFor(function() return not find("Head" .. second) and chat.lines() == "在吗@wx|在的" end)

-- ---- over a slow link, the player picks another friend and goes on writing to the first
server.delay(9)
tap("NewHead/Add")
waitFor("FriendSelectDialog") wait(0.6)
tap("FriendSelectDialog/Scroll View/Grid/FriendItem")
wait(6.5)  -- the busy sign has given up
tap("SendBar/Input/Label")
server.delay(0)
waitFor(function() return #Chat_Panel_Private.users == 2 end, 12)
back()
expect(dialog.obj_Private.privateShowbean:getUserId() == first,
  "a late reply doesn't change the open conversation while the player is writing")
tap("Head" .. Chat_Panel_Private.users[2]:getUserId() .. "/Reduce")
waitFor(function() return #Chat_Panel_Private.users == 1 end)

-- ---- a line whose reply is lost, and a file name that leads out of its folder
expectError("连接断开")
server.cutAt(GetPrivateChatMessageRequest)
chat.post(first, { channel = chat.PRIVATE, to_user_id = me, content = "还在吗" })
chat.waitForLines(first, "在的|还在吗", 30)
local result
NetSender.sendDownloadVoice("../userInfo", function(code) result = code end)
steps.waitForToast("无法播放这条语音消息")
expect(result == Callback.FAILED, "a voice message can't name a file outside its folder")

chat.write("只告诉你")
chat.close()
Chat.openPrivateChat(user:getUserInfoBean(second))
waitFor("Head" .. second)
wait(0.5)
expect(find("Input/Hint"), "an unfinished line for one friend isn't in the input for another")
chat.write("你好")
tap("Head" .. first)
wait(0.3)
expect(textOf("SendBar/Input/Label"):find("只告诉你", 1, true),
  "the unfinished line is back with the friend whom it is for")
tap("Head" .. second)
chat.write("")
tap("Head" .. second .. "/Reduce")
waitFor(function() return not find("Head" .. second) end)
tap("SendBar/Input/Label")
waitFor("Keyboard")
type("明天再说")
back()
wait(0.3)
expect(not find("Keyboard") and textOf("SendBar/Input/Label"):find("明天再说", 1, true),
  "the back key closes the keyboard and keeps the unfinished line")
chat.close()
expect(not Chat.isDialogVisible(), "the chat is closed, so it polls more seldom")

-- ---- the window's shape changes
Window.measure(960, 720)
Window.sizeFollowed()
wait(0.1)
chat.open()
expect(textOf("SendBar/Input/Label"):find("明天再说", 1, true),
  "the unfinished line is still there after the window has changed its shape")
expect(ChatDialogInterface.selectedChannel == chat.PRIVATE,
  "the chat opens with the private channel, for which the line was written")
server.delay(2)
server.refuseNext(AddChatRecRequest, Response.FAILED)
tap("SendBar/but_Send")
chat.close()
Window.measure(1600, 900)
Window.sizeFollowed()
steps.waitForToast("测试中的拒绝")
server.delay(0)
chat.open()
expect(textOf("SendBar/Input/Label"):find("明天再说", 1, true),
  "a line that was refused after the chat was closed is in the input again")

chat.showTab(0)
chat.post(MAYOR, { content = "@" .. user:getNickName() .. " 晚安" })
waitFor(function() return chat.lines(MAYOR):find("晚安") end, 8)
wait(0.5)
local kept = PellixStatic.serverArchivePath .. "messageManager_" .. me
Files.remove(kept)
Loop.setPaused(true)
expect(Files.exists(kept),
  "the messages are saved when the game goes into the background, because a phone may end it there")
Loop.setPaused(false)
UIHelp.removeAllNotification(true)  -- as a visit and the end of the game do

-- ---- two players found channels, and the player joins the newer one
local founding = X11610Request()
founding.channelName = "后台"
chat.post(19, { subChannel = server.answerAs(19, founding).channelId, content = "排练改到七点" })
NetSender.send_Channel_Inter(server.answerAs(MAYOR, founding).channelId, "", nil)

-- ---- the game ends before the player has read a friend's line
chat.post(first, { channel = chat.PRIVATE, to_user_id = me, content = "睡了吗" })
waitFor(function() return Chat_Panel_Private.tip_Point_Count == 1 end, 15)
