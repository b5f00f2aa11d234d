-- options: --player settled
-- Does what comes back every day: checks in, opens the chests for daily tasks, and answers the mystery visitor.
-- Meanwhile days and the visitor's orders end, also while a window is open.
local expert, goals, midnight, stock = require("expert"), require("goals"), require("midnight"), require("stock")
local any, need = expert.any, expert.need

local function record() return UserBean.own().gameData end

-- Taps a random one of these buttons, sometimes only after something has ended.
local function tapOneOf(...)
  local button = any({ ... }, reach)
  midnight.mayPass()
  expert.tapInHurry(button)
end

-- ---- the check-in

local function openSheet()
  local sheet = UIHelp.showCheckIn()
  wait(0.6)
  return sheet
end

local function checkIn()
  local sheet = openSheet()
  tapOneOf(sheet.obj_Check.node, sheet.obj_Check_Cat)
end

local function makeUpForDay()
  midnight.payByButton(function()
    local sheet = openSheet()
    local reward = sheet.uiGrid:getDataList()[record():getCheckInDaySum() + 1].bean
    need(not expert.isRehearsing() or reward.type ~= Statics.TYPE_CRYSTALS)  -- it would hide what is paid
    return sheet.obj_Check_Crystal
  end)
end

-- ---- the chests

-- Opens all chests at once.
local function openChests()
  need(TaskDailyReward.isCouldGetReward() + TaskWeekReward.isCouldGetReward() > 0)
  goals.openPage(goals.DAILY)
  midnight.mayPass()
  local chests = TaskDailyReward.instance.obj_DailyRewards:children()
  chests[#chests + 1] = TaskWeekReward.instance.rewardItem.node
  for _, chest in ipairs(chests) do
    if alive(chest) and chest:child("Light"):active() and reach(chest) then expert.tapInHurry(chest) end
  end
end

-- ---- the visitor

local function openOrder()
  UIHelp.showSecretDialog()
  waitFor(function() return SecretDialog.instance end)
  wait(0.6)
  return SecretDialog.instance
end

local function answerVisitor()
  need(goals.block().secretOrder.show)
  local dialog = openOrder()
  tapOneOf(dialog.but_Finish.node, dialog.but_Adjust.node)
end

local function endRest()
  need(not goals.block().secretOrder.show)
  midnight.payByButton(function() return openOrder().but_Flush end, 1)
end

-- ---- playing

for _, field in ipairs { "userData.checkin", "userData.recheck", "taskBlock.dailies", "taskBlock.clearActiveTaskIds",
  "taskBlock.activeNum", "taskBlock.secretOrder" } do
  table.insert(expert.sameFields, field)
end

local luck  -- what is left to chance in a round, the same in the records of game and server

expert.play(function(data)
  if data == record() then
    local isRehearsing = expert.isRehearsing()  -- the player can then buy everything, and no price falls
    luck = {
      isSheetEmpty = isRehearsing or math.random(3) > 1,
      cards = isRehearsing and 0 or math.random(0, 2),
      tasks = math.random(0, 4),
      points = any { 0, 60, 190, 390, 640 },
      order = any(MysticThreadDef.datas).Id,
      isOffered = not isRehearsing and math.random(2) == 1,
      orderEnds = UserBean.getCurrTimeMM() + (isRehearsing and 48 * 3600 or any { 20, 600 }) * 1000,
      room = math.random(0, 40),
    }
  end
  if luck.isSheetEmpty then data.userData.checkin_status = data.userData.checkin_status:gsub("1", "0") end
  if data == record() then UserBean.own():setLoginRewardStatus(data.userData.checkin_status) end
  stock.set(data, Statics.TYPE_CONSUMABLE, 45, luck.cards)  -- each makes up for a missed day

  local tasks = data.taskBlock
  for _, task in ipairs(tasks.dailies) do
    if task.templateId % 5 < luck.tasks then task.status, task.nowValue = PomTask.FINISHED, task.monitorValue end
  end
  tasks.clearActiveTaskIds:clear()
  tasks.activeNum = luck.points

  local order = tasks.secretOrder
  order.resId, order.show, order.refreshTime = luck.order, luck.isOffered, luck.orderEnds
  stock.leaveRoom(data, luck.room)
end, {
  { "checks in", checkIn },
  { "makes up for a missed day", makeUpForDay },
  { "opens all chests", openChests },
  { "answers the visitor", answerVisitor },
  { "ends the visitor's rest", endRest },
  { "sleeps until something ends", midnight.sleep },
})
