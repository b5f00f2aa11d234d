-- options: --player settled --zone America/Los_Angeles --now "2027-02-28 07:57"
-- In the town a day, a week and a month end while the player, in another time zone, plays in the morning. Game and
-- server must renew the same limits.
local steps = require("steps")
local user = steps.waitForRoom()
local data = user.gameData

local counters = { "rollTime", "dailyCoinsRemain", "dailyExpRemain", "dailyFVRemain", "dailyGPRemain", "dailyActive",
  "dailyFreeOrderRemain", "dailyCrystalRefreshOrderTime", "dailyGrabCrystalsRemain", "dailyGrabGashaponRemain" }
local function spend(record)
  for _, name in ipairs(counters) do record[name] = 3 end
  record.monthcardCrystalsPicked = true
  record.dailyRewardGetted[2] = true
  record.rateRecord.users:add(11)
  record.userData.userStatus.request_work_available_sum = 0
  record.userData.checkin_status = ("1"):rep(28)
  record.userData.recheck_time = 4
  record.userData.like_week = 5
  record.shopBlock.mysticShopForceRefreshTimes:addTimes(2)
  record.contractBlock.taskList[1].nowValue = 1
end
local function summary(record)
  local words = {}
  for _, name in ipairs(counters) do words[#words + 1] = record[name] end
  for _, value in ipairs({ record.monthcardCrystalsPicked, record.dailyRewardGetted[2], #record.rateRecord.users,
    record.userData.userStatus.request_work_available_sum, record.userData.recheck_time, record.userData.like_week,
    record.shopBlock.mysticShopForceRefreshTimes:getTimes(), record.contractBlock.taskList[1].nowValue,
    record.userData.checkin_status }) do
    words[#words + 1] = tostring(value)
  end
  return table.concat(words, " ")
end

spend(data)
server.change(user:getUserId(), spend)
user:setLoginRewardStatus(data.userData.checkin_status)
local spent = summary(data)
wait(120)
expect(summary(data) == spent and summary(server.dataOf()) == spent,
  "nothing is renewed while it is still February in the town")

local ranking = UIHelp.showRanking()
local function mostFlowers()
  waitFor(function() return ranking:isReadyFlag() and #ranking.goodGrid:getDataList() > 0 end)
  return ranking.goodGrid:getDataList()[1].data.flower_score
end
local thisWeek = mostFlowers()
wait(100)
expect(mostFlowers() < thisWeek, "the open ranking shows the new week")
UIHelp.removeAllNotification(true)
local vip = data:getVipDef()
local renewed = ("0 10000 1000 %d 500 0 %d 0 20 5 false false 0 %d 0 0 0 0 %s"):format(3 * vip.Friends,
  5 * math.max(data:getUnlockedParkingPlaceSum(), 1) + 5, vip.VendingNumber, ("0"):rep(31))
expect(summary(data) == renewed, "the game has renewed all limits: " .. summary(data))
expect(summary(server.dataOf()) == renewed, "the server has renewed all limits: " .. summary(server.dataOf()))
expect(user:loginRewardAvailable(), "the player can check in for the new day")
local function activities(record)
  local names = {}
  for _, activity in ipairs(record.taskBlock.actives) do names[#names + 1] = activity.uid end
  return table.concat(names, " ")
end
expect(activities(data) == activities(server.dataOf()), "the game has the new week's activities: " .. activities(data))

-- After a jump of the clock a new day begins as well.
data.rollTime = 1
steps.jumpDays(48)
expect(data.rollTime == 0, "the turns of the wheel are renewed after a jump of the clock")

-- The server's clock was ahead and is set right, so it is yesterday again, and the player has to log in anew. What is
-- renewed already isn't renewed twice.
expectError("连接断开")
jump(-24)
waitFor(function() return sceneName() == "Cover" and steps.topDialog() end, 60)
steps.answerQuestion("请重新登录", true)
data = steps.waitForRoom().gameData
steps.onBothSides(function(record) record.rollTime = 1 end)
wait(61)
expect(data.rollTime == 1 and server.dataOf().rollTime == 1, "the turns of the wheel are still used up")
