-- options: --player settled --now "2027-03-10 23:55"
-- The player's model compared to the server: levels, reports, timed jobs, and a day that ends during the game.
local steps = require("steps")
local user = steps.waitForRoom()
local data, id = user.gameData, user:getUserId()

local function watch(monitorType)
  local goal = PomTaskAchievement()
  goal.templateId, goal.monitorType, goal.monitorValue = 0, monitorType, 1000000
  data.taskBlock.achievementTasks:add(goal)
  return goal
end

-- The next reply brings experience that the server has added. The reward for the new level follows once.
local level, crystals = user:getRestaurantLevel(), user:getCrystals()
local row = Restaurant.datas[level + 1]
local ofPopularityLimit = watch(69)
steps.earnLevel()
NetSender.sendCommonInfo()
waitFor(function() return user:getCrystals() > crystals end)
user:upgradeLevel(level)
wait(1)
expect(user:getCrystals() == crystals + row.rewards[2]:getSum(), "the level's crystals came once")
expect(ofPopularityLimit.nowValue == user:getGpLimit(), "and the goals heard of it")

-- A report counts only after the server has accepted it.
local openedTheRanking = 62
local goal = watch(openedTheRanking)
server.refuseNext(X11201Request, 1001)
for _ = 1, 2 do NetSender.syncMonitor(openedTheRanking, 1, -1, 1, -1, -1, nil) end
expect(goal.nowValue == 0, "nothing counts before the answer")
wait(1)
expect(goal.nowValue == 1, "of two reports the refused one doesn't count")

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
expect(ended == 1 and user:getBiSaiTask(), "the first has ended")
wait(3)
expect(ended == 2 and not user:getBiSaiTask(), "and the second")

-- Midnight.
local resting = user:getStaffList(UserStaff.TYPE_STAFFROOM)[1]
local ofHerLevel = watch(109)
ofHerLevel.itemId = resting:getId()
local flowers, duels = user:getFreeFlowerSum(), user:getPKRemain()
user:getUserStatus().send_free_flower_available_sum = 1
data.pkRec:add(11)
user:setLoginRewardStatus(("1"):rep(10))
wait(200)
expect(user:pked(11) and not user:loginRewardAvailable(), "it is still today")
expect(ofHerLevel.nowValue == resting:getLevel(), "what she learns while she rests counts before she comes down")
wait(150)
expect(user:getPKRemain() == duels and user:getFreeFlowerSum() == flowers, "the new day brings its allowances")
expect(user:loginRewardAvailable(), "and its check-in")
