-- Buys ingredients for the best dishes and for those that tasks need, moves dishes from the store into the
-- cabinets, and enlarges both.
local steps, hand, lists, wants, stock = require("steps"), require("hand"), require("lists"), require("wants"), require("stock")
local stocking = {}
local BEST_DISHES, ENOUGH, CRYSTALS_TO_SPARE = 6, 8, 300

local function slotOf(user, id) return user.gameData.matshopBlock.items[id + 1] end

local function isToBeHad(user, dish)
  return not lists.first(dish.def.materials, function(part) return slotOf(user, part.id).isLock end)
end

local function shoppingList(user)
  local dishes = lists.where(require("cooking").knownDishes(), function(dish) return isToBeHad(user, dish) end)
  table.sort(dishes, function(a, b) return a:getEXP() * 100 + a:getId() > b:getEXP() * 100 + b:getId() end)
  local needed = {}
  for place, dish in ipairs(dishes) do
    local isWanted = place <= BEST_DISHES or dish:getId() == 0 or require("cooking").isAskedFor(dish)
    for _, part in ipairs(isWanted and dish.def.materials or {}) do needed[part.id] = true end
  end
  return lists.where(user.gameData.matshopBlock.items, function(slot)
    local isShort = needed[slot.itemId] and user:getStorageMaterialCount(slot.itemId) < ENOUGH
      or require("delivering").lacks(Statics.TYPE_DISH_MATERIAL, slot.itemId) or wants.any(wants.INGREDIENTS)
    return isShort and not slot.isLock and slot.cooldownTime < UserBean.getCurrTimeMM()
  end)
end

local function holds(user, ...)
  local needed = {}
  for _, materials in ipairs({ ... }) do
    for _, part in ipairs(materials) do
      needed[part.id] = (needed[part.id] or 0) + part:getItemSum()
      if user:getItemSum(part.type, part.id) < needed[part.id] then return false end
    end
  end
  return true
end

local function nextStepOfShop(user) return MainIngreCommodityDef.datas[user.gameData.matshopBlock.shopLevel + 1] end

-- Coins to save while a task asks for a dish whose ingredients the shop doesn't have yet.
function stocking.savings()
  local user, task = UserBean.own(), wants.any(wants.COOKING)
  local dish = task and task.itemId >= 0 and user:getDish(task.itemId)
  return dish and not isToBeHad(user, dish) and nextStepOfShop(user).Gold or 0
end

function stocking.buyIngredients()
  local user = UserBean.own()
  for _, slot in ipairs(shoppingList(user)) do
    if user:getCoins() >= slot.price and user:getStorageSheflAllCount() + slot.num <= user:getShelfStoreCapacity() then
      if not find("MaterialShop") then hand.open("Normal/TempShop") end
      hand.press(stock.card(slot.itemId))
      wait(0.5)
    end
  end
end

function stocking.enlargeShop()
  local user = UserBean.own()
  local step = nextStepOfShop(user)
  if user:getRestaurantLevel() < step.UnlockLv or user:getCoins() < step.Gold then return end
  if not holds(user, step.rewards) and user:getCrystals() < CRYSTALS_TO_SPARE then return end
  hand.open("Normal/TempShop", "Bottom/Updata")
  wait(0.5)
  local dialog = steps.topDialog()
  if not dialog:isEngroy() then
    hand.press(dialog.but_pullMaterial)
    hand.agree()
    waitFor("PullOver")
  end
  steps.press("升级")
end

local function openCabinets()
  hand.touch(require("fingers").piece(JiaJu.JJK_HUOJIA).node, 60)
  wait(0.5)
  return find("GoodShelf")
end

local function openStore()
  if not openCabinets() then return false end
  hand.press("GoodShelf/swit_Store")
  return true
end

-- Materials are first needed for the ingredient shop.
function stocking.enlargeStore()
  local user = UserBean.own()
  local step = F_ShelfLimitDef.datas[user.gameData.storageBlock.addStorageLengthTimes + 1]
  if user:getRestaurantLevel() < step.UnlockLv or not holds(user, step.needMaterials, nextStepOfShop(user).rewards) then return end
  if not openStore() then return end
  hand.press("GoodShelf/Bottom/Capacity/Add")
  steps.press("升级")
end

-- Only dishes in the store can be sold at the market, so the most frequent one is moved there.
function stocking.putBack()
  local user = UserBean.own()
  local dish = lists.best(user.dishesList, function(one)
    local onShelves = user:getShelfDishItem(one:getId())
    return onShelves and onShelves:getSum()
  end)
  if not dish or not openCabinets() then return end
  hand.press("GoodShelf/Bottom/IconGroup/item" .. dish:getFoodType() - 1)
  wait(0.2)
  local row = lists.first(find("GoodShelf/Center/Menu/Scroll View/Content/Grid"):children(), function(node)
    return node:get(Item_ShelfMenu).def == dish.def
  end)
  hand.press(row:get(Item_ShelfMenu).obj_Down)
  waitFor(function() return user:getStorageDishCount(dish:getId()) > 0 end)
end

function stocking.fillCabinets()
  local user = UserBean.own()
  local function dearestStored()
    return lists.best(user.dishesList, function(dish) return user:getStorageDishCount(dish:getId()) > 0 and dish:getPrice() end)
  end
  local function room() return user:getShelfCapacity() - user:getStorageDishOnContainerSum() end
  if room() < 40 or not dearestStored() or not openStore() then return end
  for _ = 1, BEST_DISHES do
    local dish = room() > 0 and dearestStored()
    if not dish then return end
    local stored = user:getStorageDishCount(dish:getId())
    hand.press("GoodShelf/Bottom/IconGroup/item" .. dish:getFoodType() - 1)
    wait(0.2)
    local row = lists.first(find("GoodShelf/Center/Menu/Scroll View/Content/Grid"):children(), function(node)
      return node:get(Item_ShelfMenu):count() > 0 and node:get(Item_ShelfMenu).def == dish.def
    end)
    if not reach(row:get(Item_ShelfMenu).obj_Up) then hand.press("GoodShelf/ArrowDown") wait(1) end
    hand.press(row:get(Item_ShelfMenu).obj_Up)
    waitFor(function() return user:getStorageDishCount(dish:getId()) < stored end)
  end
end

-- Sets the price that brings the most guests, which depends on the restaurant's popularity.
function stocking.setPrices()
  local user = UserBean.own()
  local tenths = math.floor(user:getGp() ^ 0.33 / 0.9 + 0.5) - math.floor(user.gameData.dishPricePercent * 10 + 0.5)
  if tenths <= 0 or not openCabinets() then return end
  for _ = 1, tenths do hand.press("obj_AdjustPrice/GameObject/Add") end
end

return stocking
