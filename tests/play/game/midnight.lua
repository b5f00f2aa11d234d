-- options: --player settled --now "2027-02-28 23:57"
-- A day and a month turn while he plays: game and server renew the same things.
local user = require("steps").waitForRoom()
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
end
local function summary(record)
  local words = {}
  for _, name in ipairs(counters) do words[#words + 1] = record[name] end
  for _, value in ipairs({ record.monthcardCrystalsPicked, record.dailyRewardGetted[2], #record.rateRecord.users,
    record.userData.userStatus.request_work_available_sum, record.userData.checkin_status }) do
    words[#words + 1] = tostring(value)
  end
  return table.concat(words, " ")
end

spend(data)
server.change(user:getUserId(), spend)
user:setLoginRewardStatus(data.userData.checkin_status)
local spent = summary(data)
wait(120)
expect(summary(data) == spent and summary(server.dataOf()) == spent, "it is still February")

wait(100)
local vip = data:getVipDef()
local renewed = ("0 10000 1000 %d 500 0 %d 0 20 5 false false 0 %d %s"):format(3 * vip.Friends,
  5 * math.max(data:getUnlockedParkingPlaceSum(), 1) + 5, vip.VendingNumber, ("0"):rep(31))
expect(summary(data) == renewed, "the game: " .. summary(data))
expect(summary(server.dataOf()) == renewed, "the server: " .. summary(server.dataOf()))
expect(user:loginRewardAvailable(), "he may check in")

-- A leap in time is a new day as well.
data.rollTime = 1
require("steps").jumpDays(48)
expect(data.rollTime == 0, "the wheel turns again")
