-- options: --player settled
-- Talks in all channels and with friends, and uses what lines can carry: red packets, requests for pieces and offers.
-- Others talk meanwhile. The chat must show what the server has.
local expert, steps, chat, cat = require("expert"), require("steps"), require("chat"), require("cat")
local stock = require("stock")
local any, answerIfAsked = expert.any, expert.answerIfAsked
local Line, PIECES = ChatRecordBean, Statics.TYPE_STAFF_PIECE

local function isPossible(choice) return choice end
local function need(condition) return any({ condition or false }, isPossible) end
local function me() return UserBean.own():getUserId() end
local function familyId() return UserBean.own():getFamilyId() end
local function channels() return UserBean.own().gameData.channelList end
local function dialog() return ChatDialogInterface.instance end
local function press(path)
  need(reach(path))
  tap(path)
  wait(0.6)
end

-- ---- where people talk

local function inPublic(channel) return { channel = chat.PUBLIC, subChannel = channel } end
local function inFamily(channel) return familyId() > 0 and { channel = chat.FAMILY, subChannel = channel } end
local function withFriend(partner) return { channel = chat.PRIVATE, to_user_id = partner:getUserId() } end
local function show(...) chat.show(any({ ... }, isPossible)) end

-- Shows a random channel or conversation, unless the player stays where the last deed has ended.
local function goSomewhere()
  if Chat.isDialogVisible() and dialog().selectedChannel ~= chat.SYSTEM and math.random(3) == 1 then return end
  local joined, partners = channels(), Chat_Panel_Private.users
  show(inPublic(math.random(0, 5)), inFamily(math.random(0, 3)),
    #joined > 0 and inPublic(any(joined).id), #partners > 0 and withFriend(any(partners)))
end

-- Returns a line without text to those whom the chat shows.
local function lineHere()
  local line = Line()
  need(dialog().sendBar:address(line))
  return line
end

-- Returns the path of a random row, of this type if one is given, and its line.
local function anyRow(type)
  return chat.choose(any(chat.list().itemList, function(row) return not type or row.recordBean.type == type end))
end

-- ---- what the chat must show

-- Returns the lines that the server has where the player is reading.
local function linesOfServer(here)
  if here.channel == chat.PRIVATE then
    local reply = expert.askAs(me(), AddChatSessionRequest, { chatUserId = here.to_user_id })
    return reply.session and reply.session.records or {}
  end
  local fields = { channel = here.channel, subChannel = here.subChannel, requestType = GetChatRecRequest.TYPE_ID }
  return expert.askAs(me(), GetChatRecRequest, fields).beans
end

-- Private lines are numbered by each game; all have the time at which they were sent.
local function keyOf(line) return line.channel == chat.PRIVATE and line.from_user_id .. "/" .. line.time or line.id end

local wasBlocked = {}  -- lines that are hidden may be dropped first

-- Returns what is wrong with the lines on the screen; nil if nothing is.
local function faultHere()
  local here, shown, first = Line(), {}, nil
  if not dialog().sendBar:address(here) then return end
  for _, row in ipairs(chat.list():getTranData()) do
    local key = keyOf(row.bean)
    if key ~= 0 and shown[key] then return "a line is shown twice: " .. row.bean.content end
    shown[key], first = true, first or key
  end
  for _, line in ipairs(linesOfServer(here)) do
    local isHere = line.subChannel == here.subChannel and line.type ~= Line.TYPE_FAMILY_STAFF_CHIP_UPDATE
    local isOld = here.channel ~= chat.PRIVATE and first and line.id < first
    local isBlocked = UserBean.own():isBlockUser(line.from_user_id)
    local mayLack = isOld or wasBlocked[line.from_user_id]
    if isHere and not mayLack and (shown[keyOf(line)] or false) == isBlocked then
      return ("line %d of player %d is%s shown in channel %d/%d: %s"):format(line.id, line.from_user_id,
        isBlocked and "" or "n't", here.channel, here.subChannel, line.content)
    end
  end
end

local function expectSameLines()
  for _ = 1, 40 do
    local isReading = Chat.isDialogVisible() and dialog().selectedChannel ~= chat.SYSTEM and find("Table")
    if cat.isHosted or not isReading or not faultHere() then return end
    wait(1)
  end
  print("expert: finds that " .. faultHere())
  expect(false, "the chat never shows what the server has: " .. faultHere())
end

-- ---- writing

local function someWords()
  local name = UserBean.own():getNickName()
  return any({ "早", "谁来尝尝新蛋糕？@cm", "今天的甜品都卖完了，明天请早点来吧", "出售好吃的", "招工", "@" .. name .. " 好" })
end

local function say()
  goSomewhere()
  chat.say(someWords())
end

-- The player looks elsewhere while writing. The words must still be there afterwards.
local function finishLater()
  goSomewhere()
  local here, words = lineHere(), "等我一下" .. math.random(99)
  chat.write(words)
  goSomewhere()
  if math.random(2) == 1 then expert.goBack() end
  chat.show(here)
  expect((textOf("SendBar/Input/Label") or ""):find(words, 1, true),
    "an unfinished line is in the input again after a look elsewhere")
  press("SendBar/but_Send")
end

local function offer()
  show(inPublic(math.random(4, 5)), inFamily(math.random(2, 3)))
  need(reach("SendBar/but_At") and dialog().sendBar.selLType ~= Chat_SendBar.TYPE_HELP)
  press("SendBar/but_At")
end

-- ---- others

-- Another player writes a line with these fields where this player is reading.
local function write(writer, fields)
  local line = lineHere()
  for name, value in pairs(fields) do line[name] = value end
  local reply = expert.askAs(writer, AddChatRecRequest, { bean = line })
  print(("player %d writes and gets the reply %d"):format(writer, reply.code))
  return reply.id
end

local function neighbour(suits)
  need(not cat.isHosted)
  return any({ 11, 12, 13, 14, 15, 16, 17, 18, 19, 20, 21, 22 }, suits)
end
local function isRelative(id) return server.dataOf(id).userData.familyId == familyId() end
-- Returns a player who may write where this player is reading.
local function neighbourHere()
  local here = lineHere()
  return here.channel == chat.PRIVATE and here.to_user_id or neighbour(here.channel == chat.FAMILY and isRelative)
end

local function hear()
  goSomewhere()
  write(neighbourHere(), { content = someWords(), to_user_id = me() })
end

-- ---- writers

local function openCard()
  goSomewhere()
  local row, line = anyRow()
  need(line.from_user_id ~= me())
  press(row .. "/headIcon")
  return line.from_user_id
end

local function block()
  openCard()
  press("TakeBlock")
  answerIfAsked()
end

local function unblock()
  local writer = any(UserBean.own().blockList)
  wasBlocked[writer] = true
  NetSender.sendDeleteBlackList({ writer }, nil)
end

local function follow()
  expert.askAs(openCard(), FollowRequest, { friendId = me() })
  press("PlayerInfo/Follow")
end

local function talkToFriend()
  Chat.openPrivateChat(any(UserBean.own():getFriendList(), function(one) return one:isFriend() end))
  wait(1)
end

local function deleteConversation()
  show(withFriend(any(Chat_Panel_Private.users)))
  press(("Head%d/Reduce"):format(lineHere().to_user_id))
end

-- ---- red packets

local bought = {
  count = function(data) return data:getBoughtCrystals() end,
  set = function(data, count) data.userData.bought_crystals = count end,
}

local function sendPacket()
  local place = any({ inPublic(any({ 0, 1, 3 })), inFamily(0) }, isPossible)
  expert.pay(bought, function()
    show(place)
    press("SendBar/but_HB")
    local packet = UIHelp.getNofityContainsType(HongBaoDialog)
    packet.input_Count:setText("5")
    packet.input_Price:setText("3")
    wait(0.5)
    local price = expert.priceOn(packet.butPrice)
    press("HongBaoDialog/Send")
    return price
  end)
end

local function getPacket()
  show(inPublic(0), inFamily(0))
  local sender, packet = neighbourHere(), { type = Line.TYPE_USER_HONGBAO, content = "大家好", hbSum = 5, hbTC = 20 }
  packet.hbType = math.random(0, 1)
  server.change(sender, function(data) bought.set(data, 100) end)
  write(sender, packet)
end

-- Others may open the packet before the player does, or all of it.
local function openPacket()
  show(inPublic(0), inPublic(Line.CHANNEL_PLAY), inFamily(0))
  local row, line = anyRow(Line.TYPE_USER_HONGBAO)
  for _ = 1, math.random(0, 6) do expert.askAs(neighbour(), QiangHongbaoRequest, { id = line.id }) end
  press(row .. "/T_HB")
end

-- ---- pieces

local function askForPieces()
  show(inFamily(Line.FAMILY_HELP))
  press("SendBar/but_At")
  need(find("ChatRequestPieceDialog"))
  press("ChatRequestPieceDialog/But_Big237")
end

local function getRequest()
  show(inFamily(Line.FAMILY_HELP))
  local asker = neighbour(isRelative)
  local girl = any(server.dataOf(asker).staffList)
  write(asker, { type = Line.TYPE_FAMILY_STAFF_CHIP, content = "求助", staffChipId = girl.id })
end

local function givePiece()
  show(inFamily(Line.FAMILY_HELP))
  local row, line = anyRow(Line.TYPE_FAMILY_STAFF_CHIP)
  if math.random(2) == 1 then expert.askAs(neighbour(isRelative), X12144Request, { chatId = line.id }) end
  press(row .. "/T_Request/Button")
  answerIfAsked()
end

-- ---- channels of players

local function found()
  show(inPublic(0))
  chat.extend()
  press("Grid/Create")
  steps.fill("ChannelName/AccountInput", "茶话会" .. math.random(99))
  press("Channel_CreateDialog/Found")
end

local function join()
  local id = expert.askAs(neighbour(), X11610Request, { channelName = "下午茶" }).channelId
  need(id > 0)
  show(inPublic(0))
  chat.extend()
  press("Channel_ListDialog/Sprite")
  steps.fill("SearchBar/AccountInput", tostring(id))
  press("SearchBar/Search")
  press("SearchFinish/Join")
end

local function leave()
  show(inPublic(any(channels()).id))
  press("Channel_DetailsDialog/Leave")
end

local function seeOthersJoin()
  expert.askAs(neighbour(), X11612Request, { channelId = any(channels()).id, channelPwd = "" })
end

-- ---- the family

local function changeFamily()
  if familyId() > 0 then return FamilyNetSender.send_Family_Exit(nil) end
  need(not cat.isHosted)
  steps.onBothSides(function(data) data.userData.quit_family_time = 0 end)  -- as a day after leaving another family
  show(inPublic(2))
  press(anyRow(Line.TYPE_FAMILY_AD) .. "/T_Family/Apply")
  answerIfAsked()
  jump(0.02)  -- the town's families accept after a minute
  wait(10)
end

-- ---- all deeds

local deeds = {
  { "says something", say },
  { "looks elsewhere while writing", finishLater },
  { "offers goods or work", offer },
  { "hears somebody", hear },
  { "blocks a writer", block },
  { "unblocks a writer", unblock },
  { "makes friends with a writer", follow },
  { "talks to a friend", talkToFriend },
  { "deletes a conversation", deleteConversation },
  { "sends a red packet", sendPacket },
  { "gets a red packet", getPacket },
  { "opens a red packet", openPacket },
  { "asks for pieces", askForPieces },
  { "gets a request for pieces", getRequest },
  { "gives a piece", givePiece },
  { "founds a channel", found },
  { "joins a channel", join },
  { "leaves a channel", leave },
  { "sees others join a channel", seeOthersJoin },
  { "leaves the family, or joins one", changeFamily },
  { "comes back later", function() jump(any(cat.isHosted and { 0.02, 0.2 } or { 0.02, 0.5, 25 })) end },
}

expert.checkAfterEach(deeds, expectSameLines)
expert.play(function(data)
  bought.set(data, 5000)
  for _, girl in ipairs(data.staffList) do stock.set(data, PIECES, girl.id, 20) end
end, deeds)
