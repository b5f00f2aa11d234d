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
hold("SendBar/but_Voice", 1, function() expect(not find("RecordDrive"), "nor is a line spoken in vain") end)
chat.showTab(3)
chat.showTab(2)
steps.waitForToast("尚未加入家族")
expect(find("panel_system") and find("ColorItem_Color3/Checkmark") and not find("ColorItem_Color2/Checkmark"), "the tab stays")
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
tap("Grid/10001")
chat.say("第一句@cm")
chat.waitForLines(me, "进入了该频道|第一句@cm")
expect(textOf("2Label_Pwd") ~= "012345" and not find("but_HB"), "dots; and no packets here")
wait(3)
shot("details.png")
tap("2Label_Pwd")
expect(textOf("2Label_Pwd") == "012345", "a tap shows the password")

-- ---- joining a channel
local founding = X11610Request()
founding.channelName, founding.channelPwd = "奶奶的客厅", "000777"
local hers = server.answerAs(MAYOR, founding).channelId
chat.post(MAYOR, { subChannel = hers, content = "来啦？" })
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
search(tostring(hers))
join("777", "频道密码不正确")
shot("search.png")
join("000777")
chat.waitForLines(MAYOR, "进入了该频道|来啦？")
expect(textOf("1Label_Name") == "奶奶的客厅", "her channel is shown")

-- ---- an unfinished line stays in its channel
local function draft() return Label.plain(textOf("SendBar/Input/Label")) end
chat.write("别说出去")
tap("Channel/Item0")
wait(0.3)
expect(draft() == "", "it doesn't stand before the whole town")
tap("Grid/" .. hers)
wait(0.3)
expect(draft() == "别说出去", "but waits with those whom it is for")
chat.close()
Window.measure(960, 720)
Window.sizeFollowed()  -- which creates the chat anew
Window.measure(1600, 900)
Window.sizeFollowed()
wait(0.1)
chat.open()
expect(draft() == "别说出去" and textOf("1Label_Name") == "奶奶的客厅", "a new chat leads back there")
chat.write("")

-- ---- new lines in a channel that isn't shown, and leaving one
tap("Grid/10001")
chat.post(MAYOR, { subChannel = hers, content = "人呢？" })
waitFor("Grid/" .. hers .. "/New", 8)
expect(find("Extend/New"), "the fold-out has its dot")
server.delay(8)
tap("Channel_DetailsDialog/Leave")
wait(7)  -- the busy sign has given up
tap("Grid/" .. hers)
server.delay(0)
waitFor(function() return not find("Grid/10001") end)
expect(Chat_Panel_World.selectSubChannelID == hers, "a late reply leaves the chat in the channel chosen since")
expect(#server.dataOf().channelList == 1 and #user.gameData.channelList == 1, "one channel is left")
tap("Channel_DetailsDialog/Leave")
waitFor(function() return not find("Grid/" .. hers) and Chat_Panel_World.selectSubChannelID == 0 end)
agree()
