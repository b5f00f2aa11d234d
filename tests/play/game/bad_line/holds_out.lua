-- `run` disturbs the player's line at each "cue:" that is printed here.
local steps = require("steps")
expectError("连接断开")
steps.keepGuestsAway()
steps.acceptFirstDialogs()
steps.openLogin()

tap("Login/but_Reg")
steps.fill("Reg/Account/AccountInput", "lilian")
steps.fill("Reg/Registor/PwdInput", "sweet.tooth")
tap("Reg/UserProtocol")
print("cue: lose answers")
waitFor(function() return Files.exists(Files.data .. "answers_are_lost") end)
tap("Reg/RegBut")
wait(2)
print("cue: break off")
tap("Reg/RegBut", 20)
steps.waitForToast("注册成功")
local user = steps.waitForRoom()

-- The device wakes up after the line has broken, and the player buys something at once.
local book = ItemDefBean()
book.Type, book.Id, book.CurrencyType, book.Price = 82, 6, Statics.TYPE_CRYSTALS, 180
local held, crystals = user:getItemSum(book.Type, book.Id), user:getCrystals()
print("cue: sleep")
local last = Clock.now()
waitFor(function()
  local before = last
  last = Clock.now()
  return last - before > 1500
end, 20)
NetSender.sendBuyItems(book, 1)
waitFor(function() return user:getItemSum(book.Type, book.Id) > held end, 30)
wait(2)
expect(user:getItemSum(book.Type, book.Id) == held + 1 and user:getCrystals() == crystals - 180,
  "the book is bought once, in spite of the broken line")
