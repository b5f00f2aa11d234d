-- options: --player settled
-- A guest has become a friend, and the window closes after her last wish. During a visit her wishes are shown later,
-- like all rewards.
local steps, goals, visits = require("steps"), require("goals"), require("visits")
require("fingers").keepRoomStill()
local STRANGER = 2
steps.waitForRoom()
steps.onBothSides(function(data)
  local stranger = data.baseBlock:getpomcustom(STRANGER, true)
  stranger.likeSweetTimes, stranger.unlock = 9, false
end)
NetSender.sendTask_Customer(UserBean.own().gameData.baseBlock:getpomcustom(STRANGER, true))
waitFor(function() return goals.block():getCustomerTask(STRANGER) end)
local book = UIHelp.showCustomInterface(STRANGER)
wait(1)
book:closeDialog1(nil)
waitFor(function() return TaskInteface.getInstance() and TaskInteface.getInstance().selectTaskID == STRANGER end)
wait(1)
shot("won_guest.png", "GameUI")
tapOn(goals.icon(goals.GUEST, STRANGER).node)
expect(textOf("TaskCustomer/Title") == "今日运势", "the window shows the guest's page, and her icon can be tapped")

-- ---- the guest's next wishes depend on how much she likes the player by then
steps.onBothSides(function(data)
  data.baseBlock:getpomcustom(STRANGER, true).favorability = 60
  local wishes = data.taskBlock:getCustomerTask(STRANGER)
  wishes.status = PomTask.FINISHED
  for _, task in ipairs(wishes.tasks) do task.nowValue, task.status = task.monitorValue, PomTask.FINISHED end
end)
tap("TaskCustomer/taskReward/doBuy")
goals.seeRewards()
expect(textOf("TaskCustomer/Title") == "大吉之日", "the guest has a next wish")
expect(goals.block():getCustomerTask(STRANGER).tasks[1]:isFinish(),
  "a wish for a heart that the player already has is done at once")
goals.closeTop()

visits.go(11)
tap("GameUI_Friend/Left/Task")
waitFor(function() return TaskInteface.getInstance() end)
TaskInteface.getInstance():try_ShowFirstTask(0)
wait(1)
tap("TaskMain/taskReward/doBuy")
steps.answer(true)
expect(visits.waitForDoors().zijiflag, "claiming the reward leads home from the visit")
