-- Buys one book after the other until `run` kills the game or its server. The log shows which purchases were answered.
local steps = require("steps")
steps.keepGuestsAway()
if not server then steps.answerQuestion("只是换了地址", true) end -- the player has only been at the server inside the game
local user = steps.waitForRoom()
local book = ItemDefBean()
-- A book that takes no room in the warehouse.
book.Type, book.Id, book.CurrencyType, book.Price = 82, 6, Statics.TYPE_CRYSTALS, 180
local function books() return user:getItemSum(book.Type, book.Id) end

print("begins with " .. books() .. " books, worth " .. user:getCrystals() + books() * book.Price
  .. " with the crystals left")
while true do
  local before = books()
  NetSender.sendBuyItems(book, 1)
  waitFor(function() return books() > before end, 60)
  print("has bought book " .. books() .. ".")
end
