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
expect(lastToast() == "先写点什么吧~", "there is nothing to send")

-- ---- emoji

tap("SendBar/Emoji")
wait(0.6)
local cells = EmojiDialog.getInstance().gridAdapter:getDataList()
for _, cell in ipairs(cells) do expect(cell.key ~= "@zs", "currencies are no emoji") end
shot("emoji.png")
local first = cells[1].key
tap("UIGrid/Item")
wait(0.6)
tap("SendBar/but_Send")
wait(1.5)
expect(chat.lines(user:getUserId()):find(first, 1, true), "the picked one is sent")

-- ---- speaking

hold("SendBar/but_Voice", 0.2)
expect(lastToast() == "没有找到可用的录音设备", "no microphone is a plain message")
steps.plugInMicrophone()
hold("SendBar/but_Voice", 0.6)
expect(lastToast() == "语音太短，无法识别", "too short")
wait(0.6)
hold("SendBar/but_Voice", 3.5, function() expect(textOf("Rect/Label") == "录音中...剩余7秒", "it counts down") end)
wait(0.8)
local row, line = chat.lastRow(ChatRecordBean.TYPE_USER_VOICE)
expect(line.voice_sec == 3 and math.abs(RecordDrive.recordDataLength - 28000) < 1000, "three and a half seconds")
local recorder, loudest = RecordDrive.getInstance(), 0
local music = MusicPlayer.getInstance().audioSource
for _ = 1, 2 do  -- the second message interrupts the first
  NetSender.sendDownloadVoiceChat(line, nil)
  for _ = 1, 20 do
    wait(0.1)
    loudest = math.max(loudest, recorder:GetAveragedVolume())
  end
end
expect(not music:playing(), "the music waits for the last line")
wait(2)
expect(music:playing(), "and goes on after it")
expect(recorder.clip.name == "playRecordClip" and loudest > 0.001, "it comes back from the server with its sound")
hold("SendBar/but_Voice", 11)
wait(1)
expect(select(2, chat.lines(user:getUserId()):gsub("|", "")) == 2 and select(2, chat.lastRow(ChatRecordBean.TYPE_USER_VOICE)).voice_sec == 10, "at the limit it is sent once")
local said = chat.lines(user:getUserId())
hold("SendBar/but_Voice", 4, function()
  Loop.setPaused(true)
  expect(#music:lastPlayed(256) == 0, "it is quiet while he is on the phone")
  wait(1.5)
  Loop.setPaused(false)
end)
wait(1)
expect(chat.lines(user:getUserId()) == said and not find("RecordDrive"), "and nobody hears what he says there")
expect(#music:lastPlayed(256) == 256, "the music is heard again")
hold("SendBar/but_Voice", 2.5, function()
  wait(1.5)
  back()
  wait(0.5)
  expect(not find("RecordDrive") and not find("Tip"), "the back key gives it up")
end)
hold("SendBar/but_Voice", 2, function()
  wait(1.5)
  UIHelp.removeAllNotification(true) -- a visit or a broken link does the same
end)
chat.open()
expect(chat.lines(user:getUserId()) == said, "nor is half a line sent")
for _ = 1, 2 do recorder:StartRecord() end  -- as when two fingers press the button
wait(0.6)
shot("recording.png")
recorder:StopRecord()
wait(0.6)
expect(not find("RecordDrive"), "no countdown stays")

local clips = PellixStatic.mainArchivePath .. "voice/"
expect(Files.exists(clips .. line.content .. ".wav"), "what he has heard is kept")
for turn = 1, 200 do NetSender.keepClip("chat_" .. turn, { 1 }) end
expect(#Files.list(clips) == 200 and not Files.exists(clips .. line.content .. ".wav"), "until many have come since")

-- ---- a red packet in the family

local public = find("ColorItem_Color0"):worldPosition()
chat.showTab(2)
chat.showChannel(3)
hold("SendBar/but_Voice", 1.5, function()
  touchDown(1, public.x, public.y)
  touchUp(1, public.x, public.y)
end)
wait(1)
expect(chat.lines(user:getUserId()) == said, "a second finger on another tab doesn't let the town hear it")
chat.showTab(2)
expect(chat.lastRow(ChatRecordBean.TYPE_USER_VOICE), "a spoken line goes to the channel where it was begun")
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
expect(user:getCrystals() == crystals - 60, "it is paid once")
row, line = chat.lastRow(ChatRecordBean.TYPE_USER_HONGBAO)
for _, member in ipairs({ 22, 19, 18 }) do
  local grab = QiangHongbaoRequest()
  grab.id = line.id
  server.answerAs(member, grab)
end
tap("T_HB")
waitFor("HongbaoShowDialog")
wait(0.6)
expect(user:getCrystals() == crystals - 60 + tonumber(textOf("HongbaoShowDialog/Crystal")), "he gets the share that he sees")
shot("share.png")
tap("GetRewardDetails")
waitFor("Chat_HongBaoListDialog/Info")
wait(0.6)
expect(textOf("Chat_HongBaoListDialog/Count") == "共60" and not find("LuckKing"), "nobody is the luckiest before it is empty")
local buttons = 0
for _, row in ipairs(find("Chat_HongBaoListDialog/Scroll View/Grid"):get(GridAdapter):getTransList()) do
  if row.node:child("Button"):active() then buttons = buttons + 1 end
end
expect(buttons == 3, "he can visit the others, but not himself")
shot("takers.png")
tap("Chat_HongBaoListDialog/CloseButton")
wait(0.6)
expect(find("T_HB/Opened"), "it shows as opened")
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
expect(line.staffChipId == girl and line.content == "求助" and line.staffChipWantCount > 0, "for the girl he has picked")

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
family.deedOf(MAYOR, X12112Request, { familyId = old, memberUserId = me })
server.change(me, function(data) data.userData.quit_family_time = 0 end)
family.deedOf(me, X12106Request, { familyId = server.dataOf(CLOCKMASTER).userData.familyId })
jump(0.02)
waitFor(function() return chat.lines(CLOCKMASTER):find("热可可") end, 20)
expect(not chat.lines():find("早点休息"), "the new one's lines, from before he came, and none of the old one's")
local function written() return textOf("SendBar/Input/Label") or "" end
expect(not written():find("只说给你们听"), "nor what he was writing to those")
chat.close()
chat.open()
chat.showTab(2)
expect(not written():find("只说给你们听"), "nor does a new chat bring it back")
agree()
