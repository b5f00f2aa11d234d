-- options: --player settled
-- One guest at a time: her whole visit, and everything that can go wrong. Afterwards no seat stays taken.
local steps, guests = require("steps"), require("guests")
steps.keepGuestsAway()
function People:havenewskillcanuse() return false end
function People:toulantest() return false end
function MapLayer:addQuestion() end
local user = steps.waitForRoom()
local map, storage = MapLayer.getInstance(), user.gameData.storageBlock
local dish = user:getDish(storage.container[1].id)
local chairs = {}
for _, piece in ipairs(map.jjlist) do
  if piece.bigkind == JiaJu.JJK_YIZI and piece.chairdetable then chairs[#chairs + 1] = piece end
end

local combosWanted = 0
function CTEvent:getcombo(combo) return combo < combosWanted end

local runUntil, event = guests.runUntil, guests.event
local function comeIn() return guests.bringGuest(dish:getId()) end

-- Returns what changes in the server's record while this happens, until the guest has gone and all flying rewards have
-- landed.
local function booked(happening)
  local function books()
    local data = server.dataOf()
    return { coins = data.userData.coinsPro, gp = data.userData.gp, fever = data.feverProgress,
      stock = data.storageBlock:getShelfCapacity() }
  end
  local before = books()
  happening()
  runUntil(guests.isAllWorkDone)
  waitFor(function() return #map.fxglist == 0 end, 10)
  wait(0.3)
  local after = books()
  for what in pairs(after) do after[what] = after[what] - before[what] end
  return after
end

local function expectBooks(change, case, coins, gp, fever, stock)
  local line = "%d coins, %d popularity, %d fever, %d portions"
  local real = line:format(change.coins, change.gp, change.fever, change.stock)
  expect(real == line:format(coins, gp, fever, stock), case .. ": " .. real)
end

local price = math.ceil(user.gameData.dishPricePercent * user.gameData:getMenu(dish:getId()):getDishPrice())
local praise = dish:getGP()

-- ---- a meal
expectBooks(booked(function()
  comeIn()
  for _, kind in ipairs({ "JINMEN", "LINGWEI", "XIADAN", "SHANGCAI", "CHI", "SONGKE", "SHOUSHI" }) do
    event(CTEvent["EID_" .. kind])
  end
end), "a meal", price, praise, 3, -1)
agree()

combosWanted = 3
expectBooks(booked(function()
  comeIn()
  for _ = 1, 2 do
    event(CTEvent.EID_CHI, CTEvent.waitsForTap):takeAnotherHelping()
    event(CTEvent.EID_CHI, 0)
  end
  event(CTEvent.EID_CHI, CTEvent.waitsForTap)
end), "two combos taken, the third missed", price + 10 + 50, 3 * praise, 5, -1)
combosWanted = 0
agree()

-- ---- a guest turns back at the door
local function turnsBack(case)
  local guest = comeIn()
  event(CTEvent.EID_JINMEN, 2)
  expect(not guest.manyiflag and guest.bqpaovisible, case .. ": the guest shows why she leaves")
end

expectBooks(booked(function()
  local stock = storage.container
  storage.container = {}
  turnsBack("nothing to eat")
  storage.container = stock
end), "nothing to eat", 0, 0, 0, 0)

expectBooks(booked(function()
  for _, chair in ipairs(chairs) do chair.jjsta = 1 end
  turnsBack("no seat")
  for _, chair in ipairs(chairs) do chair.jjsta = 0 end
end), "no seat", 0, 0, 0, 0)

expectBooks(booked(function()
  local chair, walled = chairs[1], {}
  for _, side in ipairs({ { 1, 0 }, { -1, 0 }, { 0, 1 }, { 0, -1 } }) do
    local cell = PMap.dataArray(chair.cellx + side[1], chair.celly + side[2])
    if cell.szhi == 0 then cell.szhi, walled[#walled + 1] = 10, cell end
  end
  function MapLayer:haveKongZhuo() return chair end
  comeIn()
  event(CTEvent.EID_LINGWEI, 1)
  expect(chair.jjsta == 1, "the chair is kept for the guest until she has left")
  MapLayer.haveKongZhuo = nil
  for _, cell in ipairs(walled) do cell.szhi = 0 end
end), "no way to the seat", 0, 0, 0, 0)

-- ---- no waitress comes to the guest
local function sendWaitressesUpstairs(isUp)
  for _, girl in ipairs(map.pplist) do
    if girl.bigkind == People.PPK_FUWUYUAN then girl.upflag = isUp end
  end
end
expectBooks(booked(function()
  function MapLayer:getFuWuYuan() end
  comeIn()
  event(CTEvent.EID_XIADAN)
  event(CTEvent.EID_SONGKE)
  MapLayer.getFuWuYuan = nil
end), "no waitress", 0, -5, 0, 0)
expectBooks(booked(function()
  comeIn()
  event(CTEvent.EID_DENGCAI)
  sendWaitressesUpstairs(true)
  event(CTEvent.EID_SONGKE)
  sendWaitressesUpstairs(false)
end), "no waitress after the order", 0, -5, 0, 0)

expectBooks(booked(function()
  local stock = storage.container
  comeIn()
  event(CTEvent.EID_SHANGCAI, 0)
  storage.container = {}
  event(CTEvent.EID_DENGCAI)
  event(CTEvent.EID_SONGKE)
  storage.container = stock
end), "sold out while the waitress is on her way", 0, -1, 0, 0)

-- ---- the player lifts the waitress at every step, and another one continues
local lifts = { { "XIADAN", 3 }, { "XIADAN", 0 }, { "XIADAN", 1 }, { "SHANGCAI", 0 }, { "SHANGCAI", 1 }, { "SHANGCAI", 2 },
  { "SHANGCAI", 3 }, { "CHI", 0 } }
for _, wiping in ipairs({ 0, 1 }) do
  expectBooks(booked(function()
    local function lift(kind, step)
      local girl = event(CTEvent["EID_" .. kind], step).pp
      map:clearEventByPP(girl, false)
      expect(girl.ppsta == 0 and not girl.duanflag,
        "the lifted waitress has nothing left to do in " .. kind .. " " .. step)
    end
    comeIn()
    for _, at in ipairs(wiping == 0 and lifts or {}) do lift(at[1], at[2]) end
    lift("SHOUSHI", wiping)
  end), "the waitress is lifted", price, praise, 3, -1)
end
agree()

-- ---- the room is rearranged during a visit
for _, at in ipairs({ { "LINGWEI", 0 }, { "XIADAN", 0 }, { "SHANGCAI", 0 }, { "SHANGCAI", 2 }, { "CHI", 0, 3 } }) do
  expectBooks(booked(function()
    comeIn()
    event(CTEvent["EID_" .. at[1]], at[2])
    map:clearEventByJJ(chairs[1], false)
    map:storeEvent()
  end), "sent away in " .. at[1] .. at[2], 0, 0, at[3] or 0, 0)
end
agree()

-- ---- the guest is sent away while her bill is pending, and the server refuses it: the portion is still there. The game
-- ---- also learns that the server has fewer dishes in the cabinets and in the store
expectError("X11501Request refused")
server.change(user:getUserId(), function(data)
  data.storageBlock:subShelfDish(dish:getId(), 1)
  data.storageBlock:subStorageDish(dish:getId(), 1, false)
end)
local change = booked(function()
  comeIn()
  local meal = event(CTEvent.EID_CHI, 0)
  server.refuseNext(X11501Request, Response.ERROR_NO_PERMISSION)
  server.delay(3)
  meal.chiwaittime = 0
  waitFor(function() return meal.runsta == CTEvent.waitsForReply end)
  map:clearEventByJJ(chairs[1], false)
  map:storeEvent()
  server.delay(0)
  wait(4)
end)
expect(change.stock == 0, "a refused bill puts the portion back into the cabinet: " .. change.stock)
agree()

-- ---- the link breaks before the server has the bill, or before its reply arrives. The meal is paid once
expectError("the link was cut")
for _, isBooked in ipairs({ false, true }) do
  local change = booked(function()
    comeIn()
    local meal = event(CTEvent.EID_CHI, 0)
    waitFor(function() return #map.fxglist == 0 end, 10)
    wait(0.3)
    meal.chiwaittime = 0
    if not isBooked then
      server.cutAt(X11501Request)
    else
      server.delay(5)
      wait(0.5)
      server.cutLink()
      server.delay(0)
    end
    waitFor(function() return not ClientHelper.isLink end)
    waitFor(function() return ClientHelper.isLink end, 30)
    wait(2)
    expect(meal.runsta ~= CTEvent.waitsForReply, "the meal's event ends after the reconnect")
  end)
  expect(change.stock == -1 and change.coins == price,
    "the meal is paid once: portions and coins change by " .. change.stock .. ", " .. change.coins)
  agree()
end
expectBooks(booked(comeIn), "the next meal", price, praise, 3, -1)
