-- Commissions that girls offer, and steps to which the task window leads.
local steps, hand, lists, wants, goals, chat = require("steps"), require("hand"), require("lists"), require("wants"), require("goals"), require("chat")
local commissions = {}
local EASY = { wants.COOKING, wants.PAT, wants.PRESENT }

local function isEasy(goal)
  return lists.first(EASY, function(kind) return kind == goal.monitorType end)
end

-- Whether the girl's bubble can be tapped. Girls also ask upstairs, outside of the screen, and where the bubble of a
-- stove covers theirs.
local function isInSight(bubble)
  local x, y = require("fingers").on(bubble)
  return bubble:activeInScene() and math.abs(x) < 800 and math.abs(y) < 450 and Overhead.isMeant(bubble, { x = x, y = y })
end

function commissions.answer()
  local girl = lists.first(MapLayer.getInstance().pplist, function(person)
    return person.weituopaovisible and isInSight(person.weituopaopaintnode.node)
  end)
  if not girl then return end
  hand.touch(girl.weituopaopaintnode.node)
  local dialog = hand.dialog(StaffEntrustDialog)
  local isHard = lists.first(dialog.taskStaff.tasks, function(goal) return not isEasy(goal) end)
  steps.press(isHard and "拒绝" or "接受")
end

function commissions.claimReward()
  local commission = lists.first(goals.block().claimStaffTaskList, PomTaskStaff.isFinish)
  if not commission then return end
  hand.turnToTasks(goals.COMMISSION, commission.staffId)
  hand.press("TaskRole/taskReward/doBuy")
  hand.takeReward()
end

local function followStep(kind)
  hand.turnToTasks(goals.MAIN)
  hand.press(lists.first(goals.rows(TaskInteface.getInstance().grid_MainTask), function(row) return row.bean.monitorType == kind end).obj_Go)
end

function commissions.buyFromStranger()
  if not wants.any(wants.MYSTIC_GOODS) then return end
  followStep(wants.MYSTIC_GOODS)
  local user = UserBean.own()
  local offer = lists.best(hand.dialog(LimitShopInteface).grid.node:children(), function(card)
    local goods, price = card:get(LimitItem).shopDef, tonumber(card:get(LimitItem).label_Price:text())
    local purse = ({ [Statics.TYPE_COINS] = user:getCoins(), [Statics.TYPE_FRIENDSHIP] = user:getFriendshipValue() })[goods.CurrencyType]
    return purse and purse >= price and -price
  end)
  if not offer then return end
  steps.tapNode(offer)
  hand.agree()
end

function commissions.greetInChat()
  if not wants.any(wants.GREETING) then return end
  followStep(wants.GREETING)
  waitFor("ChatDialog/ChannelGroup")
  chat.showTab(chat.PUBLIC)
  chat.say("大家好")
  chat.close()
end

return commissions
