-- options: --player settled
-- Goes out with two girls, dresses them, furnishes their rooms and collects the hearts there.
local expert, steps, inRoom, monkey = require("expert"), require("steps"), require("room"), require("monkey")
local any, answerIfAsked = expert.any, expert.answerIfAsked
local MENU, FACTS, CARE, WARDROBE, CLOTHES, TOWN, FURNITURE = 0, 1, 2, 3, 4, 5, 6

local function girl()
  return any(UserBean.own():getStaffList(), function(one) return one:getId() == 1 or one:getId() == 2 end)
end

local function touchRoom()
  inRoom.enter(girl(), any { MENU, FACTS, CARE, WARDROBE, CLOTHES, TOWN, FURNITURE })
  for _ = 1, 5 do
    monkey.tapOneOf(function() return true end)
    wait(0.5)
  end
end

local function collectHearts()
  inRoom.enter(girl(), MENU)
  tap("wumenunode/Heart")
end

-- Buys something for a girl with this currency. `choose` returns what is for sale to her, and `fill` puts it into her
-- basket. The label shows the sum for all that is in there.
local function buy(currency, choose, fill, label, button)
  return function()
    local buyer = girl()
    local wanted = choose(buyer)
    expert.pay(currency, function()
      fill(buyer, wanted)
      wait(0.6)
      local price = tonumber(textOf(label))
      tap(button)
      return price
    end)
  end
end

-- ---- clothes

local SHOPS = { C_DressDef, C_HeadwearDef, C_FacewearDef }  -- one for each tab

local function buyClothes(currency, type, label)
  local tab
  return buy(currency, function(buyer)
    tab = math.random(3)
    return any(SHOPS[tab].datas, function(row)
      return row.CurrencyType == type and row:isShow() and row:isFor(buyer:getId())
        and not UserBean.own():getCostume(row.type, row.Id, buyer:getId())
    end)
  end, function(buyer, costume)
    inRoom.enter(buyer, CLOTHES)
    tap("wushopnode/Right/Tab" .. tab - 1)
    StaffRoom.tryOnInShop(costume)
    tap("wushopnode/Right/Save")
  end, label, "Basket/Buy")
end

local function dress()
  inRoom.enter(girl(), WARDROBE)
  tap("wuyinode/Right/Tab" .. math.random(0, 2))
  local cards = WuYiNode.getInstance().storeGrid.itemList
  if #cards == 0 or math.random(4) == 1 then return tap("wuyinode/Right/Undress") end
  inRoom.tapOn(any(cards).node)
end

local function hideClothes()
  inRoom.enter(girl(), CLOTHES)
  tap("wushopnode/Left/" .. any { "ShowDress", "ShowHat", "ShowFace" })
end

-- ---- furniture

local function buyFurniture(currency, type, label)
  return buy(currency, function(buyer)
    return any(C_RoomDef.datas, function(row)
      return row.CurrencyType == type and not UserBean.own():getRoomItem(row.Id, buyer:getId())
    end)
  end, function(buyer, piece)
    inRoom.enter(buyer, FURNITURE)
    WuRoomShopNode.getInstance():startbuy(piece, false)
    tap("wuroomshopnode/Right/Decorate")
  end, label, "Purchase/Buy")
end

local function furnish()
  inRoom.enter(girl(), FURNITURE)
  tap("wuroomshopnode/Left/Other")
  local cards = WuRoomNode.getInstance().shopGrid.itemList
  if #cards == 0 or math.random(4) == 1 then return tap("wuroomnode/Left/Clear") end
  inRoom.tapOn(any(cards).node)
end

-- ---- dates

-- Taps on through the scenes. Sometimes they bring a keepsake, or a trader who offers a costume.
local function enjoy(page)
  for _ = 1, 200 do
    if not alive(page) or not page.isOut then return end
    local button = any({ "Reward/But_Big237", any { "Stall/Buy", "Stall/Leave" }, "" }, function(one) return one == "" or reach(one) end)
    if button == "" then tapAt(0, 0) else tap(button) end
    answerIfAsked()
  end
  error("the date doesn't end")
end

local function goOut()
  local page = inRoom.enter(girl(), TOWN).wujuqingnode
  inRoom.tapOn(any(page.gjbutgobjarray, function(spot) return not spot:child("dhbut/suo"):active() end))
  wait(0.5)
  tap("Card/Go")
  answerIfAsked()
  wait(2)
  enjoy(page)
end

expert.play(function(record)
  expert.item(Statics.TYPE_CONSUMABLE, Staff_ShoppingDef.DATE_GUIDE).set(record, 20)
  for _, one in ipairs(record.staffList) do one.favorability = math.max(one.favorability, 240) end
end, {
  { "touches things in a room", touchRoom },
  { "collects hearts", collectHearts },
  { "buys clothes for crystals", buyClothes(expert.crystals, Statics.TYPE_CRYSTALS, "Basket/Crystals") },
  { "buys clothes for coins", buyClothes(expert.coins, Statics.TYPE_COINS, "Basket/Coins") },
  { "dresses a girl", dress },
  { "hides what a girl wears", hideClothes },
  { "buys furniture for crystals", buyFurniture(expert.crystals, Statics.TYPE_CRYSTALS, "Purchase/Crystals") },
  { "buys furniture for coins", buyFurniture(expert.coins, Statics.TYPE_COINS, "Purchase/Coins") },
  { "places furniture", furnish },
  { "goes out with a girl", goOut },
})
