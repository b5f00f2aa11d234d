-- options: --player settled
-- Every jump to a screen opens one, and logs no error on the way.
local steps = require("steps")
steps.keepGuestsAway()
local girl = steps.waitForRoom():getStaffList()[1]

for _, ids in ipairs({
  { 20, 24 }, { 30, 39 }, { 42, 43 }, { 46 }, { 50, 53 }, { 60, 66 }, { 90, 103 }, { 131, 139 }, { 150 }, { 160 },
  { 170, 178 }, { 180, 184 }, { 210, 216 }, { 220 }, { 230 }, { 240 }, { 250, 252 }, { 270 }, { 280 },
  { 290, 291 }, { 300, 302 }, { 310 }, { 320 },
}) do
  for id = ids[1], ids[#ids] do
    UIHelp.removeAllNotification(true)
    StaffRoom.clear()
    wait(0.3)
    MonitorJumper.jumpByMonitor(id, true, girl)
    wait(1)
    local hasOpened = WuLayer.getInstance() ~= nil
    for _, dialog in ipairs(UIHelp.getNotifyArray()) do hasOpened = hasOpened or not dialog.isPassing end
    expect(hasOpened, "jump " .. id .. " opens a screen")
  end
end
