-- options: --player settled
-- Reaches and claims goals of all kinds, and does everyday things between opening a window and claiming there. All
-- goals ask for a few of these things, so that they are reached all the time.
local expert, steps, goals, stock = require("expert"), require("steps"), require("goals"), require("stock")
local any, need, answerIfAsked = expert.any, expert.need, expert.answerIfAsked

local function record() return UserBean.own().gameData end
local function isReached(goal) return goal:isFinish() end
local function isClaimed(goal) return goal:isRewarded() end

-- ---- what goals ask for, by the numbers in the tables

local PATS, BATCHES, INGREDIENTS, GUESTS = 90, 13, 198, 131
local everyday = {
  function() MapLayer.own():motou(any(UserBean.own():getStaffList())) end,
  function()
    local function isFree(one) return one.chufangdechushi and not one.nowevent end
    local stove = any(MapLayer.own():getChuFangList(), isFree)
    MapLayer.own():zuocai(stove, UserBean.own():getDish(0))
  end,
  function()
    local lot = any(record():getMatshopBlock().items, function(one) return one.itemId >= 0 end)
    NetSender.sendMaterial_Buy(M_MainIngreDef.datas[lot.itemId + 1], lot)
  end,
}
local function doSomething() any(everyday)() end
local function doMuch()
  for _ = 1, 8 do
    pcall(doSomething)
    wait(0.3)
  end
end

local TABLES = {
  Task_DailyDef, Task_BranchDef, Task_Thread_ChildsDef, Task_StaffsDef, Task_Customer_ChildsDef, AchievementDef,
}
for _, rows in ipairs(TABLES) do
  for place, row in ipairs(rows.datas) do
    if row.MonitorType > 0 then
      row.MonitorType, row.MonitorItemID = ({ PATS, BATCHES, INGREDIENTS, GUESTS })[place % 4 + 1], -1
      row.MonitorValue = 1
    end
  end
end

local luck  -- what is left to chance in a round, the same in the records of game and server

-- Lets a goal begin anew, or be reached already.
local function renew(goal, rows)
  local row, isDone = rows.datas[goal.templateId + 1], goal.templateId % 5 >= luck.open
  goal.monitorType, goal.itemId, goal.monitorValue = row.MonitorType, row.MonitorItemID, row.MonitorValue
  goal.nowValue, goal.status = isDone and 1 or 0, isDone and PomTask.FINISHED or PomTask.NOT_FINISH
  -- Else the server would take an achievement as proof of earlier deeds, and raise the steps of the main line.
  goal.statisticsType = Statics.MONITOR_STATISTICS_TYPE_MONDIFY
end
local function renewAll(list, rows)
  for _, goal in ipairs(list) do renew(goal, rows) end
end

-- ---- claiming

-- Sometimes leaves the window before the reply comes.
local function mayLeave()
  if math.random(3) == 1 then UIHelp.dismissTopDialog() end
end

-- Lets something happen before a tap, and sometimes taps twice.
local function claim(node)
  if math.random(2) == 1 then pcall(doSomething) end
  if math.random(25) == 1 then jump(steps.secondsToMidnight() / 3600) end
  steps.tapNode(node)
  if math.random(4) == 1 and reach(node) then tapOn(node) end
  mayLeave()
end

local function claimMainLine()
  need(goals.block().mainline:isChildsFinish())
  goals.openPage(goals.MAIN)
  claim(find("TaskMain/taskReward/doBuy"))
end

local function claimCommission()
  local commission = any(goals.block().claimStaffTaskList, PomTaskStaff.isFinish)
  goals.openPage(goals.COMMISSION, commission.staffId)
  claim(find("TaskRole/taskReward/doBuy"))
end

local function claimWishes()
  local wishes = any(goals.block().customerTaskList, PomTaskCustomer.isChildsFinish)
  goals.openPage(goals.GUEST, wishes.customerId)
  claim(find("TaskCustomer/taskReward/doBuy"))
end

local function claimBranch()
  any(goals.block().branchTaskList, isReached)
  local rows = goals.rows(goals.openPage(goals.BRANCH).taskFeeder.grid_FeederTask)
  claim(any(rows, function(row) return row.bean:isFinish() and reach(row.obj_getReward.node) end).obj_getReward.node)
end

-- Opens all chests at once.
local function openChests()
  need(TaskDailyReward.isCouldGetReward() + TaskWeekReward.isCouldGetReward() > 0)
  goals.openPage(goals.DAILY)
  local chests = TaskDailyReward.instance.obj_DailyRewards:children()
  chests[#chests + 1] = TaskWeekReward.instance.rewardItem.node
  for _, chest in ipairs(chests) do
    if alive(chest) and chest:child("Light"):active() and reach(chest) then tapOn(chest) end
  end
  mayLeave()
end

local function claimAchievement()
  need(UserBean.achieveFinishFlag > 0)
  local window = UIHelp.showAchieve()
  wait(0.6)
  tap("TopTable/item" .. math.random(0, 5))
  wait(0.3)
  local rows = goals.rows(window.achieveGrid)
  claim(any(rows, function(row) return row.bean:isFinish() and reach(row.rewardButton.node) end).rewardButton.node)
end

local function claimCrown()
  local group = any(AchievementGroupDef.datas, function(one)
    return UserBean.own():getAchievementGroupCrown(one.ID) >= one.CrownNumber[1]
  end)
  local window = UIHelp.showAchieve()
  wait(0.6)
  tap("TopTable/item" .. group.ID)
  wait(0.3)
  claim(any({ window.but_Reward.node }, reach))
end

-- A second device asks for what has been claimed already. If the server gives it, this game has less than the server.
local function claimAgain()
  local tasks = goals.block()
  local ask, fields = table.unpack(any {
    { X11204Request, function() return { taskId = any(tasks.clearActiveTaskIds) } end },
    { X11210Request, function() return { achiTaskId = any(tasks.achievementTasks, isClaimed).templateId } end },
    { X11217Request, function() return { taskId = any(tasks.overBranchTaskIdList) } end },
  })
  expert.askAs(UserBean.own():getUserId(), ask, fields())
end

-- ---- finishing goals for crystals

local function buyOff(kind, rowsIn)
  return function()
    local id  -- of the goal
    expert.pay(expert.crystals, function()
      local rows = goals.rows(rowsIn(goals.openPage(kind)))
      local row = any(rows, function(one)
        return (not id or one.bean.templateId == id) and one.obj_ImFinish.node:active() and reach(one.obj_ImFinish.node)
      end)
      id = row.bean.templateId
      local price = expert.priceOn(row.obj_ImFinish)
      steps.tapNode(row.obj_ImFinish.node)
      pcall(doSomething)
      answerIfAsked()
      return price
    end)
  end
end

-- ---- the check-in

local function checkIn()
  local sheet = UIHelp.showCheckIn()
  wait(0.6)
  claim(any({ sheet.obj_Check.node, sheet.obj_Check_Cat }, reach))
end

local function makeUpForDay()
  need(not UserBean.own():loginRewardAvailable() and UserBean.own():getItemSum(Statics.TYPE_CONSUMABLE, 45) == 0)
  expert.payByButton(expert.crystals, function()
    local button = UIHelp.showCheckIn().obj_Check_Crystal
    wait(0.6)
    return need(reach(button.node) and button)
  end)
end

-- ---- the mystery visitor

local function openOrder(isOffered)
  need(goals.block().secretOrder.show == isOffered)
  UIHelp.showSecretDialog()
  waitFor(function() return SecretDialog.instance end)
  wait(0.6)
  need(goals.block().secretOrder.show == isOffered)  -- opening it can bring the next order
  return SecretDialog.instance
end

local function answerVisitor()
  local dialog = openOrder(true)
  claim(any({ dialog.but_Finish.node, dialog.but_Finish.node, dialog.but_Adjust.node }, reach))
end

local function endRest()
  expert.payByButton(expert.crystals, function() return openOrder(false).but_Flush end, 1)
end

-- ---- special guests

local function befriendGuest()
  NetSender.sendTask_Customer(any(record().baseBlock.customerList, function(guest)
    local isFond = guest.likeSweetTimes >= Staff_CustomerDef.datas[guest.resId + 1].UnlockTimes
    return isFond and not guest.unlock and not goals.block():getCustomerTask(guest.resId)
  end))
end

-- ---- levels

local function gainLevel()
  need(server.change and UserBean.own():getRestaurantLevel() < #Restaurant.datas)
  steps.addLevelOnServer()
  NetSender.sendCommonInfo()
end

-- ---- playing

-- Seldom, because much of what could differ is renewed then.
local function waitForMidnight()
  need(math.random(4) == 1)
  jump((steps.secondsToMidnight() - 5) / 3600)
end

local function drawLots()
  luck = {
    open = math.random(0, 4),  -- of five goals
    room = math.random(0, 40),
    cards = math.random(0, 2),
    isSheetEmpty = math.random(3) > 1,
    points = any { 0, 60, 190, 390, 640 },
    order = any(MysticThreadDef.datas),
    isOffered = luck and math.random(2) == 1 or false,
    orderEnds = UserBean.getCurrTimeMM() + (luck and any { 20, 600 } or 3600 * 48) * 1000,
  }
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
  if data == record() then
    if luck then expectDots() end
    drawLots()
  end
  local tasks = data.taskBlock
  if tasks.mainline:isRewarded() then tasks.mainline.status = PomTask.NOT_FINISH end
  renewAll(tasks.mainline.childs, Task_Thread_ChildsDef)
  renewAll(tasks.dailies, Task_DailyDef)
  renewAll(tasks.achievementTasks, AchievementDef)
  if #tasks.claimStaffTaskList < 2 and #tasks.staffTaskPool > 0 then
    tasks:takeCommission(tasks.staffTaskPool[1], UserBean.getCurrTimeMM())
  end
  for _, commission in ipairs(tasks.claimStaffTaskList) do renewAll(commission.tasks, Task_StaffsDef) end
  for _, wishes in ipairs(tasks.customerTaskList) do renewAll(wishes.tasks, Task_Customer_ChildsDef) end
  tasks.achievementHistories:clear()
  tasks.clearActiveTaskIds:clear()
  tasks.activeNum = luck.points
  tasks.overBranchTaskIdList:clear()
  tasks.branchTaskList:clear()
  for place, row in ipairs(Task_BranchDef.datas) do
    if row.UnlockID == -1 and row.MonitorType > 0 then
      local branch = PomTask()
      branch.templateId = place - 1
      renew(branch, Task_BranchDef)
      tasks.branchTaskList:add(branch)
    end
  end
  for id = 0, 3 do
    local guest = data.baseBlock:getpomcustom(id, true)
    if guest and not tasks:getCustomerTask(id) then
      guest.likeSweetTimes, guest.unlock = 99, false
      guest.overTaskIds:clear()
    end
  end

  local order = tasks.secretOrder
  order.resId, order.show, order.refreshTime = luck.order.Id, luck.isOffered, luck.orderEnds
  if luck.isSheetEmpty then data.userData.checkin_status = data.userData.checkin_status:gsub("1", "0") end
  if data == record() then UserBean.own():setLoginRewardStatus(data.userData.checkin_status) end
  stock.set(data, Statics.TYPE_CONSUMABLE, 45, luck.cards)
  stock.leaveRoom(data, luck.room)
end, {
  { "does something that counts", doSomething },
  { "does much that counts", doMuch },
  { "claims the main line's reward", claimMainLine },
  { "claims the reward for a commission", claimCommission },
  { "claims the reward for a guest's wishes", claimWishes },
  { "claims the reward for a branch", claimBranch },
  { "opens all chests", openChests },
  { "claims an achievement", claimAchievement },
  { "claims a crown", claimCrown },
  { "claims something again", claimAgain },
  { "buys off a step", buyOff(goals.MAIN, function(window) return window.grid_MainTask end) },
  { "buys off a branch", buyOff(goals.BRANCH, function(window) return window.taskFeeder.grid_FeederTask end) },
  { "checks in", checkIn },
  { "makes up for a missed day", makeUpForDay },
  { "ends the visitor's rest", endRest },
  { "answers the visitor", answerVisitor },
  { "befriends a guest", befriendGuest },
  { "gains a level", gainLevel },
  { "waits for midnight", waitForMidnight },
})
