-- options: --player settled
-- Reaches and claims goals of all kinds, and does everyday things between opening a window and claiming there. All
-- goals ask for one of these things, so that they are reached all the time.
local expert, steps, goals, stock = require("expert"), require("steps"), require("goals"), require("stock")
local midnight = require("midnight")
local any, need = expert.any, expert.need

local function record() return UserBean.own().gameData end

-- ---- everyday things, by the numbers under which they count

local PATS, BATCHES, GUESTS = 90, 13, 131

local function doSomething()
  if math.random(2) == 1 then return MapLayer.own():motou(any(UserBean.own():getStaffList())) end
  local function isFree(stove) return stove.chufangdechushi and not stove.nowevent end
  MapLayer.own():zuocai(any(MapLayer.own():getChuFangList(), isFree), UserBean.own():getDish(0))
end

local function doMuch()
  for _ = 1, 8 do
    pcall(doSomething)
    wait(0.3)
  end
end

-- ---- claiming

-- Taps a button that claims something. Something that counts may happen just before. Sometimes the player taps twice.
local function claim(button)
  wait(0.6)
  if math.random(3) == 1 then midnight.mayPass() end  -- seldom, because midnight hides what differs
  if math.random(2) == 1 then pcall(doSomething) end
  expert.tapInHurry(need(button))
  if math.random(4) == 1 and reach(button) then tapOn(button) end
end

-- Claims in a random row of a list.
local function claimRow(list, button)
  claim(any(goals.rows(list), function(row) return row.bean:isFinish() and reach(row[button].node) end)[button].node)
end

-- Returns a deed that claims the reward on a page of the task window. `choose` returns whose page it is.
local function claimPage(kind, panel, choose)
  return function()
    goals.openPage(kind, choose(goals.block()))
    claim(find(panel .. "/taskReward/doBuy"))
  end
end

local function claimBranch()
  any(goals.block().branchTaskList, PomTask.isFinish)
  claimRow(goals.openPage(goals.BRANCH).taskFeeder.grid_FeederTask, "obj_getReward")
end

local function openAchievements(group)
  local window = UIHelp.showAchieve()
  wait(0.6)
  tap("TopTable/item" .. group)
  wait(0.3)
  return window
end

local function claimAchievement()
  need(UserBean.achieveFinishFlag > 0)
  claimRow(openAchievements(math.random(0, 5)).achieveGrid, "rewardButton")
end

local function claimCrown()
  local group = any(AchievementGroupDef.datas, function(one)
    return UserBean.own():getAchievementGroupCrown(one.ID) >= one.CrownNumber[1]
  end)
  claim(any({ openAchievements(group.ID).but_Reward.node }, reach))
end

-- ---- finishing goals for crystals

-- The goal may be reached while the player reads the price.
local function buyOff(kind, listIn)
  return function()
    local id  -- of the goal
    expert.pay(expert.crystals, function()
      local button = any(goals.rows(listIn(goals.openPage(kind))), function(row)
        return (not id or row.bean.templateId == id) and reach(row.obj_ImFinish.node)
      end)
      id, button = button.bean.templateId, button.obj_ImFinish
      local price = expert.priceOn(button)
      steps.tapNode(button.node)
      pcall(doSomething)
      expert.answerIfAsked()
      return price
    end)
  end
end

local function befriendGuest()
  NetSender.sendTask_Customer(any(record().baseBlock.customerList, function(guest)
    local isFond = guest.likeSweetTimes >= Staff_CustomerDef.datas[guest.resId + 1].UnlockTimes
    return isFond and not guest.unlock and not goals.block():getCustomerTask(guest.resId)
  end))
end

local function gainLevel()
  need(server.change and UserBean.own():getRestaurantLevel() < #Restaurant.datas)
  steps.addLevelOnServer()
  NetSender.sendCommonInfo()
end

-- ---- playing

local luck  -- what is left to chance in a round, the same in the records of game and server

-- Lets goals ask for one or two more everyday things. Half of them are reached already.
local function renew(list)
  for _, goal in ipairs(list) do
    local missing = math.max((goal.templateId + luck.shift) % 4 - 1, 0)
    goal.monitorType, goal.itemId = ({ PATS, BATCHES, GUESTS })[goal.templateId % 3 + 1], -1
    goal.nowValue = math.max(goal.monitorValue - missing, 0)
    goal.status = missing == 0 and PomTask.FINISHED or PomTask.NOT_FINISH
    -- Else the server would take an achievement as proof of earlier deeds, and raise the steps of the main line.
    goal.statisticsType = Statics.MONITOR_STATISTICS_TYPE_MONDIFY
  end
end

-- The red dots must already show what counting anew shows.
local function expectDots()
  local function dots()
    return TaskInteface.getTipCount() .. " tasks, " .. UserBean.achieveFinishFlag .. " achievements"
  end
  local shown = dots()
  UserBean.own():countFinishedGoals()
  expect(shown == dots(), "the red dots show " .. shown .. ", but it is " .. dots())
end

table.insert(expert.sameFields, "taskBlock")

expert.play(function(data)
  local tasks = data.taskBlock
  if data == record() then
    if luck then expectDots() end
    luck = { shift = math.random(0, 3), room = math.random(0, 40) }
  end
  if #tasks.claimStaffTaskList < 2 and #tasks.staffTaskPool > 0 then
    tasks:takeCommission(tasks.staffTaskPool[1], UserBean.getCurrTimeMM())
  end
  for _, list in ipairs { tasks.mainline.childs, tasks.dailies, tasks.achievementTasks, tasks.branchTaskList } do
    renew(list)
  end
  for _, list in ipairs { tasks.claimStaffTaskList, tasks.customerTaskList } do
    for _, one in ipairs(list) do renew(one.tasks) end
  end
  tasks.achievementHistories:clear()  -- so that crowns can be claimed again
  tasks.secretOrder.resId, tasks.secretOrder.refreshTime = 0, 0  -- the game learns of the visitor's first order later
  for id = 0, 3 do
    local guest = data.baseBlock:getpomcustom(id, true)
    if guest and not tasks:getCustomerTask(id) then guest.likeSweetTimes, guest.unlock = 99, false end
  end
  stock.leaveRoom(data, luck.room)
end, {
  { "does much that counts", doMuch },
  { "claims the main line's reward", claimPage(goals.MAIN, "TaskMain", function(tasks)
    need(tasks.mainline:isChildsFinish())
  end) },
  { "claims the reward for a commission", claimPage(goals.COMMISSION, "TaskRole", function(tasks)
    return any(tasks.claimStaffTaskList, PomTaskStaff.isFinish).staffId
  end) },
  { "claims the reward for a guest's wishes", claimPage(goals.GUEST, "TaskCustomer", function(tasks)
    return any(tasks.customerTaskList, PomTaskCustomer.isChildsFinish).customerId
  end) },
  { "claims the reward for a branch", claimBranch },
  { "claims an achievement", claimAchievement },
  { "claims a crown", claimCrown },
  { "buys off a step", buyOff(goals.MAIN, function(window) return window.grid_MainTask end) },
  { "buys off a branch", buyOff(goals.BRANCH, function(window) return window.taskFeeder.grid_FeederTask end) },
  { "befriends a guest", befriendGuest },
  { "gains a level", gainLevel },
})
