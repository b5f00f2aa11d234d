-- options: --player settled
-- Selling, fireworks, a larger warehouse and advertisements: game and server must record the same.
local steps = require("steps")
steps.keepGuestsAway()
local user = steps.waitForRoom()

local function succeeds(ask)
  local result
  ask(function(code) result = code end)
  waitFor(function() return result end)
  expect(result == 0, "the request's callback reports success")
  wait(0.5)
  UIHelp.removeAllNotification(true)
  agree()
end

local coins = user:getCoins()
succeeds(function(done) NetSender.sendSellItem(user:getItem(40, 8), 20, done) end)
expect(user:getCoins() == coins + 20 * 200 and user:getItemSum(40, 8) == 0, "all 20 cans are sold for 200 coins each")
succeeds(function(done) NetSender.sendUseItem(40, 9, 1, done) end)

local firework = ItemDefBean()
firework.Type, firework.Id, firework.CurrencyType, firework.Price = 77, 61, 2, 50
NetSender.sendBuyItems(firework, 1)
steps.waitForToast("购买成功")
succeeds(function(done) NetSender.send_UseFireWorks("开业大吉", done) end)

succeeds(NetSender.sendLookAD)
succeeds(NetSender.sendLookADReward)
NetSender.sendLookADReward(nil)
steps.waitForToast("次数不足")

local storage = user.gameData.storageBlock
local level = 4
storage.itemStorageLevel = level
server.change(user:getUserId(), function(data) data.storageBlock.itemStorageLevel = level end)
succeeds(function(done) NetSender.sendStorageItemExpand(Item_LimitDef.datas[level + 1], done) end)
expect(storage.itemStorageLevel == level + 1, "the warehouse has the next size")
