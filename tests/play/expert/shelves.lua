-- options: --player settled
-- Moves dishes between cabinets and store, throws them away and offers them at the market, while guests eat them and
-- cooks bring new ones.
local expert, steps, hesitation = require("expert"), require("steps"), require("hesitation")
local fingers, guests, lists = require("fingers"), require("guests"), require("lists")
local market, stock = require("market"), require("stock")
local any = expert.any
local CABINETS, STORE = GoodShelfInteface.TYPE_SHELF, GoodShelfInteface.TYPE_STORE
local GRID, COUNT = "Scroll View/Content/Grid", "MenuItem/botBarOper/"
local DISHES = { 0, 1, 2 }  -- cakes, so that all are on the first tab
local FLOUR, CAKES, INGREDIENTS_TAB = 0, 1, 5

local function record() return UserBean.own().gameData end

-- Opens the dialog at this side and tab. Returns the stacks within reach there.
local function stacksOn(side, tab)
  local screen = GoodShelfInteface.getInstance() or UIHelp.showGoodShelf()
  wait(0.5)
  if screen.type ~= side then tap("GoodShelf/" .. (side == STORE and "swit_Store" or "swit_Shelf")) end
  tap("GoodShelf/Bottom/IconGroup/item" .. (tab or 0))
  wait(0.5)
  local list = find("GoodShelf/Center/" .. (tab == INGREDIENTS_TAB and "Material" or "Menu") .. "/" .. GRID)
  return lists.where(list:children(), function(row) return row:get(ShelfStackRow):count() > 0 and reach(row) end)
end

-- Moves whole stacks by the arrows on them, also while the reply to the last move is pending.
local function moveStacks(side)
  return function()
    local stacks = stacksOn(side)
    for _ = 1, math.random(3) do
      local stack = any(stacks, alive):get(ShelfStackRow)
      tapOn(side == STORE and stack.obj_Up or stack.obj_Down)
    end
  end
end

-- Presses a button beside a stack and chooses how many. Guests may eat meanwhile.
local function handle(side, button, tab)
  return function()
    steps.tapNode(any(stacksOn(side, tab)))
    tap("GoodShelf_Handle/" .. button)
    if not pcall(waitFor, COUNT .. "GoodCount", 1) then return end  -- the other side is full
    wait(0.3)
    hold(COUNT .. any { "addBut", "reduceBut" }, any { 0.1, 0.5, 1 }, function() end)
    hesitation.hesitate()
    steps.press("确定")
  end
end

local function offerAtMarket()
  if expert.isRehearsing() then server.serveGuests(8) end  -- a player who is too new may not trade
  steps.tapNode(any(stacksOn(STORE, INGREDIENTS_TAB)))
  tap("GoodShelf_Handle/material/Sell")
  if pcall(market.ready, MarketSelectDialog) then steps.press("上架") end  -- else the stall is full
end

local function offerDishAtMarket()
  local dish = any(UserBean.own():getStorageDishKind(CAKES).items)
  local function isFree(place) return not lists.first(record().goods, function(lot) return lot.marketIndex == place end) end
  UIHelp.showMarketSelectDialog(Statics.TYPE_STORAGE_DISH, nil, dish, nil, any({ 0, 1, 2 }, isFree), nil)
  hesitation.hesitate()
  steps.press("上架")
end

local function takeBack()
  local function isForSale(lot) return not lot.isSold end
  NetSender.sendMarket_PullOff(any(record().goods, isForSale), nil)
end

local function enlargeStore()
  stacksOn(STORE)
  tap("Capacity/Add")
  wait(0.5)
  local button = steps.button("补齐") or steps.button("填充")
  if button then
    steps.tapNode(button)
    hesitation.decide()
  end
  steps.press("升级")
end

local function changePrice()
  stacksOn(CABINETS)
  for _ = 1, math.random(4) do tap("obj_AdjustPrice/GameObject/" .. any { "Add", "Reduce" }) end
end

local function chooseWhereDishesGo()
  stacksOn(STORE)
  tap("Switch_GetMenu/Switch")
end

-- ---- guests and cooks

local function receiveGuests()
  for _ = 1, 4 do guests.bringGuest(any(DISHES)) end
  wait(any { 1, 10, 30 })
end

local function cook()
  local function isFree(stove) return stove.chufangdechushi and not stove.nowevent end
  MapLayer.own():zuocai(any(MapLayer.own():getChuFangList(), isFree), UserBean.own():getDish(any(DISHES)))
end

local function collect()
  local stove = any(MapLayer.own():getChuFangList(), function(one) return one.paovisible end)
  fingers.tap(stove.paopaintnode.node)
  wait(3)  -- until the dialog has counted the portions
  steps.tapNode(any { TakeTempeDialog.getInstance() }.but_Contrim.node)
end

-- ---- each round

local inCabinets, room  -- how many dishes of each kind are there, and for how many the store has room

local function fill(data)
  local stores = data.storageBlock
  stores.container:clear()
  for _, category in ipairs(stores.dishCategories) do category.items:clear() end
  for _, id in ipairs(DISHES) do
    local dish = StorageDish()
    dish.id, dish.sum = id, inCabinets
    stores:addShelfDish(dish)
    stock.set(data, Statics.TYPE_STORAGE_DISH, id, 30)
  end
  stores.addStorageLengthTimes = 1
  for _, one in ipairs(stores.materialCategory.materials) do one.sum = 20 end
  stock.set(data, Statics.TYPE_DISH_MATERIAL, FLOUR, math.max(stock.room(data) - room, 20))
  for material = 14, 17 do stock.set(data, Statics.TYPE_BUILDMATERIAL, material, 6) end
  for _, id in ipairs(DISHES) do data:getMenu(id).unlocked, data:getMenu(id).star = true, 1 end
end

table.insert(expert.sameFields, "dishPrice")

expert.play(function(data)
  if data == record() then
    inCabinets, room = math.random(1, UserBean.own():getShelfCapacity() // #DISHES), math.random(0, 100)
  end
  fill(data)
end, {
  { "puts stacks up", moveStacks(STORE) },
  { "takes stacks down", moveStacks(CABINETS) },
  { "puts some dishes up", handle(STORE, "storeDish/MoveShelf") },
  { "takes some dishes down", handle(CABINETS, "shelfDish/MoveToStore") },
  { "throws away dishes of the store", handle(STORE, "storeDish/Drop") },
  { "throws away dishes of the cabinets", handle(CABINETS, "shelfDish/Drop") },
  { "throws away ingredients", handle(STORE, "material/Drop", INGREDIENTS_TAB) },
  { "offers an ingredient at the market", offerAtMarket },
  { "offers a dish at the market", offerDishAtMarket },
  { "takes goods back from the market", takeBack },
  { "enlarges the store", enlargeStore },
  { "changes the price", changePrice },
  { "chooses where cooked dishes go", chooseWhereDishesGo },
  { "receives guests", receiveGuests },
  { "cooks", cook },
  { "collects what was cooked", collect },
  { "comes back later", hesitation.letTimePass },
})
