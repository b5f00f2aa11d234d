-- options: --player settled --now "2027-03-10 23:58"
-- The player helps a friend just before midnight, and the server learns of it afterwards, because the phone has slept
-- meanwhile. The help counts for the new day.
local steps, visits = require("steps"), require("visits")
local user = steps.waitForRoom()
visits.go(22)
visits.tapBubbleOf(visits.stoveToHelp())
waitFor(function() return user:kitchenHandledTime(22) > 0 end)
jump(steps.secondsToMidnight() / 3600 + 0.01)
waitFor("Reward")
wait(30)
local function helpsToday(data) return data.handleKitchenDailyTimes:getTimes() end
expect(helpsToday(server.dataOf()) > 0, "the server has counted the help for the new day")
expect(helpsToday(user.gameData) == helpsToday(server.dataOf()), "the game has counted it for the new day as well")
expect(user:kitchenHandledTime(22) == helpsToday(user.gameData), "the friend was helped today")
