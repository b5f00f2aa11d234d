-- Deeds of experts in the chat, and whether it shows the lines that the server has.
local expert, steps, chat, monkey = require("expert"), require("steps"), require("chat"), require("monkey")
local lists = require("lists")
local chatDeeds = {}
local any, need = expert.any, expert.need
local Line = ChatRecordBean

local function me() return UserBean.own():getUserId() end
local function familyId() return UserBean.own():getFamilyId() end
local function dialog() return ChatDialogInterface.instance end

-- ---- where people talk

function chatDeeds.inPublic(channel) return { channel = chat.PUBLIC, subChannel = channel } end
function chatDeeds.inFamily(channel) return familyId() > 0 and { channel = chat.FAMILY, subChannel = channel } end
function chatDeeds.withFriend(partner) return { channel = chat.PRIVATE, to_user_id = partner:getUserId() } end

-- Shows one of these places; false stands for a place that the player doesn't have.
function chatDeeds.show(...) chat.show(any({ ... }, function(place) return place end)) end

-- Shows a random channel or conversation, unless the player stays where the last deed has ended.
function chatDeeds.goSomewhere()
  if Chat.isDialogVisible() and dialog().selectedChannel ~= chat.SYSTEM and math.random(3) == 1 then return end
  local joined, partners = UserBean.own().gameData.channelList, Chat_Panel_Private.users
  chatDeeds.show(chatDeeds.inPublic(math.random(0, 5)), chatDeeds.inFamily(math.random(0, 3)),
    #joined > 0 and chatDeeds.inPublic(any(joined).id), #partners > 0 and chatDeeds.withFriend(any(partners)))
end

-- Returns a line without text to those whom the chat shows.
function chatDeeds.lineHere()
  local line = Line()
  need(dialog().sendBar:address(line))
  return line
end

-- Returns the path of a random row, of this type if one is given, and its line.
function chatDeeds.anyRow(type)
  return chat.choose(any(chat.list().itemList, function(row) return not type or row.recordBean.type == type end))
end

-- Opens the card of a random writer, and returns the writer's id.
function chatDeeds.openCard()
  chatDeeds.goSomewhere()
  local row, line = chatDeeds.anyRow()
  need(line.from_user_id ~= me())
  chatDeeds.press(row .. "/headIcon")
  return line.from_user_id
end

-- ---- others

local function someWords()
  local name = UserBean.own():getNickName()
  return any({ "早", "谁来尝尝新蛋糕？@cm", "今天的甜品都卖完了，明天请早点来吧", "出售好吃的", "招工", "@" .. name .. " 好" })
end

-- Returns somebody who can write where the player is reading. Neighbours with lower ids are too new for that.
function chatDeeds.neighbour()
  need(not monkey.isHosted)
  local here = chatDeeds.lineHere()
  if here.channel == chat.PRIVATE then return here.to_user_id end
  local neighbour = any({ 14, 15, 16, 17, 18, 19, 20, 21, 22 }, function(id)
    return here.channel == chat.PUBLIC or server.dataOf(id).userData.familyId == familyId()
  end)
  if here.channel == chat.PUBLIC and not here:isPublicSystemChannel() then
    expert.askAs(neighbour, X11612Request, { channelId = here.subChannel })
  end
  return neighbour
end

-- Another player writes a line with these fields where the player is reading.
function chatDeeds.write(writer, fields)
  local line = chatDeeds.lineHere()
  for name, value in pairs(fields) do line[name] = value end
  if line.channel == chat.PRIVATE then line.to_user_id = me() end
  print(("player %d writes and gets the reply %d"):format(writer,
    expert.askAs(writer, AddChatRecRequest, { bean = line }).code))
end

local function hear() chatDeeds.write(chatDeeds.neighbour(), { content = someWords() }) end

-- Taps a button. Now and then somebody writes just before.
function chatDeeds.press(path)
  need(reach(path))
  if math.random(3) == 1 then pcall(hear) end
  tap(path)
  wait(0.6)
end

-- ---- what the chat must show

-- Returns the lines that the server has where the player is reading.
local function linesOfServer(here)
  if here.channel == chat.PRIVATE then
    return expert.askAs(me(), AddChatSessionRequest, { chatUserId = here.to_user_id }).session.records
  end
  local fields = { channel = here.channel, subChannel = here.subChannel, requestType = GetChatRecRequest.TYPE_ID }
  return lists.where(expert.askAs(me(), GetChatRecRequest, fields).beans, function(line)
    return line.subChannel == here.subChannel and line.type ~= Line.TYPE_FAMILY_STAFF_CHIP_UPDATE
  end)
end

-- Private lines are numbered by each game; all have the time at which they were sent.
local function keyOf(line) return line.channel == chat.PRIVATE and line.from_user_id .. "/" .. line.time or line.id end

local wasBlocked = {}  -- writers whose lines the game may have dropped, because they were hidden

-- Returns what is wrong with the lines on the screen; nil if nothing is.
local function fault()
  local here, timesShown, oldest = Line(), {}, nil
  if not dialog().sendBar:address(here) then return end
  for _, row in ipairs(chat.list():getTranData()) do
    local key = keyOf(row.bean)
    timesShown[key], oldest = (timesShown[key] or 0) + 1, oldest or key
  end
  for _, line in ipairs(linesOfServer(here)) do
    local times, isHidden = timesShown[keyOf(line)] or 0, UserBean.own():isBlockUser(line.from_user_id)
    local isOld = here.channel ~= chat.PRIVATE and oldest and line.id < oldest
    local mayLack = isHidden or isOld or wasBlocked[line.from_user_id]
    if times > (isHidden and 0 or 1) or times == 0 and not mayLack then
      return ("line %d of player %d is shown %d times in channel %d/%d: %s"):format(line.id, line.from_user_id, times,
        here.channel, here.subChannel, line.content)
    end
  end
end

local function expectSameLines()
  for _ = 1, 40 do
    local isReading = Chat.isDialogVisible() and dialog().selectedChannel ~= chat.SYSTEM and find("Table")
    if monkey.isHosted or not isReading or not fault() then return end
    wait(1)
  end
  expect(false, "the chat shows what the server has, but " .. fault())
end

-- ---- deeds of every expert of the chat

local function unblock()
  local writer = any(UserBean.own().blockList)
  wasBlocked[writer] = true
  NetSender.sendDeleteBlackList({ writer }, nil)
end

-- The player mostly joins another family at once, because much can only be done in one.
local function changeFamily()
  if familyId() > 0 then
    FamilyNetSender.send_Family_Exit(nil)
    wait(1)
    if familyId() > 0 or math.random(4) == 1 then return end
  end
  need(not monkey.isHosted)
  steps.onBothSides(function(data) data.userData.quit_family_time = 0 end)  -- as a day after leaving another family
  chatDeeds.show(chatDeeds.inPublic(2))
  chatDeeds.press(chatDeeds.anyRow(Line.TYPE_FAMILY_AD) .. "/T_Family/Apply")
  expert.answerIfAsked()
  jump(0.02)  -- the town's families accept after a minute
  wait(10)
end

local usual = {
  { "says something", function()
    chatDeeds.goSomewhere()
    chat.write(someWords())
    chatDeeds.press("SendBar/but_Send")
  end },
  { "hears somebody", function()
    chatDeeds.goSomewhere()
    hear()
  end },
  { "blocks a writer", function()
    chatDeeds.openCard()
    chatDeeds.press("TakeBlock")
    expert.answerIfAsked()
  end },
  { "unblocks a writer", unblock },
  { "changes or leaves the family", changeFamily },
  { "comes back later", function() jump(any(monkey.isHosted and { 0.02, 0.2 } or { 0.02, 0.5, 25 })) end },
}

-- Plays these deeds, and the usual ones.
function chatDeeds.play(prepare, deeds)
  table.move(usual, 1, #usual, #deeds + 1, deeds)
  expert.checkAfterEach(deeds, expectSameLines)
  expert.play(prepare, deeds)
end

return chatDeeds
