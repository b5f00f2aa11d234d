-- options: --player settled
-- Emoji, a voice message, red packets and a request for pieces, from the bar for writing.
local steps, chat, family = require("steps"), require("chat"), require("family")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local toasts = {}
UIHelp.showToast = function(text) toasts[#toasts + 1] = text end
local function lastToast() return table.remove(toasts) end
chat.open()
tap("SendBar/but_Send")
expect(lastToast() == "先写点什么吧~", "an empty line isn't sent")

-- ---- emoji

tap("SendBar/Emoji")
wait(0.6)
local cells = EmojiDialog.getInstance().gridAdapter:getDataList()
for _, cell in ipairs(cells) do expect(cell.key ~= "@zs", "the currencies aren't among the emoji") end
shot("emoji.png")
local first = cells[1].key
tap("UIGrid/Item")
wait(0.6)
tap("SendBar/but_Send")
wait(1.5)
expect(chat.lines(user:getUserId()):find(first, 1, true), "the chosen emoji is sent")

-- ---- speaking

hold("SendBar/but_Voice", 0.2)
expect(lastToast() == "没有找到可用的录音设备", "without a microphone the player is told so")
steps.plugInMicrophone()
hold("SendBar/but_Voice", 0.6)
expect(lastToast() == "语音太短，无法识别", "a message of half a second is refused as too short")
wait(0.6)
hold("SendBar/but_Voice", 3.5, function()
  expect(textOf("Rect/Label") == "录音中...剩余7秒", "the remaining seconds are shown while the player speaks")
end)
wait(0.8)
local row, line = chat.lastRow(ChatRecordBean.TYPE_USER_VOICE)
expect(line.voice_sec == 3 and math.abs(RecordDrive.recordDataLength - 28000) < 1000,
  "three and a half seconds are recorded, and listed as 3")
local recorder, loudest = RecordDrive.getInstance(), 0
local music = MusicPlayer.getInstance().audioSource
for _ = 1, 2 do  -- the second message interrupts the first
  NetSender.sendDownloadVoiceChat(line, nil)
  for _ = 1, 20 do
    wait(0.1)
    loudest = math.max(loudest, recorder:GetAveragedVolume())
  end
end
expect(not music:playing(), "the music is silent while a voice message is played")
wait(2)
expect(music:playing(), "the music goes on after the voice message")
expect(recorder.clip.name == "playRecordClip" and loudest > 0.001, "the voice message from the server can be heard")
hold("SendBar/but_Voice", 11)
wait(1)
expect(select(2, chat.lines(user:getUserId()):gsub("|", "")) == 2
  and select(2, chat.lastRow(ChatRecordBean.TYPE_USER_VOICE)).voice_sec == 10,
  "a voice message that reaches the limit of ten seconds is sent once")
local said = chat.lines(user:getUserId())
hold("SendBar/but_Voice", 4, function()
  Loop.setPaused(true)
  expect(#music:lastPlayed(256) == 0, "the game is silent during a phone call")
  wait(1.5)
  Loop.setPaused(false)
end)
wait(1)
expect(chat.lines(user:getUserId()) == said and not find("RecordDrive"),
  "a recording that a phone call interrupts isn't sent")
expect(#music:lastPlayed(256) == 256, "the music goes on after the phone call")
hold("SendBar/but_Voice", 2.5, function()
  wait(1.5)
  back()
  wait(0.5)
  expect(not find("RecordDrive") and not find("Tip"),
    "the back key cancels a recording, without the question about leaving")
end)
hold("SendBar/but_Voice", 2, function()
  wait(1.5)
  UIHelp.removeAllNotification(true) -- a visit or a broken link does the same
end)
chat.open()
expect(chat.lines(user:getUserId()) == said, "a recording isn't sent if the chat closes meanwhile")
for _ = 1, 2 do recorder:StartRecord() end  -- as when two fingers press the button
wait(0.6)
shot("recording.png")
recorder:StopRecord()
wait(0.6)
expect(not find("RecordDrive"), "the countdown disappears when the recording ends")

local clips = PellixStatic.mainArchivePath .. "voice/"
expect(Files.exists(clips .. line.content .. ".wav"), "a voice message is stored after it was played")
for turn = 1, 200 do NetSender.keepClip("chat_" .. turn, { 1 }) end
expect(#Files.list(clips) == 200 and not Files.exists(clips .. line.content .. ".wav"),
  "the oldest voice messages are deleted when there are more than 200")

-- ---- a red packet in the family

local public = find("ColorItem_Color0"):worldPosition()
chat.showTab(2)
chat.showChannel(3)
hold("SendBar/but_Voice", 1.5, function()
  touchDown(1, public.x, public.y)
  touchUp(1, public.x, public.y)
end)
wait(1)
expect(chat.lines(user:getUserId()) == said,
  "a voice message for the family isn't sent to the town when another finger taps the public tab")
chat.showTab(2)
expect(chat.lastRow(ChatRecordBean.TYPE_USER_VOICE), "a voice message goes to the channel where it was begun")
chat.showChannel(0)
tap("SendBar/but_HB")
wait(0.6)
local dialog = find("HongBaoDialog/Send"):parent():get(HongBaoDialog)
local function send(page, count, price)
  dialog.iconTable:setShowItemIndex(page)
  dialog.input_Count:setText(count)
  dialog.input_Price:setText(price)
  wait(0.2)
  if count == "5" and price == "60" then shot("packet.png") end
  tap("HongBaoDialog/Send")
end
for _, case in ipairs({
  { 0, "5x", "2", "红包数量过少，无法发送红包。" }, { 0, "101", "2", "红包数量过多，无法发送红包。" },
  { 0, "5", "", "单个红包钻石不可少于2钻石。" }, { 0, "5", "101", "单个红包钻石数量不可大于100钻石。" },
  { 0, "100", "100", "可用钻石不足，红包只能使用送礼钻石哦~" }, { 1, "5", "9", "总钻石数不能少于10个" },
  { 1, "100", "10001", "总红包钻石数量不可大于10000钻石。" }, { 1, "50", "5001", "平均红包钻石数量不可大于100钻石。" },
}) do
  send(case[1], case[2], case[3])
  expect(lastToast() == case[4], case[4])
end
local crystals = user:getCrystals()
send(1, "5", "60")
wait(1)
expect(user:getCrystals() == crystals - 60, "the red packet is paid once")
row, line = chat.lastRow(ChatRecordBean.TYPE_USER_HONGBAO)
for _, member in ipairs({ 22, 19, 18 }) do
  local grab = QiangHongbaoRequest()
  grab.id = line.id
  server.answerAs(member, grab)
end
tap("T_HB")
waitFor("HongbaoShowDialog")
wait(0.6)
expect(user:getCrystals() == crystals - 60 + tonumber(textOf("HongbaoShowDialog/Crystal")),
  "the player gets the share that the window shows")
shot("share.png")
tap("GetRewardDetails")
waitFor("Chat_HongBaoListDialog/Info")
wait(0.6)
expect(textOf("Chat_HongBaoListDialog/Count") == "共60" and not find("LuckKing"),
  "the luckiest player isn't marked before the packet is empty")
local buttons = 0
for _, row in ipairs(find("Chat_HongBaoListDialog/Scroll View/Grid"):get(GridAdapter):getTransList()) do
  if row.node:child("Button"):active() then buttons = buttons + 1 end
end
expect(buttons == 3, "the list of shares has a button for visiting each player except the player's own line")
shot("takers.png")
tap("Chat_HongBaoListDialog/CloseButton")
wait(0.6)
expect(find("T_HB/Opened"), "the red packet is shown as opened")
tap("T_HB")
waitFor("Chat_HongBaoListDialog/Info")
wait(0.6)
tap("Chat_HongBaoListDialog/CloseButton")
wait(0.6)

-- ---- asking for pieces

chat.showChannel(1)
tap("SendBar/but_At")
waitFor("ChatRequestPieceDialog")
wait(0.6)
local picker = find("BottomWord"):parent():get(ChatRequestPieceDialog)
tapOn(picker.grid:getTransList()[2].node)
local girl = picker.grid:getDataList()[2].bean.id
shot("pieces.png")
tap("ChatRequestPieceDialog/But_Big237")
wait(1)
line = select(2, chat.lastRow(ChatRecordBean.TYPE_FAMILY_STAFF_CHIP))
expect(line.staffChipId == girl and line.content == "求助" and line.staffChipWantCount > 0,
  "the request asks for pieces of the chosen girl")

-- ---- the link breaks while the family's lines are loaded, and after the reconnect the player is in another family

chat.showChannel(0)
local MAYOR, CLOCKMASTER, me, old = 22, 17, user:getUserId(), user:getFamilyId()
chat.post(CLOCKMASTER, { channel = chat.FAMILY, content = "我们这儿有热可可" })
chat.post(MAYOR, { channel = chat.FAMILY, content = "早点休息" })
waitFor(function() return chat.lines(MAYOR):find("早点休息") end, 8)
chat.write("只说给你们听")
expectError("the link was cut")
server.cutAt(GetChatRecRequest)
NetSender.sendGetFamilyChatRecord(old, GetChatRecRequest.TYPE_ID, 0, 0, 0)
waitFor(function() return NetSender.isReLogining end)
steps.requestAs(MAYOR, X12112Request, { familyId = old, memberUserId = me })
server.change(me, function(data) data.userData.quit_family_time = 0 end)
steps.requestAs(me, X12106Request, { familyId = server.dataOf(CLOCKMASTER).userData.familyId })
jump(0.02)
waitFor(function() return chat.lines(CLOCKMASTER):find("热可可") end, 20)
expect(not chat.lines():find("早点休息"),
  "the chat shows the new family's lines, also older ones, and none of the old family's")
local function written() return textOf("SendBar/Input/Label") or "" end
expect(not written():find("只说给你们听"), "an unfinished line for the old family isn't in the input for the new one")
chat.close()
chat.open()
chat.showTab(2)
expect(not written():find("只说给你们听"), "opening the chat again doesn't bring back the line for the old family")
