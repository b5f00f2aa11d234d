-- options: --player settled --now "2027-03-10 23:58"
-- Two girls offer commissions just before midnight: one bubble is open, and the reply for the other is late. Both girls
-- offer theirs again on the next day, for which neither counts. One girl has no room whose button would show her
-- commission, so her bubble stays.
local steps = require("steps")
steps.keepGuestsAway()
function FormulaHandle.isCouldEntrust() return false end
local user = steps.waitForRoom()
local COMMON, TARO = 0, 1
steps.onBothSides(function(data)
  for place, id in ipairs({ COMMON, TARO, 2 }) do data.taskBlock.staffTaskPool[place].staffId = id end
end)
local tasks = user.gameData.taskBlock
local offered, late = tasks.staffTaskPool[1], tasks.staffTaskPool[2]

local function asks(commission) return MapLayer.getInstance():getFuWuYuanById(commission.staffId).weituopaovisible end
local function expectToday(count)
  expect(tasks.showStaffTaskNum:getTimes() == count,
    count .. " commissions are shown today, not " .. tasks.showStaffTaskNum:getTimes())
  local unlike = unlikeFields(user.gameData):match("showStaffTaskNum[^\n]*")
  expect(not unlike, "game and server count the same commissions: " .. tostring(unlike))
end

wait(steps.secondsToMidnight() - 10)
NetSender.entrust_getInfo(offered)
waitFor(function() return asks(offered) end)
expectToday(1)
server.delay(15)
NetSender.entrust_getInfo(late)
wait(steps.secondsToMidnight() + 10)
server.delay(0)
wait(15)
expect(not asks(offered) and not asks(late), "after midnight the bubbles of yesterday's commissions are gone")
expectToday(0)
NetSender.entrust_getInfo(late)
waitFor(function() return asks(late) end)
expectToday(1)
NetSender.entrust_getInfo(offered)
wait(70)
expect(not asks(late), "the bubble disappears if the girl has a room that shows her commission")
expect(asks(offered), "the bubble of a common girl stays, as she has no room")
NetSender.entrust_Refuse(offered)
waitFor(function() return not asks(offered) end)

-- The girl who should ask has no job any more, and all others have asked. Another girl asks instead.
steps.onBothSides(function(data)
  local pool = data.taskBlock.staffTaskPool
  for _, commission in ipairs(pool) do commission.isShow = true end
  pool[1].staffId, pool[1].isShow = COMMON, false
  data:getStaffById(COMMON).workType = UserStaff.TYPE_REST
end)
tasks.activeNum = 77 -- progress that the server doesn't know of yet
function FormulaHandle.isCouldEntrust() return true end
MapLayer.getInstance():testweituo()
function FormulaHandle.isCouldEntrust() return false end
waitFor(function()
  local new = tasks.staffTaskPool[3]
  return new and not new.isShow and new.staffId ~= COMMON
end)
expect(tasks.activeNum == 77, "the reply doesn't reset the player's progress")
