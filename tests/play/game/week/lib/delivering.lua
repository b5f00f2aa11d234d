-- Take-out orders: cooks and buys for the open ones, packs each dish before guests eat it, and sends complete orders.
local steps, hand, lists, errands = require("steps"), require("hand"), require("lists"), require("errands")
local delivering = {}

local function orders()
  local user = UserBean.own()
  return user:getRestaurantLevel() >= PellixStatic.LOCK_LV_ORDER and user.gameData.takeoutBlock.orders or {}
end

local function driverFor(order)
  local row = Order.datas[order.order_template_id + 1]
  return lists.best(require("staffing").girlsAtHome(), function(girl)
    return girl:getWorkType() ~= UserStaff.TYPE_COOK and girl:getEnergy() >= row.APCost
      and girl:getSpeed(true) >= row.UnlockService and -girl:getCook(false)
  end)
end

function delivering.lacks(type, id)
  for _, order in ipairs(orders()) do
    for _, item in ipairs(order:isOrdertaking() and order.items or {}) do
      if item.type == type and item.id == id and not item.clear and NetSender.fill_OrderMenu(type, id) < item.sum then return true end
    end
  end
end

local function choose(order)
  if not find("TakeOut") then hand.open("Normal/order") end
  local screen = hand.dialog(TakeOutInteface)
  wait(0.5)
  require("chore_runner").closeDialogs(screen)
  hand.press(steps.row(screen.siteItemGrid, function(entry) return entry.bean.bean_id == order.bean_id end))
  return screen.take_SiteBar
end

local function isPackable(item)
  return item.type == Statics.TYPE_STORAGE_DISH and not item.clear and NetSender.fill_OrderMenu(item.type, item.id) >= item.sum
end

local function pack(order)
  if not order:isOrdertaking() or not lists.first(order.items, isPackable) then return end
  choose(order)
  -- Read again each time, because packing replaces them.
  local function items() return TakeOutInteface.getInstance().curBean.items end
  for place, item in ipairs(items()) do
    if isPackable(item) then
      hand.press(errands.itemRow(place))
      hand.press("TakeOutAllcGoods/Normal/AutoCrystal")
      waitFor(function() return items()[place].clear end)
    end
  end
end

function delivering.deliver()
  local delivered = lists.first(orders(), function(order) return order:isFinish() end)
  if delivered then
    hand.press(choose(delivered).but_Reward)
    return hand.takeReward()
  end
  local ready = lists.first(orders(), function(order) return order:isOrdertaking() and order:isDisPatch() and driverFor(order) end)
  if not ready then
    for _, order in ipairs(orders()) do pack(order) end
    return
  end
  local panel, girl = choose(ready), driverFor(ready)
  hand.press(panel.but_seleStaff)
  hand.press(steps.row(hand.dialog(StaffListGiven).grid, function(entry) return entry.bean == girl end))
  hand.press(panel.but_Go)
  hand.agreeIfAsked()
  waitFor(function() return girl:getWorkType() == UserStaff.TYPE_TAKEOUT end)
  waitFor(function() return #MapLayer.getInstance().chelist == 0 end, 30)
end

return delivering
