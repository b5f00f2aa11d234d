-- What must be true at the end of each day.
local lists, ledger = require("lists"), require("ledger")
local evening = {}

-- The level at which each lesson begins.
local LESSONS = { edu_explore = 5, edu_MonthCard = 8, edu_work = 10, edu_order = 12, edu_market = 13, edu_Recipe = 14, edu_MysticShop = 15, edu_wishtree = 16, edu_fight = 18 }
local LAST_THREAD = 14 -- the last part of the main line in the first week; these scripts can't do the next one

local function expectLessons(user)
  for name, level in pairs(LESSONS) do
    expect(user:isTutFinished(name) == (user:getRestaurantLevel() >= level),
      name .. " is done, or not, as it begins with level " .. level)
  end
end

local function expectMainLineMoves(user)
  local line, open = user.gameData.taskBlock.mainline, {}
  for _, step in ipairs(user:isThreadTaskUnlock() and line.templateId <= LAST_THREAD and line.childs or {}) do
    if step.nowValue == 0 then open[#open + 1] = step.templateId end
  end
  local untouched = table.concat(open, " ")
  expect(untouched == "" or untouched ~= Preferences.get("test: steps", ""),
    "each step of the main line is begun within a day, but these aren't: " .. untouched)
  Preferences.set("test: steps", untouched)
end

-- Compares the progress of goals on both sides. If only one side counts something, the game shows a reward that can't
-- be claimed, or hides one that could.
local function expectSameCounts(mine, theirs, what)
  for _, goal in ipairs(mine) do
    local twin = lists.first(theirs, function(other) return other.templateId == goal.templateId end)
    local addsUp = goal.statisticsType ~= Statics.MONITOR_STATISTICS_TYPE_MONDIFY
    expect(twin and (not addsUp or twin.nowValue == math.min(goal.nowValue, goal.monitorValue)),
      ("%s %d counts the same on both sides; the game has %d, the server %s")
      :format(what, goal.templateId, goal.nowValue, twin and twin.nowValue))
  end
end

local function writeDiary(user)
  local data = user.gameData
  print(("diary: level %d (%d), %d coins, %d crystals, popularity %d, %dx%d, %d girls, thread %d"):format(
    user:getRestaurantLevel(), user:getExp(), user:getCoins(), user:getCrystals(), user:getGp(), data.restaurantXTileSum,
    data.restaurantYTileSum, #data.staffList, data.taskBlock.mainline.templateId))
  print("diary: " .. ledger.summary())
end

function evening.check()
  local user = UserBean.own()
  function MapLayer:addGK() end -- no more guests come, so that the last meals get paid
  wait(90)
  require("chore_runner").returnToMap()
  require("hand").open()
  wait(1)
  shot(("level_%d.png"):format(user:getRestaurantLevel()))
  writeDiary(user)
  local surplus = ledger.cookedPerSold() -- below 1 if the player sells more than was cooked
  expect(surplus > 0.9 and surplus < 2, "0.9 to 2 portions are cooked for each one sold: " .. surplus)
  expectLessons(user)
  expectMainLineMoves(user)
  local mine, theirs = user.gameData, server.dataOf()
  expectSameCounts(mine.taskBlock.mainline.childs, theirs.taskBlock.mainline.childs, "step")
  expectSameCounts(mine.taskBlock.dailies, theirs.taskBlock.dailies, "daily task")
  expectSameCounts(mine.taskBlock.achievementTasks, theirs.taskBlock.achievementTasks, "achievement")
  expectSameCounts(mine.contractBlock.taskList, theirs.contractBlock.taskList, "task of the contract")
end

-- Checks how far the player has come. Each figure is { least, most }.
function evening.expectPace(figures)
  local user, map = UserBean.own(), MapLayer.getInstance()
  local reached = {
    level = user:getRestaurantLevel(), popularity = user:getGp(), girls = #user:getStaffList(),
    cells = CellData.roomwidth * CellData.roomheight, thread = user.gameData.taskBlock.mainline.templateId,
    tables = map:getJiaJuNum(JiaJu.JJK_ZHUOZI), stoves = map:getJiaJuNum(JiaJu.JJK_CHUFANG),
  }
  for name, range in pairs(figures) do
    expect(reached[name] >= range[1] and reached[name] <= (range[2] or math.huge), name .. ": " .. reached[name])
  end
end

return evening
