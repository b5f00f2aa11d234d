-- options: --player settled
-- An order is filled, sent and collected. Another is cancelled, and the wait for its successor is shortened for
-- crystals.
local steps, fingers, staff = require("steps"), require("fingers"), require("staff")
local errands = require("errands")
fingers.keepRoomStill()
function NetSender.sendTakeOut_CheckHelpList() end
local user, map = steps.waitForRoom(), MapLayer.getInstance()
local function held(item) return NetSender.fill_OrderMenu(item.type, item.id) end

-- ---- the screen opens on the order that has been delivered
local screen = errands.openOrders()
local panel = screen.take_SiteBar
expect(screen.curBean:isFinish() and textOf("Right/Time/Time") == "00:00:00",
  "the screen opens with the delivered order")
shot("delivered.png")
local coins, pay = user:getCoins(), screen.curBean.rewards[1].finalSum
steps.tapNode(panel.but_Reward.node)
errands.closeReward()
expect(user:getCoins() == coins + pay and screen.curBean:isSending(),
  "the delivered order is paid, and the next one on its way is selected")
shot("on_its_way.png")

-- ---- cancelling returns what was packed
local order = errands.chooseOrder(2)
local first = order.items[1]
errands.setStock(first, first.sum + 1)
steps.tapNode(errands.itemRow(1))
tap("Normal/AutoCrystal")
steps.waitForToast("配置成功")
expect(held(first) == 1, "the packed goods are taken from the player's stock")
steps.tapNode(panel.but_Centle.node)
steps.answerQuestion("取消当前订单", "是")
expect(held(first) == first.sum + 1 and screen.curBean:isCding(),
  "the cancelled order's goods are back in the stock, and the next order has to be waited for")
expect(textOf("Order_Value0/Label") == "???" and find("shadowPanel"), "the next order's reward isn't shown yet")
wait(2)
shot("cooling_down.png")
-- The wait ended while the player was looking at the price.
server.refuseNext(X10518Request, X10518Response.ERROR_ORDER_NOT_CANCEL)
steps.tapNode(panel.but_Im.node)
steps.answerQuestion("x20立即", "确定")
steps.waitForToast("该订单好像已经冷却完毕了")
local crystals = user:getCrystals()
steps.tapNode(panel.but_Im.node)
steps.answerQuestion("x20立即", "确定")
expect(user:getCrystals() == crystals - 20 and screen.curBean:isOrdertaking(),
  "ending the wait of ten minutes costs 20 crystals")
steps.tapNode(errands.itemRow(1))
expect(find("TakeOutAllcGoods"), "the new order's goods are shown and can be packed")
tapAt(0, -440)

-- ---- an order for which two things are missing
order = errands.chooseOrder(1)
for place, item in ipairs(order.items) do errands.setStock(item, place <= 2 and item.sum - 1 or item.sum + 2) end
wait(0.3)
shot("open.png")
steps.tapNode(errands.itemRow(1))
shot("ways.png", "TakeOut")
crystals = user:getCrystals()
tap("Normal/AutoCrystal")
steps.answerQuestion("x5来补充此订单项", "确定")
expect(order.items[1].clear and user:getCrystals() == crystals - 5,
  "the lowest price for a missing thing is 5 crystals")

-- ---- a van, and a cook to drive it. The last order went by bicycle
TakeOutInteface.invalidRide = user.gameData.takeoutBlock:getRides(0)
tap("Center/Item1")
wait(0.6)
shot("vehicles.png")
local van = TakeOutCarDialog.getInstance().grid:getTransList()[4]
steps.tapNode(van.But_Buy.node)
steps.answerQuestion("x400购买", "是")
expect(van.label_Time:text() == "29天23小时" and van.label_GetReward:text() == "金币 30% 经验 30%",
  "the van is rented for a month")
steps.tapNode(van.But_Im.node)
wait(0.5)
errands.chooseOrder(2)
errands.chooseOrder(1)
expect(order.vehicle_uid == 3, "the chosen van stays chosen after a look at another order")
pay = math.floor(order.rewards[1].finalSum * 1.3)
expect(math.abs(tonumber(textOf("Order_Value0/Label")) - pay) <= 1, "the van adds 30% to the pay")
pay = tonumber(textOf("Order_Value0/Label"))
tap("Center/Item0")
local cook = errands.pick(function(girl) return girl:getWorkType() == UserStaff.TYPE_COOK end)
wait(2)
shot("ready.png")

-- ---- the missing things are bought when the order leaves; the first try is refused
server.refuseNext(X10520Request, X10520Response.ERROR_STAFF_NO_ENERGY)
steps.tapNode(panel.but_Go.node)
steps.answerQuestion("补充所有不足", "确定")
steps.answerQuestion("正在工作", "是")
steps.waitForToast("店员精力不足")
local energy, last = cook:getEnergy(), order.items[#order.items]
steps.tapNode(panel.but_Go.node)
steps.answerQuestion("正在工作", "是")
expect(not find("TakeOut") and #map.chelist == 1 and not map:getFuWuYuan(cook:getUid()), "the girl drives off")
expect(held(last) == 2 and held(order.items[2]) == order.items[2].sum - 1,
  "only the goods that weren't bought are taken from the stock")
expect(cook:getWorkType() == UserStaff.TYPE_TAKEOUT and cook:getEnergy() < energy, "delivering costs the girl energy")
expect(not map.chearray[3].node:active() and map.chearray[2].node:active(), "the van isn't in its parking place")
wait(0.3)
shot("leaving.png")
waitFor(function() return #map.chelist == 0 end, 17)
expect(not unlikeFields(user.gameData):find("shinning"), "game and server have taken the same dishes")
agree()

-- ---- the driver is called back on the girls' screen
MainScreen.doShowNormal()
staff.open()
staff.choose(cook)
expect(textOf("State_Order/PregressBg/Label"):find("^14:"), "a delivery takes a quarter of an hour")
jump(0.26)
coins = user:getCoins()
tap("State_Order/But_Finish")
errands.closeReward()
expect(user:getCoins() == coins + pay, "the delivery pays what the order has promised")
staff.close()
wait(3)
local stove = map:getFuWuYuan(cook:getUid()).chushidechufang
expect(stove and stove.jjbean.uid == cook.bean.furnitureUid, "the girl cooks again, at the stove in her record")
expect(map.chearray[3].node:active(), "the van is back in its parking place")
