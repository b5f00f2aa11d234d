-- Steps in the windows of tasks, achievements and the contract.
local goals = { MAIN = 0, COMMISSION = 1, DAILY = 2, BRANCH = 3, GUEST = 5 }

function goals.block() return UserBean.own().gameData.taskBlock end

function goals.tap(part)
  wait(0.5)
  local isComponent, node = pcall(function() return part.node end)
  tapOn(isComponent and node or part)
  wait(0.3)
end

-- The rows of a list that exist so far.
function goals.rows(list)
  local rows = {}
  for _, row in ipairs(list:getTransList()) do rows[#rows + 1] = row end
  return rows
end

function goals.open()
  tap("GameUI/LeftTop/Task")
  waitFor(function() return TaskInteface.getInstance() and TaskInteface.getInstance():isReadyFlag() end)
  return TaskInteface.getInstance()
end

function goals.icon(kind, id)
  for _, icon in ipairs(goals.rows(TaskInteface.getInstance().grid)) do
    if icon.taskType == kind and (not id or icon.taskiId == id) then return icon end
  end
end

-- Opens a page of the task window by two quick taps on its icon. The first may scroll the list, and the second must not
-- choose the next icon.
function goals.turnTo(kind, id)
  wait(0.5)
  local x, y = reach(goals.icon(kind, id).node)
  for _ = 1, 2 do
    tapAt(x, y)
    wait(0.2)
  end
  expect(TaskInteface.getInstance().selectTaskType == kind, "the task window shows the page of kind " .. kind)
end

-- Opens the window of tasks at the page of this kind; for commissions and guests, `id` is the girl's or guest's.
function goals.openPage(kind, id)
  local window = goals.open()
  window:try_ShowFirstTask(window:placeOfIcon(kind, id or 0))
  wait(0.5)
  return window
end

function goals.closeTop()
  back()
  wait(0.6)
end

function goals.seeRewards()
  waitFor(function() return UIHelp.getNofityContainsType(UIRewardInteface) end)
  wait(1)
  goals.closeTop()
end

return goals
