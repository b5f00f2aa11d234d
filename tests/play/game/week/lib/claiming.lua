-- Collects rewards where a red dot shows that there are some.
local steps, hand, lists, goals = require("steps"), require("hand"), require("lists"), require("goals")
local claiming = {}

function claiming.mainLine()
  local line = goals.block().mainline
  if not UserBean.own():isThreadTaskUnlock() or not line:isChildsFinish() then return end
  hand.turnToTasks(goals.MAIN)
  hand.press("TaskMain/taskReward/doBuy")
  hand.takeReward()
  wait(1)
end

function claiming.chests()
  if TaskDailyReward.isCouldGetReward() + TaskWeekReward.isCouldGetReward() == 0 then return end
  hand.turnToTasks(goals.DAILY)
  local chests = lists.where(TaskDailyReward.instance.obj_DailyRewards:children(), function() return true end)
  chests[#chests + 1] = TaskWeekReward.instance.rewardItem.node
  hand.press(lists.first(chests, function(chest) return chest:get(TaskChestItem).light:active() end))
  hand.takeReward()
end

function claiming.achievement()
  local reached = lists.first(UserBean.own():getAchievement(), function(goal) return goal:isFinish() end)
  if not reached then return end
  local row = AchievementDef.datas[reached.templateId + 1]
  hand.open("Normal/management", "Manager/Achieve", "TopTable/item" .. row.Group)
  wait(0.3)
  local card = steps.row(AchieveInteface.getInstance().achieveGrid, function(entry) return entry.bean:isFinish() end)
  hand.press(card:get(AchieveItem).rewardButton)
  hand.takeReward()
end

function claiming.mail()
  if #UserBean.own().systemMails == 0 then return end
  hand.open("Normal/mail")
  hand.dialog(MailInteface)
  require("mailbox").showTab(MailInteface.USE_TYPE_SYS)
  hand.press(MailInteface.instance.panelList[MailInteface.USE_TYPE_SYS + 1]:child("All"))
  wait(1)
end

return claiming
