-- Buys one can after the other until `run` kills the game or its server. The log says what he has been answered.
local steps = require("steps")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local can = ItemDefBean()
can.Type, can.Id, can.CurrencyType, can.Price = 40, 8, Statics.TYPE_CRYSTALS, 20
local function cans() return user:getItemSum(can.Type, can.Id) end

print("begins with " .. cans() .. " cans, worth " .. user:getCrystals() + cans() * can.Price .. " with his purse")
while true do
  local before = cans()
  NetSender.sendBuyItems(can, 1)
  waitFor(function() return cans() > before end, 60)
  print("has bought can " .. cans() .. ".")
end
