-- options: --player rich
-- Played by figures.py: the screens of take-out and exploration are opened, with the frame that shows them filled.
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
