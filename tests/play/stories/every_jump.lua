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

-- On a visit, nothing is done to the host's room.
StaffRoom.clear()
local hosts = require("visits").go(11)
for _, id in ipairs({ 30, 35, 200 }) do
  MonitorJumper.jump_ToID(id, nil)
  wait(0.6)
  expect(find("Tip") and not hosts.configflag, "jump " .. id .. " offers the way home")
  UIHelp.removeAllNotification(true)
end
UIHelp.showShop():placeInRoom(Statics.TYPE_TABLE, 0)
steps.waitForToast("正在访问朋友家，回到自己的餐厅才能摆放家具")
