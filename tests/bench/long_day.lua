-- options: --player settled
-- Played by figures.py: eight hours of business, frame by frame, should leave memory where the first one left it.
local user = require("steps").waitForRoom()
local plenty = 1000

-- On both sides, in place of the cooking that nobody does here.
local function restock()
  local function fill(data)
    for _, dish in ipairs(data.storageBlock.container) do dish.sum = plenty end
  end
  server.change(user:getUserId(), fill)
  fill(user.gameData)
end

for hour = 1, 8 do
  MapLayer.getInstance():setpeoplestop1(true, false)  -- until all meals are booked
  wait(5)
  restock()
  MapLayer.getInstance():setpeoplestop1(false, false)
  local coins = user:getCoins()
  wait(3600)
  expect(user:getCoins() > coins, "guests still pay in hour " .. hour)
  collectgarbage()
  print("hour " .. hour .. ": " .. user:getCoins() - coins .. " coins, " .. bytesInUse() .. " bytes")
  if hour == 1 or hour == 8 then print("memory: memory_after_hour_" .. hour .. " " .. bytesInUse() / 1e6) end
end
