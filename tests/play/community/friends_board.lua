-- options: --player new
-- The player's own message board: answering, deleting, blocking, and who may write.
local steps, friends = require("steps"), require("friends")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local me = user:getUserId()

local function open()
  tap("Forum/TempWord")
  wait(1)
end
local function rows()
  local texts = {}
  for place, row in ipairs(LeaveDialogInterface.getInstance().grid:getTransList()) do
    row.node.name = "Row" .. place
    texts[place] = row.reply and "-" .. row.message.reply or row.message.content
  end
  return table.concat(texts, "|")
end

tap("Normal/forum")
open()
shot("board_empty.png")
tap("LeaveWord/CloseButton")
friends.writeAs(12, me, "花送到了")
GameUIInteface.TeachFinish()  -- the game does this at a new start
waitFor(function() return GameUIInteface.leaveWordCount == 1 end)
wait(0.5)
tap("Normal/forum")
wait(0.5)
friends.writeAs(13, me, "面粉涨价了")
friends.writeAs(13, me, "又涨了")
friends.writeAs(22, me, "晚上来喝茶", true)
NetSender.syncMessage()
waitFor(function() return GameUIInteface.leaveWordCount == 4 end)
open()
expect(rows() == "晚上来喝茶|又涨了|面粉涨价了|花送到了" and GameUIInteface.leaveWordCount == 0,
  "the newest message comes first, and none is unread once the board is open")

local linesWritten, counted = 246, 0
function UserBean:reportAction(action)
  if action.monitorType == linesWritten then counted = counted + 1 end
  return UserBean.original.reportAction(self, action)
end
-- A tap beside the keyboard sends nothing. The unfinished text stays, also when the server has refused it.
local function goOnWriting(expected)
  tap("Row1/obj_normal/Reply")
  local keyboard = waitFor(function() return PellixVexaInput.Instance.keyboard end)
  expect(keyboard:text() == expected,
    "the keyboard begins with the unfinished answer, and not with: " .. keyboard:text())
end
goOnWriting("")
type("好呀")
wait(0.1)
tapAt(0, 400) -- which also closes the board
wait(0.5)
open()
rows()
goOnWriting("好呀")
server.refuseNext(SendMessageRequest, 101)
steps.answerKeyboard("好呀，大笨蛋")
steps.waitForToast("该玩家不允许留言哦~")
goOnWriting("好呀，大笨蛋")
tap("Keyboard/Done")
steps.waitForToast("发送成功")
expect(counted == 1, "only a message that the server accepts counts for a task; this many counted: " .. counted)
expect(rows():find("^晚上来喝茶|%-好呀.*%*%*%*|又涨了"), "the answer is below the message, with masked words: " .. rows())
tap("Row1/obj_normal/Reply")
expect(not PellixVexaInput.Instance.keyboard, "a message can be answered only once")
for _, reason in ipairs { "骂人", "又骂人" } do
  Friends.askToReport(11)
  steps.answer(true)
  local keyboard = waitFor(function() return PellixVexaInput.Instance.keyboard end)
  expect(keyboard:text() == "", "a report that was sent doesn't stay in the keyboard: " .. keyboard:text())
  steps.answerKeyboard(reason)
  wait(1)
end
wait(3)
shot("board.png")

tap("Row3/obj_normal/Handle")
wait(0.6)
shot("board_actions.png")
tap("LeaveWordHandle/Normal/Block")
steps.answer(true)
waitFor(function() return user:isBlockUser(13) end)
tap("Row1/obj_normal/Handle")
tap("LeaveWordHandle/Normal/Del")
steps.waitForToast("删除成功")
wait(0.5)  -- until the list has been filled again
expect(rows() == "花送到了", "blocking removes all messages of that player, and deleting removes a message with its answer")
tap("Row1/obj_normal/HeadIcon")
waitFor(function() return find("PlayerInfo") and textOf("PersonalDetails/userTitle/userName") == "花店阿蕾" end)
tap("PlayerInfo/CloseButton")

tap("LeaveWord/Label/Promission1")
tap("LeaveWord/CloseButton")
steps.waitForToast("留言权限已更改")
expect(friends.writeAs(12, me, "在吗").code == 100, "a player whom the owner doesn't follow can't write on the board")
open()
expect(rows() == "花送到了" and find("Promission1/Background/Checkmark") and not find("Promission0/Background/Checkmark"),
  "the board keeps the setting of who may write")
tap("LeaveWord/CloseButton")
wait(0.5)

-- On another player's board only the private lines that the player has written are shown.
local board = UserMessageBean()
for _, writer in ipairs({ me, 14 }) do
  local line = Message()
  line.fromUserId, line.content, line.isPrivate = writer, tostring(writer), true
  board:add(line)
end
UIHelp.showLevelWord(board, false)
wait(1)
expect(rows() == tostring(me) and not find("Row1/obj_normal/Reply"),
  "a guest sees only own private messages, and can't answer them")
