-- Steps in the chat.
local steps = require("steps")
local chat = { PUBLIC = 0, FAMILY = 1, PRIVATE = 2, SYSTEM = 3 }

function chat.open()
  tap("IconInter/chatInter")
  waitFor("ChatDialog/ChannelGroup")
  wait(0.5)
  return ChatDialogInterface.instance
end

function chat.close()
  tapAt(700, -400)
  waitFor(function() return not find("ChatDialog/ChannelGroup") end)
end

-- Tabs: 0 public, 1 private, 2 family, 3 system.
function chat.showTab(index)
  tap("ChannelGroup/ColorItem_Color" .. index)
  wait(0.3)
end

function chat.showChannel(index)
  tap("Channel/Item" .. index)
  wait(0.4)
end

-- Shows the list of joined channels beside the public tab, which must be open.
function chat.extend()
  if not ChatDialogInterface.instance.obj_Public.isExtend then tap("Channel/Extend") end
  wait(0.3)
end

-- Shows where a line with these fields would be: a channel, or the conversation with `to_user_id`.
function chat.show(place)
  if not Chat.isDialogVisible() then chat.open() end
  chat.showTab(({ [chat.PUBLIC] = 0, [chat.PRIVATE] = 1, [chat.FAMILY] = 2 })[place.channel])
  if place.channel == chat.PRIVATE then
    tap("Head" .. place.to_user_id)
  elseif place.channel == chat.FAMILY or place.subChannel <= ChatRecordBean.CHANNEL_SELL then
    return chat.showChannel(place.subChannel)
  else
    chat.extend()
    tap("Grid/" .. place.subChannel)
  end
  wait(0.4)
end

function chat.write(text)
  tap("SendBar/Input/Label")
  steps.answerKeyboard(text)
end

function chat.say(text)
  chat.write(text)
  tap("SendBar/but_Send")
  wait(0.3)
end

-- The list of lines on the screen.
function chat.list() return find("Table"):get(TableAdapter) end

-- The texts of all lines, from the top; with an id, only those of that player.
function chat.lines(writer)
  local words = {}
  for _, row in ipairs(chat.list():getTranData()) do
    if not writer or row.bean.from_user_id == writer then words[#words + 1] = Label.plain(row.bean.content) end
  end
  return table.concat(words, "|")
end

function chat.waitForLines(writer, wanted, seconds)
  waitFor(function() return find("Table") and chat.lines(writer) == wanted end, seconds or 8)
end

-- Names a row, and returns its path and its line.
function chat.choose(row)
  if find("Chosen") then find("Chosen").name = "Row" end
  row.node.name = "Chosen"
  return "Chosen", row.recordBean
end

-- Returns the path of the last row, or of the last one with this type.
function chat.lastRow(lineType)
  local chosen
  for _, row in ipairs(chat.list().itemList) do
    if not lineType or row.recordBean.type == lineType then chosen = row end
  end
  return chat.choose(chosen)
end

-- Another player writes a line with these fields.
function chat.post(writer, fields)
  local request = AddChatRecRequest()
  for name, value in pairs(fields) do request.bean[name] = value end
  local reply = server.answerAs(writer, request)
  expect(reply.code == 1000,
    "the server accepts the chat line of player " .. writer .. ", but its code is " .. reply.code)
  return reply
end

return chat
