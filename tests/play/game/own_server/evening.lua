-- Each evening leaves a chat line that only the device has, not the server. So the device must have one for each
-- evening that was played here, and none of another server.
local steps = require("steps")
steps.keepGuestsAway()
print("cue: the evening begins")
if numberSetting("evenings", 0) == 2 then steps.answerQuestion("只是换了地址", true) end -- the hosted restaurant
local come = Preferences.has("isShowhtmlFinish") and steps.waitForRoom or steps.enterRestaurant
local channel = MessageManager.getChannel(ChatRecordBean.CHANNEL_PUBLIC, come().gameData.developerChannel)
local evenings = 0
for _, line in ipairs(channel.chatPublicLists) do
  if line.content == "又一晚" then evenings = evenings + 1 end
end
expect(evenings == numberSetting("evenings", 0),
  "the device has stored this many evenings at this server: " .. evenings)
expect(not server or NetSender.advertiseId == "null", "patches of another server don't run at the player's own")
UIHelp.showStaff() -- reads a large girl's files, which the log would call closed
waitFor("Staff_Job")
wait(1)
if not server then -- at the friend's, where the folder for pictures has to exist before the patch runs
  PicturePicker.open(false)
  waitFor("PicturePicker/Empty")
  wait(0.5)
end
local line = NetSender.newChatLine(ChatRecordBean.TYPE_USER_TEXT, "又一晚")
line.id = 1000000 + evenings
channel:addRecord(line, false)
MessageManager.saveInfo()
if server then agree() end
