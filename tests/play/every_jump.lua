-- options: --player settled
-- Every jump to a screen opens one, and logs no error on the way.
local steps = require("steps")
steps.keepGuestsAway()
local girl = steps.waitForRoom():getStaffList()[1]

local function jumpFor(id, whom)
  UIHelp.removeAllNotification(true)
  StaffRoom.clear()
  wait(0.3)
  MonitorJumper.jumpByMonitor(id, true, whom)
  wait(1)
  local hasOpened = WuLayer.getInstance() ~= nil
  for _, dialog in ipairs(UIHelp.getNotifyArray()) do hasOpened = hasOpened or not dialog.isPassing end
  expect(hasOpened, "jump " .. id .. " opens a screen")
end

for _, id in ipairs(require("jumps")) do jumpFor(id, girl) end
jumpFor(134, nil) -- to a girl's room, from a task that is nobody's
