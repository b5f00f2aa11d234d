-- Keeps the stoves busy: with quick dishes while the cabinets are empty, with expensive ones when they are full.
local steps = require("steps")
local hand, lists, wants, kitchen = require("hand"), require("lists"), require("wants"), require("kitchen")
local researching = require("researching")
local cooking = {}
local BATCH, FOR_INGREDIENTS = 40, 60 -- portions
-- All in minutes. The dishes in stock and those ready within SOON should last for ENOUGH. If all dishes together last
-- for more than PLENTY, no more are cooked. Dishes that take more than LONG are begun only in the last PACKING_UP
-- minutes of the day, and cook overnight.
local ENOUGH, SOON, PLENTY, LONG, PACKING_UP = 20, 10, 60, 30, 10

local function roomLeft(user)
  local room = user:getShelfCapacity() - user:getStorageDishOnContainerSum()
    + user:getShelfStoreCapacity() - user:getStorageSheflAllCount()
  return room - FOR_INGREDIENTS - BATCH * #user.gameData.cookSequenceList
end

function cooking.knownDishes()
  return lists.where(UserBean.own().dishesList, function(dish) return dish:isUnlocked() end)
end

function cooking.isAskedFor(dish)
  local task = wants.any(wants.COOKING)
  if wants.any(wants.THREE_STARS) and dish:getStar() == 2 and dish:getFoodEXP() < dish:getFoodEXPLimit() then return true end
  return task and task.itemId == dish:getId() or require("delivering").lacks(Statics.TYPE_STORAGE_DISH, dish:getId())
end

function cooking.portionsInStock()
  local user = UserBean.own()
  local portions = user:getStorageDishOnContainerSum()
  for _, dish in ipairs(user.dishesList) do portions = portions + user:getStorageDishCount(dish:getId()) end
  return portions
end

-- How many portions the guests eat in a minute, by experience.
local function mealsAMinute(user) return 2.6 + 0.15 * user:getRestaurantLevel() end

-- For how many minutes the dishes last, including those that are done within so many minutes.
local function minutesInStock(user, within)
  local portions = cooking.portionsInStock()
  for _, batch in ipairs(user.gameData.cookSequenceList) do
    local dish = user:getDish(batch.dishId)
    local minutesLeft = (batch.startTime + dish:getCookTimeMM() - UserBean.getCurrTimeMM()) / 60000
    if minutesLeft <= within then portions = portions + dish:getSum() end
  end
  return portions / mealsAMinute(user)
end

local function isOnTheFire(dish)
  return lists.first(UserBean.own().gameData.cookSequenceList, function(batch) return batch.dishId == dish:getId() end)
end

-- Chooses the next dish. One that a task or an order needs comes first, whatever is in stock.
local function choose(cook)
  local user, isPackingUp = UserBean.own(), require("day").minutesLeft() < PACKING_UP
  local isShort, isPlenty = minutesInStock(user, SOON) < ENOUGH, minutesInStock(user, math.huge) > PLENTY
  if roomLeft(user) < BATCH then return end
  return lists.best(cooking.knownDishes(), function(dish)
    local minutes = dish:getCookTimeMM() / 60000
    if not user:isEnoughMakeMaterials(dish:getId()) or dish:isResearching() then return end
    if cook:getCook(true) < dish:getTakeNeedCook() or cook:getEnergy() < dish:getAPCost() then return end
    if cooking.isAskedFor(dish) and not isOnTheFire(dish) then return dish:getPrice() + 1000 end
    if isPackingUp then return dish:getPrice() end
    if isPlenty or minutes > LONG then return end
    return isShort and dish:getSum() / minutes or dish:getPrice()
  end)
end

-- Opens the stove on the cooking screen, because on the map the bubbles of neighbouring stoves cover each other.
function cooking.turnTo(stove)
  hand.open("Normal/management", "Manager/Menu")
  hand.press(steps.row(hand.dialog(MenuTakeInteface).menuViewer.grid, function(entry) return entry.jiaju == stove end))
end

local function begin(stove, dish)
  cooking.turnTo(stove)
  hand.press(kitchen.card(dish:getId()))
  waitFor(function() return stove.task end)
end

local function collect(stove)
  if MapLayer.getInstance():chuguicangkuyaoman(stove.task.sequence) then return end
  cooking.turnTo(stove)
  hand.press(kitchen.card(stove.caiid).but_getMenu)
  local dialog = hand.dialog(TakeTempeDialog)
  waitFor(function() return not dialog.isCollectMenuing end, 15)
  require("ledger").cooked(tonumber(textOf("TakeTempeDialog/Item/Progress/Count"):match("^%d+")))
  hand.press(dialog.but_Contrim)
  kitchen.waitForStep(stove, -1)
end

local function setHeat(stove)
  cooking.turnTo(stove)
  local button = kitchen.card(stove.caiid).but_Adjust
  if reach(button) then tap(button) end -- the dish may have been finished meanwhile
end

local function tend(stove)
  local step, cook = kitchen.step(stove), stove.chufangdechushi
  local isResearch = stove.nowevent and stove.nowevent.eid == CTEvent.EID_ZUOCAI2
  if step == CTEvent.waitsForTap then return (isResearch and researching.finish or collect)(stove) end
  if step == CTEvent.jobRunning and stove.paovisible and not isResearch and wants.any(wants.HEAT) then return setHeat(stove) end
  if stove.jjsta ~= 0 or not cook then return end
  local study = researching.choose(cook.ppbean)
  if study then return researching.begin(stove, study) end
  local dish = choose(cook.ppbean)
  if dish then begin(stove, dish) end
end

function cooking.tend()
  for _, stove in ipairs(MapLayer.getInstance():getChuFangList()) do
    tend(stove)
    require("chore_runner").returnToMap()
  end
end

return cooking
