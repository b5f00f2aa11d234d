-- options: --player settled
-- Buys furniture for the room and for blueprints, changes the cart, sells spare pieces and enlarges the room.
local expert, steps, hesitation = require("expert"), require("steps"), require("hesitation")
local arranging, fingers, lists, shops = require("arranging"), require("fingers"), require("lists"), require("shops")
local any = expert.any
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
      and (one.type ~= Statics.TYPE_F_OUTWALL or #owned == 0)
  end
  local kind = any(KINDS, function(one) return lists.first(GameData.getFurnitureDefList(one), suits) end)
  return any(GameData.getFurnitureDefList(kind), suits)
end

-- Presses some buttons in the cart.
local function changeCart()
  for _, button in ipairs { "Del", "botBarOper/reduceBut", "botBarOper/addBut" } do
    local cards = ShopCartInteface.getInstance().goodGrid:getTransList()
    if math.random(4) == 1 and #cards > 0 then
      tapOn(any(cards).node:child(button))
      expert.answerIfAsked()
    end
  end
end

local function payCart(currency)
  waitFor("ShopCart/botBar")
  wait(0.6)
  if not expert.isRehearsing() then changeCart() end
  hesitation.hesitate()
  local price = tonumber(textOf(currency == Statics.TYPE_COINS and "botBar/coinBar/Label" or "botBar/diamondBar/Label"))
  tap(find("botBar/Buy") and "botBar/Buy" or "botBar/Confirm")
  return price
end

-- Puts the piece in the hand down or away. After that, another one of the same design is in the hand.
local function place()
  local button = expert.isRehearsing() and "gou" or any { "gou", "gou", "del" }
  for _, press in ipairs { button, "del" } do
    if not arranging.inHand() then return end
    fingers.lookAt(fingers.on(MapLayer.own().jjconfignode.node))
    arranging.press(press)
  end
end

local function furnish(currency)
  return function()
    local designs = { design(currency), design(currency) }
    expert.pay(expert.currency(currency), function()
      for _, one in ipairs(designs) do
        UIHelp.showShop():buyGoods(one.type, one.Id)
        waitFor("Bottom/FixUp")
        wait(1)
        place()
      end
      tap("FixUp/" .. (expert.isRehearsing() and "back" or any { "back", "ShopCar" }))
      expert.answerIfAsked()
      return payCart(currency)
    end)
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

steps.keepGuestsAway()  -- their money would be counted with the prices
if not require("cat").isHosted then
  for _, size in ipairs(Expand_Restaurant.datas) do size.UnlockGPLimit = 0 end
end
table.insert(expert.sameFields, "restaurant")

expert.play(function() end, {
  { "furnishes the room for coins", furnish(Statics.TYPE_COINS) },
  { "furnishes the room for crystals", furnish(Statics.TYPE_CRYSTALS) },
  { "buys for a blueprint for coins", buyForBlueprint(Statics.TYPE_COINS) },
  { "buys for a blueprint for crystals", buyForBlueprint(Statics.TYPE_CRYSTALS) },
  { "sells a spare piece", sell },
  { "enlarges the room", enlargeRoom },
  { "comes back later", hesitation.letTimePass },
})
