-- options: --player settled
-- The player keeps the orders open, and sees that somebody has supplied a missing item. News about help can also bring
-- new orders.
local steps, fingers = require("steps"), require("fingers")
local errands = require("errands")
fingers.keepRoomStill()
steps.waitForRoom()
errands.openOrders()
UIHelp.removeNotification(TakeHelpInteface.getInstance())
wait(1)
local order = errands.chooseOrder(1)
for place, item in ipairs(order.items) do errands.setStock(item, place == 1 and 0 or item.sum) end
steps.tapNode(errands.itemRow(1))
tap("Normal/Allocate_Friend")
waitFor(function() return order.items[1].seekHelp end)
jump(0.45)
waitFor(function() return order.items[1].clear and order.items[1].assistUserId > 0 end, 20)
wait(1)
expect(errands.itemRow(1):child("Finish"):active(), "the open screen shows that the item was supplied")
shot("supplied.png")

steps.onBothSides(function(data)
  local orders = data.takeoutBlock.orders
  orders:remove(orders[#orders])
end)
local held, news = #NetSender.user.gameData.takeoutBlock.orders, X11309Response()
news.type = X11309Response.ORDER_HELPED
server.tell(news)
waitFor(function() return #server.dataOf().takeoutBlock.orders == held + 1 end, 10)
wait(1)
expect(#NetSender.user.gameData.takeoutBlock.orders == held + 1, "the game has the order that the server has added")
