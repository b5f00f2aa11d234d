-- The first part of the main line for a new player: from a guest's meal to the story, and on to a part that needs a
-- higher level.
local steps, goals, stories, kitchen = require("steps"), require("goals"), require("stories"), require("kitchen")
local user = steps.enterRestaurant()
local function onServer(change) server.change(user:getUserId(), change) end
local function finishThread(data)
  for _, step in ipairs(data.taskBlock.mainline.childs) do step.nowValue, step.status = step.monitorValue, 1 end
end

local window = goals.open()
expect(#goals.rows(window.grid) == 2 and textOf("TaskMain/Title") == "第一章 开张大吉",
  "below level 15 the window has no tasks of branches")
shot("main_line_open.png", "GameUI")
tap("TaskMain/taskReward/doBuy")
steps.waitForToast("任务尚未完成，无法领取奖励")
goals.closeTop()

kitchen.tapStove(kitchen.stove())
kitchen.tapCard(kitchen.CAKE)
kitchen.waitForStep(kitchen.stove(), CTEvent.jobRunning)
steps.closeAll()

-- Finishes all but the last guest, on both sides.
local function allButOneGuest(data)
  finishThread(data)
  local guests = data.taskBlock.mainline.childs[2]
  guests.nowValue, guests.status = guests.monitorValue - 1, 0
end
goals.open()
goals.turnTo(goals.DAILY)
finishThread(user.gameData)
user:callMonitor(-1, 1, -1, 0)
waitFor(function() return goals.icon(goals.MAIN).obj_TipFlag:getCount() == 1 end, 2) -- whichever page is open
goals.turnTo(goals.MAIN)
goals.closeTop()
allButOneGuest(user.gameData)
onServer(allButOneGuest)
user:callMonitor(-1, 1, -1, 0)
TaskNotify.clearNotify()
expect(TaskInteface.getTipCount() == 0, "nothing can be claimed before the last guest")
MapLayer.getInstance():addGKMan()
waitFor("TaskNotify/Finish", 120)
wait(0.6)
shot("notice.png", "GameUI")
expect(GameUIInteface.getInstance().tipPoint_task:getCount() == 1, "the task button counts the finished part")

window = goals.open()
expect(goals.icon(goals.MAIN).obj_TipFlag:getCount() == 1, "the open window counts the finished part, too")
local crystals = user:getCrystals()
tap("TaskMain/taskReward/doBuy")
goals.seeRewards()
expect(user:getCrystals() == crystals + 20 and goals.block().mainline.templateId == 1,
  "the part's reward is paid, and the next part begins")
waitFor(function() return not stories.isOver() end)
expect(not TaskInteface.getInstance(), "the window closes when the story begins")
Story.clear(stories.layer())
wait(1)
steps.addLevelOnServer()
NetSender.sendCommonInfo()
tap("LevelUp/But_Big237")
tap("ThingUnlockDialog/But_Big237")
goals.open()
expect(goals.rows(TaskInteface.getInstance().grid_MainTask)[1].bean.nowValue == 1,
  "a cake begun before the part was reached counts for it")
shot("earlier_cake.png", "GameUI")
goals.closeTop()

onServer(finishThread)
goals.open()
expectError("the link was cut")
server.cutAt(X11203Request)
tap("TaskMain/taskReward/doBuy")
wait(15)
onServer(function(data)
  data.taskBlock.mainline.templateId = 2
  for _, step in ipairs(data.taskBlock.mainline.childs) do step.status = 0 end
end)
steps.closeAll()
wait(1)
window = goals.open()
waitFor("TaskMain/lockBg")
expect(not find("lockBg/Panel/publicity") and not find("lockBg/Panel/order"),
  "the player is sent only to features that are unlocked")
shot("main_line_locked.png", "GameUI")
tap("TaskMain/taskReward/doBuy")
steps.waitForToast("餐厅等级达到3级，该任务解锁。")
tap("lockBg/Panel/Menu")
waitFor(function() return MenuTakeInteface.getInstance() and not TaskInteface.getInstance() end)
