-- Another player at the market, who lists, buys and takes back at any time. What the two players have is counted
-- together: whatever they do, they lose nothing but the tax.
local expert, stock, lists = require("expert"), require("stock"), require("lists")
local any = expert.any
local rival = { id = nil, PASSWORD = "1234" }
local PLACES, SLOTS = 5, 2

-- There are few goods, so that lots and orders often match. `tab` is that of the pickers, and `price` the usual one.
rival.GOODS = {
  { type = Statics.TYPE_STORAGE_DISH, id = 0, tab = 0, name = "草莓蛋糕", price = 18 },
  { type = Statics.TYPE_DISH_MATERIAL, id = 4, tab = 5, name = "黄油", price = 30 },
  { type = Statics.TYPE_BUILDMATERIAL, id = stock.BRICKS, tab = 6, name = "砖块", price = 400 },
}
local favourite = rival.GOODS[1]

function rival.someGoods() return math.random(3) > 1 and favourite or any(rival.GOODS) end

local function me() return UserBean.own():getUserId() end
local function lotsOf(who) return expert.askAs(who, X11002Request).marketItems end
local function ordersOf(who) return expert.askAs(who, X11011Request).buyList end

-- ---- what the two have together

local balance  -- the last count, by type and id; nil if there is none to compare with
local turnover, counted = 0, {}  -- coins for lots that were sold since then; the ids of all sold lots that it has seen

local function count()
  local sum = {}
  local function add(type, id, number) sum[type .. " " .. id] = (sum[type .. " " .. id] or 0) + number end
  for _, who in ipairs { me(), rival.id } do
    for _, lot in ipairs(lotsOf(who)) do
      local coins = lot.marketPrice * lot.sum
      if lot.isSold then add(Statics.TYPE_COINS, 0, coins) else add(lot.type, lot.id, lot.sum) end
      if lot.isSold and not counted[lot.bean_id] then turnover, counted[lot.bean_id] = turnover + coins, true end
    end
    for _, order in ipairs(ordersOf(who)) do
      add(order.itemType, order.itemId, order.purchasingSum)
      add(Statics.TYPE_COINS, 0, order.purchasingBalance)
    end
    for _, mail in ipairs(expert.askAs(who, AllMailRequest).mails) do  -- has what didn't fit into the store
      local isFull = mail.type == Mail.TYPE_REWARD_OVERFLOW and mail.status < Mail.STATUS_REWARD_OBTAINED
      for _, one in ipairs(isFull and mail.attachment.reward or {}) do
        add(one.type, one.id, one.type == Statics.TYPE_STORAGE_DISH and one:getDishCount() or one.finalSum)
      end
    end
    local data = server.dataOf(who)
    add(Statics.TYPE_COINS, 0, data.userData.coinsPro)
    for level = 1, data.marketBlock.level - 1 do add(Statics.TYPE_COINS, 0, MarketLvDef.datas[level].Price) end
    for _, goods in ipairs(rival.GOODS) do add(goods.type, goods.id, stock.count(data, goods.type, goods.id)) end
  end
  return sum
end

local isPlaying = false  -- not while prices are tried, which changes the player's money

function rival.startCounting()
  balance = isPlaying and count() or nil
  turnover = 0
end

function rival.compare()
  local before = balance
  if not before then return end
  balance = count()
  for _, goods in ipairs(rival.GOODS) do
    local kind = goods.type .. " " .. goods.id
    expect(balance[kind] == before[kind],
      ("the two players had %d %s together, and now %d"):format(before[kind], goods.name, balance[kind]))
  end
  local coins = Statics.TYPE_COINS .. " 0"
  local lost = before[coins] - balance[coins]
  -- The player can gain coins, as a new day brings income that has nothing to do with the market.
  expect(lost <= turnover * 0.05, ("%d coins are lost by sales for %d"):format(lost, turnover))
  turnover = 0
end

-- The game must know all that has become of the player's lots and orders.
local function expectKnown()
  local function describe(lots, orders)
    local lines = {}
    for _, lot in ipairs(lots) do table.insert(lines, "lot " .. lot.bean_id .. (lot.isSold and ", sold" or "")) end
    for _, one in ipairs(orders) do table.insert(lines, "order " .. one.id .. " with " .. one.purchasingSum) end
    table.sort(lines)
    return table.concat(lines, "; ")
  end
  local data = UserBean.own().gameData
  local known, actual = describe(data.goods, data.buyList), describe(lotsOf(me()), ordersOf(me()))
  expect(known == actual, ("the game knows of %s, but the server has %s"):format(known, actual))
end

-- ---- what the rival does

-- Returns an index below `count` that none of these lots or orders has in this field.
local function free(count, taken, field)
  local index = math.random(0, count - 1)
  return any({ index }, function() return not lists.first(taken, function(one) return one[field] == index end) end)
end
local function isCounted(lot) return counted[lot.bean_id] end
local function isForSale(lot) return not lot.isSold end

-- Each returns a request and its fields.
local deeds = {
  function()
    local goods = rival.someGoods()
    return X11001Request, {
      type = goods.type, itemId = goods.id, sum = any({ 5, 10 }),
      marketIndex = free(PLACES, lotsOf(rival.id), "marketIndex"),
      marketPrice = any({ goods.price, math.ceil(goods.price * 0.75) }), passwd = any({ "", "", rival.PASSWORD }),
      friendLock = math.random(5) == 1,
    }
  end,
  function()
    local lot = any(lotsOf(me()), isForSale)
    return X11006Request, { targetUserId = me(), marketItemId = lot.bean_id, passwd = lot.passwd }
  end,
  function() return X11007Request, { marketItemId = any(lotsOf(rival.id), isCounted).bean_id } end,
  function() return X11008Request, { marketItemId = any(lotsOf(rival.id), isForSale).bean_id } end,
  function()
    local goods = rival.someGoods()
    return X11010Request, {
      itemType = goods.type, itemId = goods.id, itemSum = any({ 10, 20 }), purchasingPrice = goods.price,
      buyIndex = free(SLOTS, ordersOf(rival.id), "buyIndex"),
    }
  end,
  function() return X11012Request, { id = any(ordersOf(rival.id)).id } end,
}

-- Lets the rival do something or nothing.
function rival.act()
  if not balance or math.random(3) == 1 then return end
  local isPossible, class, fields = pcall(any(deeds))
  if not isPossible then return end
  print("expert: the rival sends " .. tostring(class) .. ": " .. expert.askAs(rival.id, class, fields).code)
  rival.compare()
end

-- ---- rounds

-- Neighbours would buy lots and fill orders, and the two would lose or gain by that.
local function keepNeighboursOut()
  function NetSender.sendMarket_BuyGoods(seller, ...)
    if seller == rival.id then NetSender.original.sendMarket_BuyGoods(seller, ...) end
  end
  function GlobalDef.onLoaded()
    local values = { SERVER_NEIGHBOURS_PAY_VALUE = "0", SERVER_NEIGHBOURS_SUPPLY_VALUE = "1000" }
    for _, row in ipairs(GlobalDef.datas) do row.Value = values[row.Key] or row.Value end
    GlobalDef.original.onLoaded()
  end
  GlobalDef.onLoaded()
end

-- The first call only prepares the players. The rival acts from the second one on, when prices have been tried.
function rival.beginRound()
  favourite = any(rival.GOODS)
  if rival.id then
    if isPlaying then expectKnown() end
    isPlaying = true
    return
  end
  if isBeforeMeeting then return end  -- the other player's own game follows
  rival.id = server.preparePlayer(UserBean.own():getVipLevel() > 6 and "settled" or "rich")
  keepNeighboursOut()
  expert.neverRefuse(X11002Request, X11011Request)
end

return rival
