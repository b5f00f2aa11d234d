-- options: --player settled
-- The player helps a neighbour and is helped. The rent of a vehicle ends, and the link breaks while an order is sent.
local steps, fingers = require("steps"), require("fingers")
local errands = require("errands")
fingers.keepRoomStill()
local user = steps.waitForRoom()
local block = user.gameData.takeoutBlock
local function closeOrders()
  back()
  waitFor(function() return not find("TakeOut") end)
end

-- ---- two neighbours ask for help each day
local screen = errands.openOrders()
local list = TakeHelpInteface.getInstance()
expect(#list.grid:getDataList() == 2 and textOf("TakeHelpList/Num") == "20/20", "two neighbours ask for help")
shot("requests.png")
local row = list.grid:getTransList()[1]
local asked, friendship = row.bean, user:getFriendshipValue()
local had = NetSender.fill_OrderMenu(asked.type, asked.id)
steps.tapNode(row.but_help.node)
errands.closeReward()
expect(NetSender.fill_OrderMenu(asked.type, asked.id) == had - asked.sum,
  "the given goods are taken from the player's stock")
expect(user:getFriendshipValue() > friendship and textOf("TakeHelpList/Num") == "19/20",
  "helping brings hearts and counts for the day")
server.refuseNext(X10514Request, X10514Response.ERROR_ORDER_ITEM_NOT_FOUND)
steps.tapNode(list.grid:getTransList()[1].but_help.node)
waitFor(function() return not find("TakeHelpList") end) -- somebody else has already helped the second neighbour
NetSender.sendTakeOut_CheckHelpList(1, 10)
waitFor("TakeHelpList")
wait(1)
steps.tapNode(TakeHelpInteface.getInstance().grid:getTransList()[1].but_Ingore.node)
waitFor(function() return not find("TakeHelpList") end)

-- ---- the player asks for help. If a girl's skill is ready, there is another way to get the goods
local order = errands.chooseOrder(1)
for place, item in ipairs(order.items) do errands.setStock(item, place == 1 and 0 or item.sum) end
steps.tapNode(errands.itemRow(1))
tap("Normal/Allocate_Friend")
wait(0.6)
expect(order.items[1].seekHelp and textOf("Right/Time/Num") == "4/5", "one of the day's five requests for help is used")
PomTakeoutOrderItemBean.useskillflag = true
steps.tapNode(errands.itemRow(1))
shot("asking.png", "TakeOut")
tap("Normal_Help1/AutoCrystal1")
steps.answerQuestion("使用技能", "确定")
steps.waitForToast("找不到技能")
PomTakeoutOrderItemBean.useskillflag = false
closeOrders()

-- ---- half an hour later a neighbour has helped, and the scooter's rent has ended
steps.onBothSides(function(data) data.takeoutBlock:getRides(1).rentTime = UserBean.getCurrTimeMM() + 1000 end)
jump(0.5)
screen = errands.openOrders()
expect(find("VechielOutTime") and not find("TakeHelpList"),
  "the player is told that the scooter's rent has ended, and no neighbour asks for help again")
wait(2)
shot("run_out.png")
steps.press("确定")
order = errands.chooseOrder(1)
expect(order.vehicle_uid == 0 and order.items[1].assistUserId > 0,
  "the order goes by bicycle now, and a neighbour has supplied the item")
wait(1)
shot("helped.png")

-- ---- the reply to sending an order is lost
tap("Center/Item0")
local girl = errands.pick(function(one) return not UserStaff.isBusying(one.bean) end)
expectError("the link was cut")
server.cutAt(X10520Request)
steps.tapNode(screen.take_SiteBar.but_Go.node)
wait(15)
