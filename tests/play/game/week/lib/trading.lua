-- Sells at the market what there is most of in the store, and buys what a task asks for.
local steps = require("steps")
local hand, lists, wants, market = require("hand"), require("lists"), require("wants"), require("market")
local trading = {}
local PILE, ASKED_FOR = 30, 8 -- portions

local function isOpen(level) return UserBean.own():getRestaurantLevel() >= level end

local function list(place, dish)
  hand.press(place.but_PullOn)
  local picker = hand.dialog(GoodListInteface)
  hand.press("TopTable/item" .. dish:getFoodType() - 1)
  wait(0.3)
  steps.tapNode(steps.row(picker.grid, function(entry) return entry.dishBean and entry.dishBean.id == dish:getId() end))
  hand.dialog(MarketSelectDialog)
  steps.press("上架")
  wait(1)
end

function trading.sell()
  local user = UserBean.own()
  if not isOpen(PellixStatic.LOCK_LV_MARKET) then return end
  local enough = wants.any(wants.LOT_SOLD, wants.LOT_LISTED) and ASKED_FOR or PILE
  local function pile() return lists.first(user.dishesList, function(dish) return user:getStorageDishCount(dish:getId()) >= enough end) end
  if wants.any(wants.LOT_SOLD) and not pile() and #user.gameData.goods == 0 then
    require("stocking").putBack()
    require("chore_runner").returnToMap()
  end
  local isSold = MainScreen.soldGoods() > 0
  if not isSold and (not pile() or #user.gameData.goods >= 3) then return end
  hand.open("Normal/market", "Bottom/ButtonMarket")
  local stall = hand.dialog(MyMarketInterface)
  if lists.first(user.gameData.goods, function(lot) return lot.isSold end) then
    steps.press("一键领取")
    hand.takeReward()
  end
  while pile() and #user.gameData.goods < 3 do
    list(lists.first(stall.grid:getTransList(), function(place) return not place.bean end), pile())
  end
end

function trading.buy()
  if not wants.any(wants.LOT_BOUGHT) then return end
  hand.open("Normal/market")
  steps.tapNode(hand.dialog(MarketInteface).grid:getTransList()[1].node)
  local lot = lists.best(hand.dialog(FriendMarketInterface).grid:getTransList(), function(place)
    local goods = place.pomMarketItem
    return goods and not goods.isSold and -goods.marketPrice * goods.sum
  end)
  steps.tapNode(lot.node)
end

return trading
