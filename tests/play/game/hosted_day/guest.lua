-- She visits him, writes, buys, and puts her phone away for longer than the server waits.
local day, visits, market, steps = require("day"), require("visits"), require("market"), require("steps")
local user, other = day.begin()
day.growOverLunch(user)

day.at(2.5)
day.follow(user, other)
tap("Bullet/BulletInput")
steps.answerKeyboard("我来过啦")
tap("Bot_Barrage/but_send")
wait(1)
visits.goHome()

day.at(4)
day.talk(user, other, "蛋糕真好吃", "谢谢光临")

day.at(11)
local stall = UIHelp.showFriendMarketInteface(other, "", {}, nil)
waitFor(function() return stall:isReadyFlag() and market.row(FriendMarketInterface, 0).pomMarketItem end)
local lot = market.row(FriendMarketInterface, 0)
local goods = lot.pomMarketItem
local had, coins = user:getStorageDishCount(goods.id), user:getCoins()
market.tapNode(lot.node)
steps.waitForToast("购买成功")
expect(user:getStorageDishCount(goods.id) == had + 5 and user:getCoins() < coins, "what he sells is hers")

day.at(12.5)
expect(require("home").go(), "she is at home")
day.sleep(11)
local answer
NetSender.sendHeartBeat(function(code) answer = code end)
waitFor(function() return answer end, 60)

day.at(24)
day.comeHome()
