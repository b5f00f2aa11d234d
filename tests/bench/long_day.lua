-- options: --player settled
-- Played by figures.py. After eight hours of business, frame by frame, as much memory should be in use as after the
-- first.
local user = require("steps").waitForRoom()

-- Nobody cooks here, so dishes are added by hand. The number isn't set, because a portion may be on its way to a table.
local function stockUp(data)
  for _, dish in ipairs(data.storageBlock.container) do dish.sum = dish.sum + 3000 end
end
server.change(user:getUserId(), stockUp)
stockUp(user.gameData)

for hour = 1, 8 do
  local coins = user:getCoins()
  wait(3600)
  expect(user:getCoins() > coins, "guests still pay in hour " .. hour)
  collectgarbage()
  if hour == 1 or hour == 8 then print("memory: memory_after_hour_" .. hour .. " " .. bytesInUse() / 1e6) end
end

-- From now on no guests come: both sides can be compared only while no dish is being carried.
function MapLayer:addGK() end
wait(300)
