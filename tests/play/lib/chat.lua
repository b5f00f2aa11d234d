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

-- Returns the path of the last row, or of the last one with this type.
function chat.lastRow(lineType)
  if find("Chosen") then find("Chosen").name = "Row" end
  local chosen
  for _, row in ipairs(chat.list().itemList) do
    if not lineType or row.recordBean.type == lineType then chosen = row end
  end
  chosen.node.name = "Chosen"
  return "Chosen", chosen.recordBean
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
