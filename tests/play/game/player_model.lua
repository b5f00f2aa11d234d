-- options: --player settled --now "2027-03-10 23:55"
-- The player's model compared to the server: levels, reports, timed jobs, and a day that ends during the game.
local steps = require("steps")
local user = steps.waitForRoom()
local data, id = user.gameData, user:getUserId()

local watching = {} -- goals that only the game has
local function watch(monitorType)
  local goal = PomTaskAchievement()
  goal.templateId, goal.monitorType, goal.monitorValue = 0, monitorType, 1000000
  data.taskBlock.achievementTasks:add(goal)
  watching[#watching + 1] = goal
  return goal
end

-- The next reply brings experience that the server has added. The reward for the new level follows once.
local level, crystals = user:getRestaurantLevel(), user:getCrystals()
local row = Restaurant.datas[level + 1]
local ofPopularityLimit = watch(69)
steps.addLevelOnServer()
NetSender.sendCommonInfo()
waitFor(function() return user:getCrystals() > crystals end)
user:upgradeLevel(level)
wait(1)
expect(user:getCrystals() == crystals + row.rewards[2]:getSum(), "the new level's crystals are paid once")
expect(ofPopularityLimit.nowValue == user:getGpLimit(), "the goal for the limit of popularity counts the new level")

-- A report counts only after the server has accepted it.
local openedTheRanking = 62
local goal = watch(openedTheRanking)
server.refuseNext(X11201Request, 1001)
for _ = 1, 2 do NetSender.syncMonitor(openedTheRanking, 1, -1, 1, -1, -1, nil) end
expect(goal.nowValue == 0, "a report doesn't count before the reply")
wait(1)
expect(goal.nowValue == 1, "of two reports only the accepted one counts")

-- Each job ends once, also if its callback adds the next.
local ended = 0
local function startJob()
  local job = BiSaiTask()
  job.finishTime = UserBean.getCurrTimeMM() + 2000
  job:setFinishCallback(function()
    ended = ended + 1
    if ended == 1 then startJob() end
  end)
  user:addEvent(job)
end
user:removeEvent(user:getBiSaiTask())  -- removes the job of the real contest
startJob()
wait(3)
expect(ended == 1 and user:getBiSaiTask(), "the first job has ended once and has added the second")
wait(3)
expect(ended == 2 and not user:getBiSaiTask(), "the second job has ended once")

-- Midnight.
local resting = user:getStaffList(UserStaff.TYPE_STAFFROOM)[1]
local ofGirlsLevel = watch(109)
ofGirlsLevel.itemId = resting:getId()
local flowers, duels = user:getFreeFlowerSum(), user:getPKRemain()
user:getUserStatus().send_free_flower_available_sum = 1
data.pkRec:add(11)
user:setLoginRewardStatus(("1"):rep(10))
wait(200)
expect(user:pked(11) and not user:loginRewardAvailable(), "before midnight nothing is renewed")
expect(ofGirlsLevel.nowValue == resting:getLevel(), "a resting girl's new level counts for the goal at once")
wait(150)
expect(user:getPKRemain() == duels and user:getFreeFlowerSum() == flowers, "the new day renews duels and flowers")
expect(user:loginRewardAvailable(), "the player can check in for the new day")
for _, goal in ipairs(watching) do data.taskBlock.achievementTasks:remove(goal) end
