-- options: --player rich
-- Played by figures.py: every screen is opened for the first time. What counts is its longest frame.
require("steps").keepGuestsAway()
local girl = require("steps").waitForRoom():getStaffList()[1]
wait(5)

local slowest = 0
local function measure(name, open)
  local longest, began = 0, Clock.sinceStart()
  open()
  for _ = 1, 15 do
    wait()
    longest, began = math.max(longest, Clock.sinceStart() - began), Clock.sinceStart()
  end
  print("opening " .. name .. " takes " .. longest * 1000)
  slowest = math.max(slowest, longest)
  UIHelp.removeAllNotification(true)
  StaffRoom.clear()
  wait(1)
end

for _, jump in ipairs { 21, 30, 35, 46, 50, 60, 90, 131, 133, 134, 136, 150, 160, 170, 180, 190, 191, 192, 210, 220, 230, 240,
  250, 251, 252, 270, 280, 290, 300, 310, 320, 330, 400, 411 } do
  measure("jump " .. jump, function() MonitorJumper.jumpByMonitor(jump, true, girl) end)
end
for _, opener in ipairs { "showCheckIn", "showRollWheelDialog", "showMatch", "showContract", "showVipDialog", "showArt",
  "showShopRecharge", "showHelpInteface", "showBluePrintDialog", "showTreeDialog", "showWishTreeInterface", "showInviteDialog" } do
  measure(opener, UIHelp[opener])
end
measure("showActivity", function() UIHelp.showActivity(nil) end)
measure("showFamilyCenter", function() UIHelp.showFamilyCenter("") end)
print("time: slowest_screen_open " .. slowest * 1000)
