-- options: --player settled
-- An answer that comes late is heard, wherever he is by then; and what he asks again meanwhile is booked once.
local steps, fingers, stock = require("steps"), require("fingers"), require("stock")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local S = UserStaff
local function goods(type, id) return function() return user:getItemSum(type, id) end end

-- ---- asked again when the busy sign has given up
local book = ItemDefBean()
book.Type, book.Id, book.CurrencyType, book.Price = 82, 6, Statics.TYPE_CRYSTALS, 180  -- takes no room in the warehouse
stock.change(function(data)
  data.userData.coinsPro = 1000000
  data.userData.reward_crystals = 10000
end)
local dish = user.gameData.storageBlock.container[1]
local deeds = {
  { "an item", function() NetSender.sendBuyItems(book, 1) end, goods(book.Type, book.Id), 1 },
  { "the stall", function() NetSender.sendMarket_Upgrade(nil) end, function() return user.gameData.marketBlock.level end, 1 },
  { "portions", function() NetSender.sendDropFormShelf(dish.id, 1, nil) end, function() return dish.sum end, -1 },
}
server.delay(75)
local before = {}
for place, deed in ipairs(deeds) do before[place] = deed[3]() end
for _ = 1, 2 do
  for _, deed in ipairs(deeds) do deed[2]() end
  wait(15)
end
wait(65)
server.delay(0)
wait(1)
for place, deed in ipairs(deeds) do
  expect(deed[3]() == before[place] + deed[4], deed[1] .. ": " .. deed[3]() .. " after " .. before[place])
end
agree()
