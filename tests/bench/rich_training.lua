-- options: --player rich
-- Played by figures.py. Measures opening the training screen and its list of 240 units, each with its first frame.
local user = require("steps").waitForRoom()
local function measure(name, open)
  local began = Clock.sinceStart()
  open()
  wait()
  print("time: " .. name .. " " .. (Clock.sinceStart() - began) * 1000)
  wait(1)
end

measure("open_training", function() UIHelp.showStaffTrain(user:getStaffList()[6]) end)
measure("open_materials", function() TrainInstance.getInstance().train_LevelUp.listItem[1]:onEvent_ClickItem(nil) end)
