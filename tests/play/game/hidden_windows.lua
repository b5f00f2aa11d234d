-- options: --player rich
-- A day ends while the open windows are hidden, as during a visit. They are renewed all the same: a window that fails
-- to fill a list then logs this, and the test fails.
local steps, activities = require("steps"), require("activities")
steps.keepGuestsAway()
steps.waitForRoom()

local function hideOverMidnight()
  local hidden = {}
  for _, window in ipairs(UIHelp.getNotifyArray()) do
    if window.node:active() then hidden[#hidden + 1] = window.node end
  end
  for _, node in ipairs(hidden) do node:setActive(false) end
  steps.jumpDays(24)
  for _, node in ipairs(hidden) do node:setActive(true) end
  wait(0.5)
end

for _, window in ipairs {
  { "rankings", UIHelp.showRanking },
  { "contract", UIHelp.showContract },
  { "contest", UIHelp.showMatch },
  { "tasks", function() UIHelp.showTask(nil) end },
  { "shop", UIHelp.showShop },
  { "limited offers", UIHelp.showLimitShop },
  { "check-in", UIHelp.showCheckIn },
  { "exploration", UIHelp.showPublicity },
  { "market", UIHelp.showMarketPanel },
} do
  local name, open = table.unpack(window)
  open()
  wait(1)
  expect(#UIHelp.getNotifyArray() > 0, "this window opens: " .. name)
  hideOverMidnight()
  UIHelp.removeAllNotification(true)
  wait(0.5)
end

local wanted = {}  -- the title of each activity; its kind if it has none
activities.open()
for place, tab in ipairs(activities.window().gridAdapter:getTransList()) do
  local activity = tab.pomActive
  wanted[place] = activity.activeTitle ~= "" and activity.activeTitle or activity.activeType
end
for _, activity in ipairs(wanted) do
  if activities.tab(activity) then  -- else it has ended meanwhile
    activities.choose(activity)
    hideOverMidnight()
  end
end
