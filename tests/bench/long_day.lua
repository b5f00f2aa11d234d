-- options: --player settled
-- Played by figures.py: eight hours of business, frame by frame, should leave memory where the first one left it.
local user = require("steps").waitForRoom()

-- In place of the cooking that nobody does here. Added, not set: a portion may be on its way to a table.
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

-- Both sides can be compared only when no dish is being carried.
function MapLayer:addGK() end
wait(300)
