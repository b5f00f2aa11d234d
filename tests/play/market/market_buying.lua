-- options: --player settled
-- Other players' stalls, an offer that is gone, passwords, and orders to buy.
local steps, market = require("steps"), require("market")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local MAYOR = 22
local function lot(n) return market.row(FriendMarketInterface, n) end

-- ---- the town's own stall, where no tax is added
local screen = market.open()
wait(1)
shot("market.png")
steps.tapNode(market.row(MarketInteface, 0).node)
local bricks, coins = lot(0).pomMarketItem, user:getCoins()
local had = user:getItemSum(bricks.type, bricks.id)
steps.tapNode(lot(0).node)
steps.waitForToast("购买成功")
expect(user:getCoins() == coins - 1000 * bricks.sum and user:getItemSum(bricks.type, bricks.id) == had + bricks.sum,
  "the bricks are bought without tax")
steps.tapNode(lot(0).node)
steps.waitForToast("商品已经卖出去了哦~")
wait(2.5)
shot("town_stall.png")

-- ---- a neighbour's stall: one offer is bought, another is already gone
server.delay(7)
tap("FriendMarket/ArrowLeft")
wait(6.5)
expect(#FriendMarketInterface.getInstance().grid:getTransList() == 0,
  "before the goods of the next stall have arrived, those of the last one can't be bought")
server.delay(0)
wait(1)
local stall = FriendMarketInterface.getInstance()
expect(stall.playerId == MarketInteface.markets[10].player_id, "the arrow left of the first stall leads to the last")
server.refuseNext(X11006Request, X11006Response.ERROR_MARKET_ITEM_IS_SOLD)
coins = user:getCoins()
steps.tapNode(lot(0).node)
steps.waitForToast("商品已出售")
expect(user:getCoins() == coins, "a refused purchase costs nothing")
local dishes = lot(2).pomMarketItem
steps.tapNode(lot(2).node)
steps.waitForToast("购买成功")
expect(math.abs(coins - user:getCoins() - dishes.marketPrice * dishes.sum * 1.05) <= 1, "the purchase costs 5% tax")
agree()

-- ---- an offer with a password
local offer = X11001Request()
offer.type, offer.itemId, offer.sum, offer.marketPrice = Statics.TYPE_DISH_MATERIAL, market.BUTTER, 5, 24
offer.marketIndex, offer.passwd = 9, "2468"
server.change(MAYOR, function(data)
  local butter = StorageMaterial()
  butter.type, butter.id, butter.sum = offer.type, offer.itemId, 15
  data.storageBlock:addMaterialCategories(butter)
end)
expect(server.answerAs(MAYOR, offer).code == Response.SUCCESS, "the server accepts the mayor's offer of butter")
stall:setShowPlayerId(MAYOR, "镇长奶奶")
wait(2.5)
shot("neighbours_stall.png")
steps.tapNode(lot(9).node)
steps.press("确定")
steps.waitForToast("请输入密码")
expect(textOf("Label_Tip") == "是否购买黄油(税率5%)？", "the question names goods and tax")
tap("Bar_Pwd/PwdInput")
market.typePassword("246")
wait(2.5)
shot("buying.png")
for _ = 1, 4 do steps.press("确定") end
steps.waitForToast("密码错误，无法购买")
tap("Bar_Pwd/PwdInput")
market.typePassword("2468")
steps.press("确定")
steps.waitForToast("输入错误密码次数过多，换一家市场购买吧~", 10)
NetSender.pwdErrorTarget:clear()
steps.press("确定")
waitFor(function() return lot(9).pomMarketItem.isSold and not MarketBuyDialog.getInstance() end)

-- ---- the neighbour replaces two offers that the player still sees by dearer ones
server.change(MAYOR, function(data) data.userData.bought_crystals = 900 end)
local function withdraw(place)
  for _, goods in ipairs(server.answerAs(MAYOR, X11002Request()).marketItems) do
    if goods.marketIndex == place then steps.requestAs(MAYOR, X11008Request, { marketItemId = goods.bean_id }) end
  end
end
offer.passwd = ""
for next = 0, 1 do
  offer.marketPrice = 33 + next
  for place = 0, 1 do
    withdraw(place)
    offer.marketIndex = place
    expect(server.answerAs(MAYOR, offer).code == Response.SUCCESS, "the mayor can offer something else in the same place")
  end
  coins = user:getCoins()
  for _, at in ipairs { lot(0).node:worldPosition(), lot(next).node:worldPosition() } do
    tapAt(at.x, at.y)
    wait(0.4)
  end
  wait(1)
  expect(lot(next).pomMarketItem.marketPrice == offer.marketPrice and user:getCoins() == coins,
    "a quick tap after the dearer goods have appeared doesn't buy them, in the place " .. next)
end
for place = 0, 1 do withdraw(place) end
steps.tapNode(lot(0).node)
waitFor(function() return not lot(0).pomMarketItem end)

-- ---- back on the list of stalls, which updates itself. The update doesn't open the list when it is closed
wait(0.5)
back()
market.ready(MarketInteface)
local asked = NetSender.lastRandomMarketTime
server.delay(2)
jump(0.02)
waitFor(function() return NetSender.lastRandomMarketTime > asked end)
tap("Bottom/ButtonW")
wait(5)
server.delay(0)
expect(not MarketInteface.getInstance(), "a late list of stalls doesn't open the market again")

-- ---- orders to buy
local function slot(n) return market.row(MyWantInterface, n) end
expect(market.text(slot(2), "show_Lock/Sprite/Label") == "VIP8解锁", "the third order is locked until VIP 8")
shot("orders.png")
steps.press("一键领取")
steps.takeReward()
expect(not slot(0).bean and slot(1).bean, "only the order that has ended is collected")
steps.tapNode(slot(0).but_Order.node)
market.ready(WantGoodListInterface)
tap("TopTable/item5")
wait(0.2)
shot("order_picker.png")
market.pick(WantGoodListInterface, 0, "草莓蛋糕")
market.ready(WantSelectDialog)
tap("WantSelectDialog/AdFlag")
shot("ordering.png")
coins = user:getCoins()
steps.press("订购")
steps.waitForToast("求购发布成功啦")
expect(user:getCoins() == coins - 188 and slot(0).bean.isAnonymity, "ten cakes at the suggested 18 cost 188 with tax")
steps.tapNode(slot(0).but_Cancel.node)
steps.waitForToast("上架1分钟以内无法撤单")
had = user:getStorageDishCount(0)
local function purchases(data)
  local LOTS_BOUGHT = 237
  for _, goal in ipairs(data.taskBlock.achievementTasks) do if goal.monitorType == LOTS_BOUGHT then return goal.nowValue end end
end
local before = purchases(user.gameData)
jump(0.5)
waitFor(function() return slot(0).but_Collect.node:active() end, 45)
expect(market.text(slot(0), "show/you/Currency_Coins (1)/Label_Price") == "18.9", "the average price includes the tax")
steps.tapNode(slot(0).but_Collect.node)
steps.takeReward()
expect(user:getStorageDishCount(0) == had + 10, "the ordered cakes are in the warehouse")
expect(purchases(user.gameData) == before + 1 and purchases(server.dataOf()) == before + 1,
  "an order counts as one purchase, in the game and on the server")
steps.tapNode(slot(1).but_Cancel.node)
steps.takeReward()
shot("no_orders.png")

-- The mayor fills an order in the moment before the player withdraws it.
NetSender.sendMarket_Want(market.BUTTER, Statics.TYPE_DISH_MATERIAL, 10, 24, false, 0, nil)
jump(0.02)
waitFor(function() return slot(0).bean end)
before = purchases(user.gameData)
offer.sum, offer.marketPrice = 10, 24
expect(server.answerAs(MAYOR, offer).code == Response.SUCCESS, "the server accepts the mayor's second offer")
NetSender.sendMarket_GetWant(slot(0).bean, nil)
steps.takeReward()
expect(purchases(user.gameData) == before + 1 and purchases(server.dataOf()) == before + 1,
  "the order counts as a purchase, though the game still showed it as empty")

-- The dialog for choosing goods opens again for another slot.
steps.tapNode(slot(1).node:child("show/addMenu"))
market.pick(WantGoodListInterface, 6, "砖块")
expect(market.ready(WantSelectDialog).placeId == 1, "the order is for the slot that was tapped")
tap("Bar_Price/Reduce")
steps.press("订购")
waitFor(function() return slot(1).bean end)
expect(slot(1).bean.purchasingPrice == 300, "a building material is ordered at a multiple of 100")
wait(0.5)  -- the list is updated only after the dialog has closed
slot(1).bean.createTime = 0
wait(0.1)
expect(market.text(slot(1), "show/you/show_Selled/Label") == "已过期" and slot(1).but_Collect.node:active(),
  "an order that has expired can be collected")
