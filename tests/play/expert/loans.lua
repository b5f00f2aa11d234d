-- options: --player settled
-- Borrows and lends girls, lets them work at others' counters and at the player's own, and asks for goods and supplies
-- them. Meanwhile two other players (lib/companions.lua) do the same.
local expert, steps, visits, errands = require("expert"), require("steps"), require("visits"), require("errands")
local companions, fingers = require("companions"), require("fingers")
local any, press, pressPart = expert.any, companions.press, companions.pressPart

local function need(condition) return condition or any({}) end

-- ---- borrowed girls

local function borrow()
  companions.goOut()
  press("Right_Faction/staff")
  wait(1)
  local girls = BorrowStaffInterface.getInstance().grid:getTransList()
  steps.tapNode(any({ table.unpack(girls, 1, 3) }).node)
  press("BorrowStaff/Borrow")
end

local function borrowedGirl() return any(UserBean.own().borrowedStaffList) end

local function employ()
  borrowedGirl()
  companions.goHome()
  UIHelp.showStaffAssign(borrowedGirl())
  press("StaffAssign/But_Work")
end

local function explore()
  borrowedGirl()
  companions.goHome()
  UIHelp.showPublicity()
  press("Zone/ZoneItem" .. any({ 0, 1, 2 }) .. "/BG")
  local dialog = need(PublicityReadyInteface.getInstance())
  need(reach("StaffItems/Item2"))
  tap("StaffItems/Item2")
  errands.pick(function() return true end)
  pressPart(dialog, "but_Go")
end

-- ---- counters

local OFFERED, APPLIED, DONE = 0, 1, 3

-- Taps the bubble of a counter in this state.
local function tapCounter(state)
  local counter = any(MapLayer.getInstance().waimailist, function(one) return one.jjbean and one.dagongsta == state end)
  companions.actMeanwhile()
  fingers.tap(counter.dagongpaopaintnode.node)
  expert.answerIfAsked()
end

local function sendGirl()
  companions.goOut()
  tapCounter(OFFERED)
  local place = math.random(4)
  errands.pick(function()
    place = place - 1
    return place == 0
  end)
  expert.answerIfAsked()
end

local function callGirlBack()
  companions.goOut()
  tapCounter(APPLIED)
end

local function collect()
  companions.goHome()
  tapCounter(DONE)
end

-- ---- goods for orders

-- Opens the player's orders. Returns the list of friends' requests for goods, which may open over them.
local function openOrders()
  companions.goHome()
  UIHelp.showTakeOut()
  waitFor(function() return TakeOutInteface.getInstance() and TakeOutInteface.getInstance():isReadyFlag() end)
  wait(0.5)
  return TakeHelpInteface.getInstance()
end

local function openOrder()
  local orders = UserBean.own().gameData.takeoutBlock.orders
  local place = any({ 1, 2, 3, 4 }, function(one) return one <= #orders and orders[one]:isOrdertaking() end)
  local requests = openOrders()
  if requests then UIHelp.removeNotification(requests) end
  errands.chooseOrder(place)
  return TakeOutInteface.getInstance()
end

local function deliver()
  borrowedGirl()
  local screen = openOrder()
  tap("Center/Item0")
  errands.pick(function(girl) return UserBean.own():isBorrowedByMe(girl:getUid()) end)
  pressPart(screen.take_SiteBar, "but_Go")
end

local function askForGoods()
  local items = openOrder().curBean.items
  local place = any({ 1, 2, 3, 4, 5 }, function(one)  -- the player lacks all ingredients
    return one <= #items and items[one].type == Statics.TYPE_DISH_MATERIAL and not items[one].clear
  end)
  steps.tapNode(errands.itemRow(place))
  press("Normal/Allocate_Friend")
end

local function answerRequest()
  pressPart(any(need(openOrders()).grid:getTransList()), any({ "but_help", "but_Ingore" }))
end

local function supplyHost()
  companions.goOut()
  press("Left/order")
  need(find("VisitTakeOut"))
  local orders = VisitTakeOutInterface.getInstance()
  steps.tapNode(any({ table.unpack(orders.takeOutList) }))
  local items = orders.curBean.items
  local place = any({ 1, 2, 3, 4, 5 }, function(one) return one <= #items and items[one].seekHelp end)
  steps.tapNode(orders.menuGrid:getTransList()[place].node)
  companions.actMeanwhile()
  steps.tapNode(find("TakeOutAllcGoods/Visit"):childAt(0))
end

-- ---- mail

local function answerMail()
  pressPart(expert.anyRow(companions.openMail()), any({ "button1", "button1", "button2" }))
end

local function agreeToAll()
  any(companions.openMail():getDataList())
  press("UserTip/All")
end

local function giveJob()
  companions.goHome()
  expert.giveJob(any(UserBean.own():getStaffList()), any({ "Job_Server1", "Job_Rest3" }))
end

companions.play(companions.prepare, {
  { "visits", companions.visit },
  { "borrows a girl", borrow },
  { "employs a borrowed girl", employ },
  { "sends a borrowed girl to explore", explore },
  { "sends a borrowed girl with an order", deliver },
  { "sends a girl to a counter", sendGirl },
  { "calls the girl back", callGirlBack },
  { "gives a girl a job at home", giveJob },
  { "collects at a counter", collect },
  { "asks for goods", askForGoods },
  { "answers a request for goods", answerRequest },
  { "supplies the host", supplyHost },
  { "answers a mail", answerMail },
  { "agrees to all mails", agreeToAll },
  { "comes back later", function() jump(any({ 0.02, 0.5, 2, 23 })) end },
}, companions.helpful)
