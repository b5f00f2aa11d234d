-- options: --player rich
-- Messages from the board fly over the restaurant, don't cover each other, and leave nothing behind.
local steps = require("steps")
steps.keepGuestsAway()
local user = steps.waitForRoom()

local function line(content, style, color, writer, isPrivate)
  local message = Message()
  message.content, message.style, message.color = content, style, color
  message.fromUserId, message.isPrivate = writer or 22, isPrivate or false
  return message
end

local board = { line("悄悄话", 0, 0, 22, true), line("悄悄话", 0, 0, 22, true) }
for i = 1, 10 do board[#board + 1] = line("第" .. i .. "句", 0, 0) end
Chat.startBullets(board, false)
local queue = DanMuManager.getInstance().messageCache
expect(#queue == 10 and queue[2].time - queue[1].time == 2307, "private lines don't fly, but delay the ones after them")

Chat.startBullets({}, false)
local written = line("草莓蛋糕太好吃啦！", 0, 5)
written.time = 1234
for _, message in ipairs({ written, line("下次\n还来～", 0, 6), line("店长晚上好", 1, 2), line("欢迎光临", 1, 0, user:getUserId()),
  line("路过留个脚印", 2, 7), line("来自很远的地方", 77, -3) }) do
  DanMuManager.add(message)
end
wait(2.5)
local shown = DanMuManager.getInstance().danmus
local lines = {}
for i, comment in ipairs(shown) do lines[i] = comment.line end
expect(table.concat(lines, "", 1, 5) == "01010" and #shown == 6, "each comment takes the first free line of its kind")
expect(shown[2].label:text() == "下次 还来～", "a line break in a comment becomes a blank")
expect(shown[4].label:text() == "[u]欢迎光临[/u]" and written.time == 1234,
  "the player's own comment is underlined, and the board's message keeps its time")
shot("bullets.png")
wait(1)
expect(#shown == 2, "comments that stand still disappear after three seconds")
waitFor(function() return not DanMuManager.getInstance() end, 15)

UIHelp.showBulletSetDialog()
wait(0.6)
tap("Mode/Item2/UserProtocol")
tap("Color/ColorItem_Color5")
shot("style.png")
tap("BulletScreenSetDialog/But_Big237")
wait(0.5)
expect(user:getDanMuStyle() == 2 and user:getDanMuColor() == 5, "the chosen style and colour are saved")
