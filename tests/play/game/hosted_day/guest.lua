-- The second player visits the first, writes, buys, and then puts the phone away for longer than the server keeps the
-- link.
local day, visits, market, steps = require("day"), require("visits"), require("market"), require("steps")
local user, other = day.begin()
day.growOverLunch(user)

day.at(2.5)
day.follow(user, other)
tap("Bullet/BulletInput")
steps.answerKeyboard("我来过啦")
tap("Bot_Barrage/but_send")
wait(1)
shot("at_sellers.png")
visits.goHome()

day.at(4)
day.talk(user, other, "蛋糕真好吃", "谢谢光临")

day.at(11)
visits.go(other)
local lot
waitFor(function()
  if find("FriendMarket") then back() wait(1) end
  tap("Left/Market")
  lot = market.row(FriendMarketInterface, 0)
  return lot.pomMarketItem
end, 120)
local goods = lot.pomMarketItem
local had, coins = user:getStorageDishCount(goods.id), user:getCoins()
steps.tapNode(lot.node)
steps.waitForToast("购买成功")
shot("bought.png")
expect(user:getStorageDishCount(goods.id) == had + goods.sum and user:getCoins() < coins,
  "the guest has the seller's dishes and has paid for them")
back()
wait(1)
visits.goHome()

day.at(12.5)
day.sleep(11)
local answer
NetSender.sendHeartBeat(function(code) answer = code end)
waitFor(function() return answer end, 60)
wait(6)
shot("awake.png")

day.at(24)
day.comeHome()
