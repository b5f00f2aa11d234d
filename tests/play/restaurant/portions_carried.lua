-- options: --player settled
-- The player moves, throws away, gives away and gets a dish while a portion of it is being carried to a guest. The
-- server learns of that portion only when it is paid, and both sides must count the same then.
local steps, guests = require("steps"), require("guests")
steps.keepGuestsAway()
function People:havenewskillcanuse() return false end
function CTEvent:getcombo() return false end
local user = steps.waitForRoom()
local map = MapLayer.getInstance()
local DISH = user.gameData.storageBlock.container[1].id

local function portionsOf(count)
  local stack = StorageDish()
  stack.id, stack.sum = DISH, count
  return stack
end

-- Puts only this dish on sale, so that the guest orders it.
local function arrange(onSale, stored)
  steps.onBothSides(function(data)
    local storage = data.storageBlock
    storage.container:clear()
    storage.container:add(portionsOf(onSale))
    local left = storage:getStorageDish(DISH)
    if left then storage:subStorageDish(DISH, left.sum, false) end
    storage:addStorageDish(portionsOf(stored))
  end)
end

local function expectHeld(shelved, stored, when)
  local real = user:getStorageDishOnContainerSum() .. " on sale, " .. user:getStorageDishCount(DISH) .. " stored"
  expect(real == shelved .. " on sale, " .. stored .. " stored", when .. ": " .. real)
end

arrange(5, 10)
local price = Trade.basePrice(Statics.TYPE_STORAGE_DISH, DISH)
NetSender.sendMarket_PullOn(DISH, Statics.TYPE_STORAGE_DISH, 10, price, "", false, 4, false, nil)
wait(0.5)
local lot
for _, one in ipairs(user.gameData.goods) do
  if one.marketIndex == 4 then lot = one end
end

-- What the player does, and what is left on sale and in the store after the meal. It begins with 5 and 8, and the
-- guest eats one.
for _, case in ipairs({
  { "throws away what is in the cabinets", function() NetSender.sendDropFormShelf(DISH, 5, nil) end, 0, 7 },
  { "throws away two portions from the cabinets", function() NetSender.sendDropFormShelf(DISH, 2, nil) end, 2, 8 },
  { "moves all portions from the cabinets to the store", function() NetSender.sendShelfMove_Store(DISH, 5, nil) end,
    0, 12 },
  { "fills up the cabinets", function() NetSender.sendStoreMove_Shelf(DISH, 3, nil) end, 7, 5 },
  { "throws away what is in the store", function() NetSender.sendMenu_RemoveByStore(DISH, 0, 8) end, 4, 0 },
  { "delivers five portions, and fills up the cabinets", function()
    guests.event(CTEvent.EID_SHANGCAI, 2)
    server.change(user:getUserId(), function(data) data.storageBlock:subShelfDish(DISH, 5) end)
    user:subDish(DISH, 5, false)
    expectHeld(0, 7, "the five delivered portions include one from the store")
    NetSender.sendStoreMove_Shelf(DISH, 3, nil)
  end, 2, 5 },
  { "throws all away, and withdraws ten from the market", function()
    NetSender.sendDropFormShelf(DISH, 5, nil)
    NetSender.sendMenu_RemoveByStore(DISH, 0, 8)
    NetSender.sendMarket_PullOff(lot, nil)
  end, 0, 9 },
}) do
  arrange(5, 8)
  guests.bringGuest(DISH)
  guests.event(CTEvent.EID_SHANGCAI, 1)
  server.delay(1)
  case[2]()
  guests.event(CTEvent.EID_SHANGCAI, 2) -- the waitress takes the portion before the reply comes
  server.delay(0)
  wait(1.5)
  agree()
  guests.runUntil(guests.isAllWorkDone)
  wait(0.5)
  expectHeld(case[3], case[4], case[1])
  agree()
end

expect(not unlikeFields(user.gameData):find("dishCategories"),
  "the dishes are marked as new on both sides: " .. unlikeFields(user.gameData))

-- ---- a dish from the family's kitchen doesn't fit into the cabinets. For the server three places are still free there

local capacity = user:getShelfCapacity()
arrange(capacity - 3, 8)
local batch = PomFamilyCookingSequence()
batch.uid, batch.staffUid, batch.menuId, batch.dishSum, batch.overTime = 1, -1, DISH, 10, 1
steps.onBothSides(function(data)
  data.dishToContainerOn = true
  data.familyBlock.dishSeqList:add(batch)
end)
guests.bringGuest(DISH)
guests.event(CTEvent.EID_SHANGCAI, 2)
FamilyNetSender.send_Family_CookFinish(0, batch, nil)
steps.takeReward()
guests.runUntil(guests.isAllWorkDone)
wait(0.5)
expectHeld(capacity - 1, 15, "three portions fit into the cabinets, and seven go to the store")
agree()

-- ---- the link is slow, and the guest is sent away before the server has replied to her bill

arrange(5, 8)
guests.bringGuest(DISH)
local meal = guests.event(CTEvent.EID_CHI, 0)
server.delay(3)
NetSender.sendStoreMove_Shelf(DISH, 0, nil) -- reads the content of the cabinets before the guest pays
wait(0.2)
meal.chiwaittime = 0
waitFor(function() return meal.runsta == CTEvent.waitsForReply end)
map:clearEventByJJ(meal.jjfrom, false)
map:storeEvent()
server.delay(0)
wait(4)
expectHeld(4, 8, "guest sent away before the reply to her bill")
