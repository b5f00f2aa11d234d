-- options: --player settled
-- Buys furniture for the room and for blueprints, often in several tries: meanwhile the player changes the cart or the
-- room, offers end, and purchases are refused. Also sells spare pieces and enlarges the room.
local expert, steps, hesitation = require("expert"), require("steps"), require("hesitation")
local arranging, fingers, lists, shops = require("arranging"), require("fingers"), require("lists"), require("shops")
local monkey = require("monkey")
local any, need = expert.any, expert.need
local KINDS = {
  Statics.TYPE_TABLE, Statics.TYPE_CHAIR, Statics.TYPE_FLOOR, Statics.TYPE_WALL, Statics.TYPE_DECO,
  Statics.TYPE_WALLDECO, Statics.TYPE_F_OUTWALL, Statics.TYPE_F_RAIL, Statics.TYPE_F_CARPET,
}

local function record() return UserBean.own().gameData end
local function isSpare(piece) return piece.useType == StorageFurniture.NOT_IN_USE end

-- Returns a design for sale that the player has no spare piece of, because that would be used before a new one.
local function design(currency)
  local function suits(one)
    local owned = record():getStorageFurnitureList(one.type, one.Id)
    return one.CurrencyType == currency and one.salesType and one:isShow()
      and one.UnlockLv <= UserBean.own():getRestaurantLevel() and not lists.first(owned, isSpare)
      and (#owned == 0 or one.type ~= Statics.TYPE_F_OUTWALL)
  end
  local kind = any(KINDS, function(one) return lists.first(GameData.getFurnitureDefList(one), suits) end)
  return any(GameData.getFurnitureDefList(kind), suits)
end

-- ---- in the room

local function press(button)
  if not arranging.inHand() then return end
  fingers.lookAt(fingers.on(MapLayer.own().jjconfignode.node))
  arranging.press(button)
end

-- Puts up several new pieces. After each of them the next one is in the hand; the last of these is put away.
local function putUp(one, count)
  UIHelp.showShop():buyGoods(one.type, one.Id)
  waitFor("Bottom/FixUp")
  wait(1)
  for _ = 1, count do press("gou") end
  press("del")
end

-- ---- while the cart is open

local function cart() return ShopCartInteface.getInstance() end

local function pressButtons()
  for _, button in ipairs { "Del", "botBarOper/reduceBut", "botBarOper/reduceBut", "botBarOper/addBut" } do
    local cards = cart().goodGrid:getTransList()
    if math.random(3) == 1 and #cards > 0 then
      tapOn(any(cards).node:child(button))
      expert.answerIfAsked()
    end
  end
end

-- Goes back to the room, and opens the cart again.
local function changeRoom()
  if not cart().isUpdateFurniture then return pressButtons() end
  tap("ShopCart/CloseButton")
  wait(0.6)
  for _ = 1, math.random(2) do
    if math.random(2) == 1 then
      putUp(design(any { Statics.TYPE_COINS, Statics.TYPE_CRYSTALS }), 1)
    else
      arranging.takeAny()
      press(any { "fx", "del" })
      press("gou")
    end
  end
  tap("FixUp/" .. any { "back", "ShopCar" })
  expert.answerIfAsked()
end

local function refuseNext()
  server.refuseNext(any { BuyFurnitureRequest, UpdateFurnituresRequest }, any { 1006, 1007 })
end

-- The next level gives money, and opens further designs.
local function reachLevel()
  steps.addLevelOnServer()
  NetSender.sendCommonInfo()
end

-- Ends or begins the sale of a design in the cart.
local function changeOffer()
  local one = any(cart().listFurnBean)
  one.salesType = not one.salesType
end

local meanwhile = { pressButtons, pressButtons, changeRoom, changeRoom, hesitation.letTimePass }
if not monkey.isHosted then table.move({ refuseNext, reachLevel, changeOffer }, 1, 3, 6, meanwhile) end

-- Closes whatever has opened over the cart. Returns the button that pays; nil if the cart has closed.
local function payButton()
  for _ = 1, 10 do
    wait(0.6)
    local button = reach("botBar/Buy") and "botBar/Buy" or reach("botBar/Confirm") and "botBar/Confirm"
    if button or not find("ShopCart") then return button end
    UIHelp.dismissTopDialog()
  end
end

-- Buys the goods, often in several tries. If the reply is slow, the player closes the busy sign and goes on.
local function payCart(currency)
  need(pcall(waitFor, "ShopCart/botBar", 2))  -- it stays closed if no piece has found a place
  wait(0.6)
  local price = tonumber(textOf(currency == Statics.TYPE_COINS and "botBar/coinBar/Label" or "botBar/diamondBar/Label"))
  if expert.isRehearsing() then
    tap(payButton())
    return price
  end
  for _ = 1, 5 do
    if not payButton() then break end
    any(meanwhile)()
    local button = payButton()
    if not button then break end
    if not monkey.isHosted then server.delay(any { 0, 0, 4, 12 }) end
    tap(button)
    wait(any { 0, 1, 3 })
  end
  if not monkey.isHosted then server.delay(0) end
end

local function furnish(currency)
  return function()
    local designs = { design(currency), design(currency) }
    expert.pay(expert.currency(currency), function()
      for _, one in ipairs(designs) do putUp(one, expert.isRehearsing() and 1 or math.random(3)) end
      tap("FixUp/" .. (expert.isRehearsing() and "back" or any { "back", "ShopCar" }))
      expert.answerIfAsked()
      return payCart(currency)
    end)
    wait(1)
    if not MapLayer.own().configflag then arranging.checkRoom() end
  end
end

local function buyForBlueprint(currency)
  return function()
    local wanted = design(currency)
    local count = wanted.type == Statics.TYPE_F_OUTWALL and 1 or math.random(3)  -- a house has one front
    expert.pay(expert.currency(currency), function()
      Shops.showCart({ wanted }, { count }, false)
      return payCart(currency)
    end)
  end
end

local function enlargeRoom()
  local size = any(shops.list(5, 0):getDataList(), function(one)
    return not one.islastUnlock and one.bean.UnlockLv <= UserBean.own():getRestaurantLevel()
      and one.bean.UnlockGPLimit <= UserBean.own():getGpLimit()
  end).bean
  expert.pay(expert.currency(size.PriceType), function()
    local card = steps.row(shops.list(5, 0), function(one) return one.bean == size end)
    steps.tapNode(card:get(Shop_Item_Expand).button_Buy.node)
    return size.Price
  end)
end

local function sell()
  local piece = any(record().storageFurnitureList, function(one)
    return isSpare(one) and GameData.getFurnitureDef(one.type, one.id):isBoughtBack()
  end)
  NetSender.sendSellFurniture({ piece.uid }, nil)
end

-- Money from guests and skills would be counted with the prices.
steps.keepGuestsAway()
function People:havenewskillcanuse() return false end

if not monkey.isHosted then
  for _, size in ipairs(Expand_Restaurant.datas) do size.UnlockGPLimit = 0 end
end
table.insert(expert.sameFields, "restaurant")

-- In the room, exactly the unpaid pieces are paid.
function NetSender.sendBuyFurniture(designs, counts, ...)
  for place, one in ipairs(cart().isUpdateFurniture and designs or {}) do
    local pieces = lists.where(record():getStorageFurnitureList(one.type, one.Id), function(piece) return piece.uid < 0 end)
    expect(#pieces == counts[place] or one.type == Statics.TYPE_F_OUTWALL,
      ("the cart sells %d pieces %d_%d, but %d stand unpaid in the room"):format(counts[place], one.type, one.Id, #pieces))
  end
  return NetSender.original.sendBuyFurniture(designs, counts, ...)
end

expert.play(function() end, {
  { "furnishes the room for coins", furnish(Statics.TYPE_COINS) },
  { "furnishes the room for crystals", furnish(Statics.TYPE_CRYSTALS) },
  { "buys for a blueprint for coins", buyForBlueprint(Statics.TYPE_COINS) },
  { "buys for a blueprint for crystals", buyForBlueprint(Statics.TYPE_CRYSTALS) },
  { "sells a spare piece", sell },
  { "enlarges the room", enlargeRoom },
  { "comes back later", hesitation.letTimePass },
})
