-- options: --player settled
-- A friend's card offers work again as soon as the player may send out more girls: at a new VIP level, and on the next
-- day.
local steps, friends, visits = require("steps"), require("friends"), require("visits")
steps.keepGuestsAway()
local user = steps.waitForRoom()

local function offers()
  friends.open()
  local count = user.developer.couldRequestWork and 1 or 0 -- the guide's card isn't in the list
  for _, row in ipairs(friends.grid():getDataList()) do
    if row.data_Object:get(FriendItem).obj_Handle_Work:active() then count = count + 1 end
  end
  shot("offers_" .. count .. ".png")
  friends.close()
  return count
end

-- Uses up the daily help, because the cards would offer that first.
local function helpEverywhere(data)
  data.handleStaffDailyTimes:addTimes(999)
  data.handleKitchenDailyTimes:addTimes(999)
end

local function useUpTheDay()
  local girlsLeft = user.gameData.workBlock:getTimess()
  steps.onBothSides(function(data)
    helpEverywhere(data)
    data.workBlock.times:addTimes(girlsLeft)
    data.userData.userStatus.request_work_available_sum = 0
  end)
  for _, friend in ipairs(user.follow) do user:checkAllHandleStatus(friend) end -- the game does this at the login
  user:checkAllHandleStatus(user.developer)
  expect(offers() == 0, "with no shift left today, no card offers to send a girl to work")
end

local LAST_CHEST, VIP2 = 2, 60
steps.onBothSides(function(data)
  data.userData.vip_exp = VIP2
  for _, daily in ipairs(data.taskBlock.dailies) do daily.status = PomTask.FINISHED end
end)
useUpTheDay()
visits.go(18)
visits.goHome()
expect(offers() == 0, "a visit doesn't bring back the offers")
NetSender.sendTask_getActiveReward(LAST_CHEST, nil)
require("goals").seeRewards()
expect(user:getVipLevel() == 3 and user.gameData.workBlock:getTimess() == 1,
  "the new VIP level allows one more shift a day")
expect(offers() == 13, "after the new VIP level all 13 cards offer to send a girl")
agree()

useUpTheDay()
steps.jumpDays(25)
steps.onBothSides(helpEverywhere)
MainScreen.doShowNormal() -- the buttons have moved out of the screen meanwhile
expect(offers() == 13, "on a new day all 13 cards offer to send a girl")
