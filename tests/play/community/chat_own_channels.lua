-- A new player's level is too low for the public channels, and there is no family yet. The player may create and join
-- channels.
local steps, chat = require("steps"), require("chat")
local MAYOR = 22
steps.keepGuestsAway()
local user = steps.enterRestaurant()
local me = user:getUserId()
chat.open()
tap("SendBar/Input/Label")  -- the player is told before writing a line, not after
steps.waitForToast("餐厅等级达到15级才可以在公频发言哦~")
steps.plugInMicrophone()
hold("SendBar/but_Voice", 1, function()
  expect(not find("RecordDrive"), "a player whose level is too low can't record a voice message either")
end)
chat.showTab(3)
chat.showTab(2)
steps.waitForToast("尚未加入家族")
expect(find("panel_system") and find("ColorItem_Color3/Checkmark") and not find("ColorItem_Color2/Checkmark"),
  "without a family the system's tab stays open")
chat.showTab(0)

-- ---- creating a channel
tap("Channel/Extend")
tap("Grid/Create")
local function found(name, password, toast)
  steps.fill("ChannelName/AccountInput", name)
  steps.fill("ChannelPwd/AccountInput", password)
  tap("Channel_CreateDialog/Found")
  if toast then steps.waitForToast(toast, 10) end
end
shot("create.png")
found(" ", " ", "请输入频道名称")
found("一二三四五六七", " ", "频道名称过长")
found("茶话会", "12345", "请输入6位密码")
found("茶话会", "abcdef", "请输入纯数字的密码")
found("茶话会", "012345")
waitFor(function() return #MessageManager.getChannel(0, 10001).chatPublicLists == 1 end, 8)
expect(MessageManager.Channel_Public_Config_NewCount == 0, "that the player has founded a channel isn't an unread line")
tap("Grid/10001")
chat.say("第一句@cm")
chat.waitForLines(me, "进入了该频道|第一句@cm")
expect(textOf("2Label_Pwd") ~= "012345" and not find("but_HB"),
  "the password is hidden, and an own channel has no red packets")
wait(3)
shot("details.png")
tap("2Label_Pwd")
expect(textOf("2Label_Pwd") == "012345", "a tap shows the password")

-- ---- joining a channel
local founding = X11610Request()
founding.channelName, founding.channelPwd = "奶奶的客厅", "000777"
local mayorsChannel = server.answerAs(MAYOR, founding).channelId
chat.post(MAYOR, { subChannel = mayorsChannel, content = "来啦？" })
local function search(id, toast)
  tap("Channel_ListDialog/Sprite")
  steps.fill("SearchBar/AccountInput", id)
  tap("SearchBar/Search")
  if toast then steps.waitForToast(toast, 10) end
end
local function join(password, toast)
  steps.fill("SearchPwd/AccountInput", password)
  tap("SearchFinish/Join")
  if toast then steps.waitForToast(toast, 10) end
end
search("x1", "请输入纯数字的ID")
search("99999", "频道不存在")
search("10001")
join("012345", "已经加入了该频道")
search(tostring(mayorsChannel))
join("777", "频道密码不正确")
shot("search.png")
join("000777")
chat.waitForLines(MAYOR, "进入了该频道|来啦？")
expect(textOf("1Label_Name") == "奶奶的客厅", "the joined channel's name is shown")

-- ---- an unfinished line stays in its channel
local function draft() return Label.plain(textOf("SendBar/Input/Label")) end
chat.write("别说出去")
tap("Channel/Item0")
wait(0.3)
expect(draft() == "", "an unfinished line for the own channel isn't in the input for the town")
tap("Grid/" .. mayorsChannel)
wait(0.3)
expect(draft() == "别说出去", "the unfinished line is back in the channel that it is for")
chat.close()
Window.measure(960, 720)
Window.sizeFollowed()  -- which creates the chat anew
Window.measure(1600, 900)
Window.sizeFollowed()
wait(0.1)
chat.open()
expect(draft() == "别说出去" and textOf("1Label_Name") == "奶奶的客厅",
  "after the window has changed its shape the chat shows the same channel and line")
chat.write("")

-- ---- joining over a slow link, while the player reads another channel
local ACTRESS = 19
local actressChannel = server.answerAs(ACTRESS, founding).channelId
chat.post(ACTRESS, { subChannel = actressChannel, content = "老地方见" })
chat.post(MAYOR, { subChannel = mayorsChannel, content = "茶凉了" })
chat.waitForLines(MAYOR, "进入了该频道|来啦？|茶凉了")
search(tostring(actressChannel))
waitFor("SearchPwd")
server.delay(15)
join("000777")
wait(10.5)  -- the busy sign has given up
tap("Channel/Item0")
waitFor(function() return #user.gameData.channelList == 3 end, 10)
server.delay(0)
wait(20)  -- until the delayed polls have been answered
tap("Grid/" .. actressChannel)
chat.waitForLines(ACTRESS, "进入了该频道|老地方见")
tap("Grid/" .. mayorsChannel)

-- ---- new lines in a channel that isn't shown, and leaving one
tap("Grid/10001")
chat.post(MAYOR, { subChannel = mayorsChannel, content = "人呢？" })
waitFor("Grid/" .. mayorsChannel .. "/New", 8)
expect(find("Extend/New"), "the list of channels is marked as having new lines")
server.delay(8)
tap("Channel_DetailsDialog/Leave")
wait(7)  -- the busy sign has given up
tap("Grid/" .. mayorsChannel)
server.delay(0)
waitFor(function() return not find("Grid/10001") end)
expect(Chat_Panel_World.selectSubChannelID == mayorsChannel,
  "a late reply doesn't leave the channel that the player has chosen since")
expect(#server.dataOf().channelList == 2 and #user.gameData.channelList == 2, "game and server have two channels left")
tap("Channel_DetailsDialog/Leave")
waitFor(function() return not find("Grid/" .. mayorsChannel) and Chat_Panel_World.selectSubChannelID == 0 end)
