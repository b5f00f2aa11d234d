-- options: --player rich
-- Played by figures.py. Measures opening the screens of take-out and exploration, up to the frame that shows their
-- content.
require("steps").waitForRoom()
function NetSender.sendTakeOut_CheckHelpList() end
local function measure(name, open, class)
  local began = Clock.sinceStart()
  open()
  repeat wait() until class.getInstance().isNetReadyFinish
  print("time: " .. name .. " " .. (Clock.sinceStart() - began) * 1000)
  UIHelp.removeNotification(class.getInstance())
  wait(1)
end

measure("open_takeout", UIHelp.showTakeOut, TakeOutInteface)
measure("open_areas", UIHelp.showPublicity, PublicityInteface)
measure("open_area", function() UIHelp.showPublicityReadyDialog(nil, Explore.datas[1]) end, PublicityReadyInteface)
