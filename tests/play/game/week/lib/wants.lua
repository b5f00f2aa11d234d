-- What the player's tasks ask for, by the numbers that the tables use.
local lists = require("lists")
local wants = {
  COOKING = 13, VISIT = 55, WORK = 59, FLOWER = 61, PAT = 90, PRESENT = 95, GIRL_LEVEL = 109, MYSTIC_GOODS = 134,
  LIKE = 217, LOT_SOLD = 218, LOT_BOUGHT = 237, LOT_LISTED = 362, GREETING = 152, INGREDIENTS = 198, TWO_STARS = 282,
  THREE_STARS = 283, GIRLS = 118, HEAT = 288, DATE = 208, EXPANSION = 39,
  STOVES = 158, TABLES = 156,
}

local function openGoals()
  local user, open = UserBean.own(), {}
  for _, list in ipairs({ user:isThreadTaskUnlock() and user:getMissionMainType() or {}, user:getMissionDailyType() }) do
    for _, goal in ipairs(list) do
      if goal:isNotFinish() then open[#open + 1] = goal end
    end
  end
  return open
end

-- The first open goal of one of these kinds.
function wants.any(...)
  for _, goal in ipairs(openGoals()) do
    for _, kind in ipairs({ ... }) do
      if goal.monitorType == kind then return goal end
    end
  end
end

-- Returns the girl whose commission has a task of this kind that isn't done yet.
function wants.girl(kind)
  for _, commission in ipairs(UserBean.own().gameData.taskBlock.claimStaffTaskList) do
    for _, goal in ipairs(commission.tasks) do
      if goal.monitorType == kind and goal:isNotFinish() then
        return lists.first(UserBean.own():getStaffList(), function(girl) return girl:getId() == commission.staffId end)
      end
    end
  end
end

return wants
