-- options: --player rich
-- Played by figures.py. Measures building the largest restaurant, with 400 pieces, and a party there with every seat
-- taken.
function NewsWatch:onFrame() end  -- a check of played tests, which players don't have
local steps = require("steps")
steps.waitForRoom()
local map = MapLayer.getInstance()
print("time: rich_room_build " .. map.buildTime)

-- Prints the median of several measurements, since the machine does other things as well.
local function measure(name, clock)
  local times = {}
  for stretch = 1, 15 do
    map:addGKMan()
    local began = clock()
    for _ = 1, 20 do wait() end
    times[stretch] = (clock() - began) * 1000 / 20
  end
  table.sort(times)
  print("time: " .. name .. " " .. times[8])
end

shot("rich.png")  -- draws all letters and fills the sheets, so that this isn't measured
Drawing.setDrawingWithoutCard(true)
measure("rich_room_frame_without_party", Clock.sinceStart)
steps.onBothSides(function(data) data.feverProgress = UserBean.FEVER_MAX end)
NetSender.sendResetFever() -- without this the server refuses all that the party earns
map:beginparty(960)
measure("rich_room_frame_own_work", Clock.sinceStart)

Drawing.setOn(true)
wait(1)
measure("rich_room_frame_processor", processorTime)
