-- options: --player settled --now "2027-03-10 23:58"
-- Two girls ask him a favour just before midnight: one bubble stands open, the other's answer is late. Both ask anew on
-- the next day, which counts neither.
local steps = require("steps")
steps.keepGuestsAway()
function MapLayer:testweituo() end
local user = steps.waitForRoom()
local tasks = user.gameData.taskBlock
local heard, late = tasks.staffTaskPool[1], tasks.staffTaskPool[2]

local function asks(favour) return MapLayer.getInstance():getFuWuYuanById(favour.staffId).weituopaovisible end
local function expectToday(count)
  expect(tasks.showStaffTaskNum:getTimes() == count, count .. " today, not " .. tasks.showStaffTaskNum:getTimes())
  local unlike = unlikeFields(user.gameData):match("showStaffTaskNum[^\n]*")
  expect(not unlike, "both sides count the same: " .. tostring(unlike))
end

local day, town = 24 * 3600, 8 * 3600
local function untilMidnight() return day - (UserBean.getCurrTimeMM() // 1000 + town) % day end

wait(untilMidnight() - 10)
NetSender.entrust_getInfo(heard)
waitFor(function() return asks(heard) end)
expectToday(1)
server.delay(15)
NetSender.entrust_getInfo(late)
wait(untilMidnight() + 10)
server.delay(0)
wait(15)
expect(not asks(heard) and not asks(late), "he can't accept what the server no longer offers")
expectToday(0)
NetSender.entrust_getInfo(late)
waitFor(function() return asks(late) end)
expectToday(1)
agree()
