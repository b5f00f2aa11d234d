-- options: --player settled
-- Gives a few girls jobs, presents and potions, lets them use their skills, turns them into cats and carries out their
-- commissions.
local expert, steps, goals = require("expert"), require("steps"), require("goals")
local any, answerIfAsked = expert.any, expert.answerIfAsked
local JOBS = { "Job_Cook0", "Job_Server1", "Job_Promo2", "Job_Rest3" }

-- Few girls, so that much happens to the same ones. The settled player has awakened the last one.
local GIRLS = { [0] = true, [1] = true, [2] = true, [5] = true }
local function girl(suits)
  return any(UserBean.own():getStaffList(), function(one) return GIRLS[one:getId()] and (not suits or suits(one)) end)
end
local function isHome(one) return UserStaff.isOnMap(one:getWorkType()) end
local function hasSkill(one) return isHome(one) and one.bean.wakeup end

-- ---- on the map

-- Presses a button in the row that a tap on the girl opens.
local function press(button, suits)
  dragAt(0, 0, 40, 0)  -- the row closes if nobody has touched the screen for a minute
  GameUIInteface.getInstance():doShow_Node_StaffInfo(girl(suits or isHome))
  wait(0.8)
  tap(any({ "StaffInfo/" .. button }, reach))
  answerIfAsked()
end
local function pressing(button, suits)
  return function() press(button, suits) end
end

local function changeJob()
  press("Change")
  if find("StaffJob") then tap("StaffJob/" .. any { "Job_Null4", table.unpack(JOBS) }) end
end

local function givePresent()
  press("Gift")
  steps.tapNode(any(waitFor(GiftListInteface.getInstance).uiGrid:getTransList()).node)
  answerIfAsked()
end

local function givePotion()
  press("Supply")
  local rows = waitFor(PowerDialogInteface.getInstance).grid:getTransList()
  steps.tapNode(any(rows, function(row) return row.p end).node:child("Potion/Use"))
end

-- ---- commissions

local function answerWish()
  UIHelp.showStaffEntrust(any(MapLayer.own().pplist, function(person) return person.weituopaovisible end).mts)
  steps.press(any { "接受", "接受", "拒绝" })
end

local function claimReward()
  local commission = any(goals.block().claimStaffTaskList, PomTaskStaff.isFinish)
  goals.open()
  steps.tapNode(any({ goals.icon(goals.COMMISSION, commission.staffId).node }, reach))
  tap("TaskRole/taskReward/doBuy")
end

-- ---- on the girls' screen

local function pressBesideGirl()
  UIHelp.showStaff()
  StaffScreen.setShowStaff(girl())
  wait(0.3)
  tap(any({ "StaffShow/Lock", "ContentBG/Wake", "StaffFaction/Call" }, reach))
  answerIfAsked()
end

local function buyPlaces()
  any({ UserBean.own().gameData }, function(data) return data.staffExpandSum + 1 < #StaffLimit.datas end)
  expert.pay(expert.crystals, function()
    UIHelp.showStaff()
    tap("StaffLimit/Add")
    wait(0.6)
    local price = expert.priceOn()
    answerIfAsked()
    return price
  end)
end

expert.play(function(data)
  for _, one in ipairs(data.staffList) do
    one.favorability, one.energy = math.max(one.favorability, 200), 60
    one.activeSkill.nextCDOverTime = 0
  end
  for _, row in ipairs(P_Article.datas_potion) do expert.item(row.Type, row.ID).set(data, 5) end
  for id = 0, 3 do data:addGift(id, 5) end
  for _, commission in ipairs(data.taskBlock.claimStaffTaskList) do
    for _, goal in ipairs(commission.tasks) do goal.nowValue = goal.monitorValue end
  end
  NetSender.entrustTime = 1  -- the girls may offer commissions at once
end, {
  { "gives a girl another job", changeJob },
  { "gives a girl a job on the screen", function() expert.giveJob(girl(isHome), any(JOBS)) end },
  { "gives a girl a present", givePresent },
  { "gives a girl a potion", givePotion },
  { "pats a girl", pressing("MT") },
  { "turns a girl into a cat or back", pressing("TRAN") },
  { "lets a girl use her skill", pressing("skill", hasSkill) },
  { "lets a girl receive visitors", pressing("xinai") },
  { "answers a girl's wish", answerWish },
  { "gets the reward for a commission", claimReward },
  { "locks a girl, changes her look or calls her", pressBesideGirl },
  { "buys places for more girls", buyPlaces },
})
