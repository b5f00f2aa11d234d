-- options: --player rich
-- Played by figures.py. Measures the time from the tap until a window shows its list.
require("steps").waitForRoom()
local function measure(name, open, class)
  local began = Clock.sinceStart()
  open(nil)
  waitFor(function() return class.getInstance().isNetReadyFinish end)
  wait()
  wait()
  print("time: " .. name .. " " .. (Clock.sinceStart() - began) * 1000)
  UIHelp.removeNotification(class.getInstance())
  wait(1)
end

measure("open_activities", UIHelp.showActivity, ActivityInterface)
measure("open_activities_again", UIHelp.showActivity, ActivityInterface)
measure("open_rankings", function() UIHelp.showRanking() end, RankInteface)
