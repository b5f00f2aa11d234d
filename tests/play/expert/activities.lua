-- options: --player settled
-- Claims, draws and exchanges what the activities, both wheels and the fortune cat offer. Meanwhile activities end,
-- also while their page is open.
local expert, steps, activities = require("expert"), require("steps"), require("activities")
local midnight, monkey = require("midnight"), require("monkey")
local any, answerIfAsked = expert.any, expert.answerIfAsked

local function record() return UserBean.own().gameData end

-- Opens the page of an activity of one of these kinds, or of any kind, and returns the activity.
local function open(...)
  local kinds = { ... }
  activities.open()
  wait(0.5)
  local tab = any(activities.window().gridAdapter:getTransList(), function(one)
    return #kinds == 0 or table.concat(kinds, " "):find("%f[%d]" .. one.pomActive.activeType .. "%f[%D]")
  end)
  local activity = tab.pomActive
  return activities.choose(activity.activeTitle ~= "" and activity.activeTitle or activity.activeType)
end

local PAGES = { [1] = "Mode_Dan", [5] = "Mode_CheckIn", [6] = "Mode_NewPlayer", [11] = "Mode_Dan" }

local function claim()
  local activity = open(1, 5, 6, 11)
  local row = expert.anyRow(activities.page(PAGES[activity.activeType]).gridAdapter, function(entry)
    return entry.activeReward:isCouldGetReward(activity)
  end)
  midnight.mayPass()
  local hasButton = activity.activeType == 1 or activity.activeType == 11
  steps.tapNode(hasButton and row.button.node or row.node)
end

-- The points of the activity of this kind, as a currency.
local function points(kind)
  local function activity(data) return any(data.taskBlock.actives, function(one) return one.activeType == kind end) end
  return {
    count = function(data) return activity(data).score end,
    set = function(data, count) activity(data).score = count end,
  }
end

local function turnWheel()
  expert.pay(points(PomActive.ACTIVE_TYPE_2), function()
    open(PomActive.ACTIVE_TYPE_2)
    local price = tonumber(textOf("But_Start/Price"))
    midnight.mayPass()
    tap("Mode_RollWheel/But_Start")
    return price
  end)
end

local function exchangePoints()
  local wanted
  expert.pay(points(PomActive.ACTIVE_TYPE_4), function()
    open(PomActive.ACTIVE_TYPE_4)
    tap("Mode_Convert/But_Big237")
    local row = expert.anyRow(activities.dialog(Activity_CovertDialog).gridAdapter, function(entry)
      return entry.activeReward.residue_cost_times > 0 and (not wanted or entry.activeReward.uid == wanted)
    end)
    wanted = row.activeReward.uid
    steps.tapNode(row.node:child("Button"))
    wait(0.5)
    if not expert.isRehearsing() then tap("Bar_Count/" .. any({ "Add", "max", "Reduce" })) end
    local price = tonumber(Label.plain(activities.dialog(MutiDuiDialog).label_Button:text()))
    midnight.mayPass()
    tap("MutiDuiDialog/Button")
    return price
  end)
end

local function exchangeItems()
  open(PomActive.ACTIVE_TYPE_10)
  local row = expert.anyRow(activities.page("Mode_ConvertMore", Mode_CovertMore).gridAdapter)
  midnight.mayPass()
  steps.tapNode(row.trade_.node)
end

local function prayToCat()
  open(PomActive.ACTIVE_CATTTT)
  midnight.mayPass()
  steps.tapNode(activities.page("Mode_CatCryStal", Mode_CatCrystal).but_Spend.node)
end

local function turnDailyWheel()
  NetSender.showRollWheelDialog(true)
  waitFor("RollReward/But")
  wait(0.5)
  midnight.mayPass()
  tap("RollReward/But")
  answerIfAsked()
end

local function lookAtRankings()
  UIHelp.showRanking()
  waitFor("Ranking/IconGroup")
  wait(0.6)
  tap("Ranking/IconGroup/item" .. math.random(0, 3))
  midnight.mayPass()
end

-- Returns how often each reward can still be claimed; 0 also for those without a limit.
local function rewardsLeft(data)
  local left = {}
  for _, activity in ipairs(data.taskBlock.actives) do
    for _, row in ipairs(activity.rewardList) do
      local isForGoal = row.reward_type == PomActiveReward.REWARD_TYPE_MONITOR
      left[activity.uid .. row.uid] = isForGoal and (row.rewarded and 0 or 1) or row.residue_cost_times
    end
  end
  return left
end

-- Returns the first reward of which more is left than in `before`, or less if `orLess`.
local function difference(before, now, orLess)
  for reward, left in pairs(now) do
    local was = before[reward] or left
    if left > was or orLess and left < was then return ("%s: %d, before %d"):format(reward, left, was) end
  end
end

local leftBefore = {}  -- after the last claim, according to the server

-- Does a deed. Afterwards the game must know which rewards are left, and none may have come back since the last deed,
-- e.g. at midnight.
local function compared(act)
  return function()
    act()
    if monkey.isHosted then return end
    local left = rewardsLeft(server.dataOf())
    local risen = difference(leftBefore, left)
    expect(not risen, "a claimed reward can't be claimed again: " .. tostring(risen))
    leftBefore = left
    for _ = 1, 30 do
      if not difference(rewardsLeft(record()), rewardsLeft(server.dataOf()), true) then return end
      wait(1)
    end
    expect(false, "the game doesn't know which rewards are left")
  end
end

table.move({ "fortuneCatId", "rollTime", "wheesItem" }, 1, 3, #expert.sameFields + 1, expert.sameFields)
local round = 0

-- Half of the goals lack a single action.
expert.play(function(data)
  if data == record() then round, leftBefore = round + 1, {} end
  for _, activity in ipairs(data.taskBlock.actives) do
    activity.score = 500
    for place, row in ipairs(activity.rewardList) do
      row.rewarded, row.residue_cost_times = false, row.reward_type_cost_times
      for _, goal in ipairs(row.monitors) do goal.nowValue = goal.monitorValue - (place + round) % 2 end
    end
  end
  data.rollTime, data.fortuneCatId = 0, 0
end, {
  { "looks at an activity", function() open() end },
  { "claims a reward", compared(claim) },
  { "turns the wheel", turnWheel },
  { "exchanges points", compared(exchangePoints) },
  { "exchanges items", compared(exchangeItems) },
  { "prays to the fortune cat", prayToCat },
  { "turns the daily wheel", turnDailyWheel },
  { "looks at the rankings", lookAtRankings },
  { "sleeps until something ends", midnight.sleep },
})
