-- options: --player settled --now "2027-05-20 21:00"
-- 莓莓's third commission is done on the evening of her birthday. The player collects its reward on the next morning.
local steps = require("steps")
require("fingers").keepRoomStill()
local user = steps.waitForRoom()
local TARO, BERRY = 1, 5
local function keepBirthday(data, girl, commissions)
  local birthday = PomStaffBirthday()
  birthday.staffId, birthday.year, birthday.taskSum = girl, 2027, commissions
  data.staffBlock.birthdayList:add(birthday)
end

local asked = user.gameData.taskBlock.claimStaffTaskList[1].staffId
steps.onBothSides(function(data)
  data.taskBlock:getClaimStaffTaskbyId(asked).staffId = BERRY
  keepBirthday(data, BERRY, 2)
end)
jump(11)
wait(31)
NetSender.entrust_getReward(user.gameData.taskBlock:getClaimStaffTaskbyId(BERRY), nil)
steps.takeReward()
wait(1)
local open = server.dataOf().staffBlock.staffStoryUnlockList
expect(#open == 1 and user:getStaffStory(open[1]).def.Name == "再关一次灯",
  "the third commission unlocks the girl's birthday story")
expect(not user:getStaffStory(open[1]).lockflag, "the birthday story can be opened")

-- The server has recorded 芋圆's third commission, but the game ends before it learns of that.
server.change(user:getUserId(), function(data) keepBirthday(data, TARO, 3) end)
