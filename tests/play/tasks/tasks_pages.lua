-- options: --player settled --now "2027-03-14 23:40"
-- Every page of the task window up to its reward. Then a new week begins while it is open.
local steps, goals = require("steps"), require("goals")
require("fingers").keepRoomStill()
local user = steps.waitForRoom()
local fromNewerServer = PomTaskCustomer()
fromNewerServer.customerId = 999
goals.block().customerTaskList:add(fromNewerServer)
local window = goals.open()
shot("main_line_done.png", "GameUI")
tap("TaskMain/taskReward/doBuy")
goals.seeRewards()
local step, crystals = goals.rows(window.grid_MainTask)[1], user:getCrystals()
shot("main_line_steps.png", "GameUI")
local function stepsDone()
  local done = 0
  for _, child in ipairs(goals.block().mainline.childs) do done = done + child.status end
  return done
end
local done = stepsDone()
goals.tap(step.obj_ImFinish)
NetSender.sendTask_Common(nil) -- a new level does the same
wait(0.5)
steps.answer(true)
expect(step.obj_Finished:active() and user:getCrystals() == crystals - 30, "a step can be finished for 30 crystals")
expect(stepsDone() == done + 1, "the finished step counts for the whole part")

goals.turnTo(goals.BRANCH)
shot("branches.png", "GameUI")
goals.tap(goals.rows(window.taskFeeder.grid_FeederTask)[1].obj_getReward)
goals.seeRewards()
local branches = goals.rows(window.taskFeeder.grid_FeederTask)
expect(#branches == 5 and branches[5].bean.templateId == 1 and goals.block():isOverBranch(0),
  "the next branch is listed after the claimed one")
goals.tap(branches[1].obj_ImFinish)
steps.answer(true)
expect(branches[1].obj_getReward.node:active(), "a branch finished for crystals can be claimed")

goals.turnTo(goals.DAILY)
shot("dailies.png", "GameUI")
local function chest(place) return TaskDailyReward.instance.obj_DailyRewards:children()[place] end
server.delay(3)
goals.tap(chest(1))
window:try_ShowFirstTask(window:placeOfIcon(goals.BRANCH, 0))  -- as after a lost link, when no sheet is in the way
goals.seeRewards()
server.delay(0)
goals.turnTo(goals.DAILY)
expect(not chest(1):child("Light"):active() and goals.icon(goals.DAILY).obj_TipFlag:getCount() == 0,
  "the opened chest isn't marked any more")
goals.tap(chest(1))
wait(0.5)
shot("chests.png", "GameUI", "Task")
goals.closeTop()
expect(textOf("WeekPoints/Tip") == "160/200", "the week's points include today's")

local done, running = goals.block().claimStaffTaskList[1], goals.block().claimStaffTaskList[2]
-- One point less than three hearts.
steps.onBothSides(function(data) data:getStaffById(done.staffId).favorability = 749 end)
local function storyOfHearts()
  for _, story in ipairs(user.staffstoryList) do
    if story.def.StaffId == done.staffId and story.def.UnlockType == 221 then return story end
  end
end
expect(storyOfHearts().lockflag, "the girl's story is locked before her third heart")
local favour, calls = user:getStaff(done.staffId):getFavorablityPoint(), TaskInteface.getTipCount()
goals.turnTo(goals.COMMISSION, running.staffId)
shot("commission.png", "GameUI")
goals.turnTo(goals.COMMISSION, done.staffId)
tap("TaskRole/taskReward/doBuy")
goals.seeRewards()
expect(user:getStaff(done.staffId):getFavorablityPoint() == favour + done:getFavor(),
  "the commission's reward raises the girl's affection")
expect(not storyOfHearts().lockflag, "the third heart has unlocked the girl's story")
expect(TaskInteface.getTipCount() == calls - 1, "the task button counts one finished commission less")
expect(not goals.icon(goals.COMMISSION, done.staffId) and window.selectTaskType == goals.DAILY,
  "after the claimed commission the page before it is shown")

goals.turnTo(goals.GUEST, 0)
shot("guest.png", "GameUI")
expect(goals.rows(window.taskCustomer.grid_CustomerTask)[1].label_Title:text() == "为小满制作两次草莓蛋糕",
  "the wish names the guest")
tap("TaskCustomer/taskReward/doBuy")
goals.seeRewards()
expect(textOf("TaskCustomer/Title") == "一幅新画", "the guest's next wish is shown")
tap("TaskCustomer/taskReward/doBuy")
steps.waitForToast("该任务还没有完成")

local offer = goals.block().staffTaskPool[1]
NetSender.entrust_getInfo(offer)
waitFor(function() return offer.isShow end)
NetSender.entrust_Revise(offer)
waitFor(function() return offer:getIsNew() end)
local unwanted = goals.block().staffTaskPool[1]
NetSender.entrust_getInfo(unwanted)
NetSender.entrust_Refuse(unwanted)
steps.waitForToast("今日已拒绝1次委托")

goals.turnTo(goals.DAILY)
steps.jumpDays(25)
expect(textOf("WeekPoints/Tip") == "0/200" and #goals.block().clearActiveTaskIds == 0,
  "the new day and week begin without points")
goals.tap(goals.icon(goals.COMMISSION, running.staffId))
expect(not goals.icon(goals.COMMISSION, running.staffId), "a commission that has expired isn't listed")
