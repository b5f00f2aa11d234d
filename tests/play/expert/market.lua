-- options: --player settled
-- Sells, buys and orders at the market. Another player (lib/market_rival.lua) does the same meanwhile, also between the
-- player's look at a stall and the tap, and while a request is pending.
local expert, steps, home, market = require("expert"), require("steps"), require("home"), require("market")
local rival, stock = require("market_rival"), require("stock")
local any, need, answerIfAsked = expert.any, expert.need, expert.answerIfAsked
local FLOUR = 0

local function record() return UserBean.own().gameData end
local function press(caption)
  wait(0.5)
  steps.tapNode(need(steps.button(caption)))
end
local function isSold(lot) return lot.isSold end
local function isForSale(lot) return not lot.isSold end

-- ---- the player's own stall

local function place(suits)
  UIHelp.showMyMarketInteface(nil)
  return any(market.ready(MyMarketInterface).grid:getTransList(), suits)
end
-- Returns the row of a lot that `suits` accepts; also checks it after the stall has been updated.
local function placeOfLot(suits)
  any(record().goods, suits)
  return place(function(one) return one.bean and suits(one.bean) end)
end

local function list()
  need(#record().goods < record().marketBlock:unlockCount())
  local goods = any(rival.GOODS, function(one) return stock.count(record(), one.type, one.id) > 0 end)
  steps.tapNode(place(function(one) return one.but_PullOn.node:active() end).but_PullOn.node)
  market.pick(GoodListInteface, goods.tab, goods.name)
  market.ready(MarketSelectDialog)
  tap("SelectCount/ColorItem_Color" .. math.random(0, 1))
  if math.random(2) == 1 then tap("Bar_Price/min") end
  if math.random(3) == 1 then
    tap("Bar_Pwd/PwdInput")
    market.typePassword(rival.PASSWORD)
    if math.random(3) == 1 then tap("Bar_Pwd/WhichPwd") end  -- only for friends
  end
  rival.act()
  press("上架")
end

local function takeBack()
  expert.pay(expert.crystals, function()
    local one = placeOfLot(isForSale)
    local isLocked = one.bean.passwd ~= ""
    steps.tapNode(one.but_PullOff.node)
    rival.act()
    if isLocked then tap("MyMarketTip/PullOff") else answerIfAsked() end
    return 5
  end)
end

local function collect()
  steps.tapNode(placeOfLot(isSold).node)
  rival.act()
  tap("MarketSelled/getCoins")
end

local function collectAll()
  placeOfLot(isSold)
  press("一键领取")
end

local function unlockPlace()
  need(record().marketBlock.max < 9)
  expert.pay(expert.crystals, function()
    local one = place(function(one) return one.but_Unlock.node:active() and not one.isInvitPosition end)
    local price = FormulaHandle.getUnlockPositionPrice()
    steps.tapNode(one.but_Unlock.node)
    answerIfAsked()
    return price
  end)
end

local function raiseLevel()
  local level = record().marketBlock.level
  need(level < PellixStatic.MAXLevel_Market and MarketLvDef.datas[level].RestaurantLv <= record():getRestaurantLevel())
  expert.pay(expert.coins, function()
    UIHelp.showMarketPanel()
    market.ready(MarketInteface)
    tap("Bottom/Updata")
    wait(0.5)
    local price = tonumber(textOf("Upgrade/Currency_Coins"))
    press("确定")
    return price
  end)
end

-- ---- the rival's stall

local function buy()
  local wanted  -- the id of the lot
  expert.pay(expert.coins, function()
    UIHelp.showFriendMarketInteface(rival.id or expert.otherPlayer(), "", nil, nil)
    local row = any(market.ready(FriendMarketInterface).grid:getTransList(), function(one)
      local lot = one.pomMarketItem
      return lot and not lot.isSold and (not wanted or lot.bean_id == wanted)
    end)
    wanted = row.pomMarketItem.bean_id
    local price, isLocked = tonumber(row.label_Price:text()), row.pomMarketItem.passwd ~= ""
    rival.act()
    steps.tapNode(row.node)
    if isLocked then
      tap("Bar_Pwd/PwdInput")
      market.typePassword(rival.PASSWORD)
      rival.act()
      press("确定")
    end
    return price
  end)
end

-- ---- orders

local function slot(suits)
  UIHelp.showMyWantIntefaceNoNet()
  return any(market.ready(MyWantInterface).grid:getTransList(), suits)
end

local function order()
  need(#record().buyList < VIP.datas[UserBean.own():getVipLevel() + 1].MarketPlace)
  local goods, choice = rival.someGoods(), math.random(0, 1)
  expert.pay(expert.coins, function()
    steps.tapNode(slot(function(one) return one.but_Order.node:active() end).but_Order.node)
    market.pick(WantGoodListInterface, goods.tab, goods.name)
    local terms = market.ready(WantSelectDialog)
    tap("SelectCount/ColorItem_Color" .. choice)
    rival.act()
    local price = tonumber(terms.label_Price:text())
    press("订购")
    return price
  end)
end

local function settle()
  need(#record().buyList > 0)
  local one = slot(function(one) return one.bean end)
  rival.act()
  steps.tapNode((one.but_Cancel.node:active() and one.but_Cancel or one.but_Collect).node)
end

local function settleAll()
  need(MainScreen.endedOrders() > 0)
  slot(function(one) return one.bean end)
  press("一键领取")
end

-- ---- playing

local function compared(act)
  return function()
    rival.startCounting()
    act()
    rival.act()
    rival.compare()
    if math.random(4) > 1 then home.go() end
  end
end

-- Guests, some skills and dishes on sale would bring coins.
steps.keepGuestsAway()
function People:havenewskillcanuse() return false end
function NetSender.sendStoreMove_Shelf() end

local room = 25  -- in the store and in the warehouse; flour and planks take the rest

expert.play(function(data)
  if data == record() then
    if rival.id then room = math.random(0, 15) end
    rival.beginRound()
  end
  data.storageBlock.container:clear()
  for _, one in ipairs(data.storageBlock.materialCategory.materials) do one.sum = 0 end
  for _, goods in ipairs(rival.GOODS) do stock.set(data, goods.type, goods.id, 60) end
  stock.set(data, Statics.TYPE_DISH_MATERIAL, FLOUR, math.max(stock.room(data) - room, 0))
  stock.leaveRoom(data, room)
end, {
  { "lists goods", compared(list) },
  { "takes goods back", compared(takeBack) },
  { "collects the income of a lot", compared(collect) },
  { "collects all income", compared(collectAll) },
  { "unlocks a place", compared(unlockPlace) },
  { "raises the market's level", compared(raiseLevel) },
  { "buys from the rival", compared(buy) },
  { "orders goods", compared(order) },
  { "settles an order", compared(settle) },
  { "settles all orders", compared(settleAll) },
  { "comes back later", function() jump(any({ 0.02, 0.02, 0.5, 25 })) end },
})
