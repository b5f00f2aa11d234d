-- options: --player settled --zone Europe/Berlin --now "2027-04-01 04:00"
-- The girl 樱桃 has her birthday on the third of April.
local steps, room = require("steps"), require("room")
require("fingers").keepRoomStill()
local user = steps.waitForRoom()
local cherry = user:getStaff(3)
room.enter(cherry, 0)

local function standsFreeOf(window)
  local girl, sheet, bubble = WuLayer.getInstance().nowren.node:worldPosition(), find(window), find("Speech/Bubble")
  expect(sheet:worldPosition().x + sheet:get(Widget):area().x > girl.x + 250, window .. " doesn't hide the girl")
  expect(not bubble or bubble:worldPosition().y < -350, window .. " doesn't hide the girl's bubble")
end

tap("Birthday")
wait(0.5)
standsFreeOf("birthdayinfo/Frame/Sheet")
expect(textOf("birthdayinfo/Rules"):find("樱桃的生日是04月03日，还有2天。\n在03月04日-04月03日之间", 1, true), textOf("birthdayinfo/Rules"))
expect(textOf("Favours/Open") == "已完成0/3次", "none of the birthday commissions is done")
shot("info.png")

local function write(words)
  if not find("birthdayxin") then tap("Letter/Write/But_Mid178") end
  tap("birthdayxin/Words")
  steps.answerKeyboard(words)
  wait(0.3)
  standsFreeOf("birthdayxin/Paper")
  shot("letter.png")
  tap("birthdayxin/Button")
  wait(1)
end
server.refuseNext(X10341Request, 1001)
write("寄不到的信")
expect(textOf("birthdayxin/Words"):find("寄不到的信"), "a refused letter can be sent again")
write("你这大笨蛋，生日快乐！今年的比赛，第四座奖杯一定是你的，我们都等着吃冠军蛋糕。")
expect(find("Letter/Done") and not find("Letter/Write"), "a sent letter can't be written again")
expect(server.dataOf().staffBlock.birthdayList[1].wishes:find("^你这%*%*%*"), "the server has masked the rude word")
back()

jump(48)
wait(31)
StaffRoom.refreshMenu()
tap("Reply")
wait(0.5)
standsFreeOf("birthdayhuixin/Paper")
shot("reply.png")
tap("birthdayhuixin/Button")
local lastYears = PomStaffBirthday()
lastYears.staffId, lastYears.year, lastYears.taskSum = cherry:getId(), 2026, 3
user.gameData.staffBlock.birthdayList:add(lastYears)
tap("Birthday")
wait(0.5)
expect(find("Favours/Done"), "after last year's birthday story the girl offers no more commissions")
expect(not find("birthdayinfo/Letter"), "on the birthday no letter can be written")
shot("today.png")
back()
user.gameData.staffBlock.birthdayList[1].hasReply = false
StaffRoom.refreshMenu()
expect(not find("Reply"), "without a letter there is no reply")
