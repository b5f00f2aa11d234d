-- options: --player settled
-- Rearranges both floors while guests eat, girls cook and dishes are for sale: moves, turns, buys, stores and sells
-- pieces, enlarges the house, saves blueprints and furnishes by them.
local expert, arranging, blueprints = require("expert"), require("arranging"), require("blueprints")
local monkey, fingers, lists, visits = require("monkey"), require("fingers"), require("lists"), require("visits")
local any, answerIfAsked = expert.any, expert.answerIfAsked

local function map() return MapLayer.own() end
local function record() return UserBean.own().gameData end
local function need(condition) any({ condition or false }, function(one) return one end) end
local function atHome(act) return function() need(not map().configflag) act() end end
local function several(act)
  return function()
    for _ = 1, math.random(4) do act() end
  end
end
local function isStored(piece) return piece.useType == StorageFurniture.NOT_IN_USE end

-- Begins, or goes on, on either floor.
local function begin()
  if not map().configflag then arranging.begin() end
  if math.random(3) > 1 then return end
  tap("Right/loft")
  wait(0.8)
end

-- ---- the piece in the player's hand

local function take()
  begin()
  need(arranging.takeAny())
end

local function pressButton()
  arranging.press(any({ "gou", "gou", "del", "fx", "next", "all" }, function(button)
    return arranging.inHand() and reach("vjjconfignode/buttons/" .. button)
  end))
  answerIfAsked()
end

local function move()
  if not arranging.inHand() then take() end
  local piece = arranging.inHand()
  fingers.lookAt(fingers.on(piece.node))
  arranging.dragTo(piece.cellx + math.random(-3, 3), piece.celly + math.random(-3, 3))
  pressButton()
end

local TYPES = {
  Statics.TYPE_TABLE, Statics.TYPE_CHAIR, Statics.TYPE_KITCHEN, Statics.TYPE_CONTAINER, Statics.TYPE_DECO,
  Statics.TYPE_WALLDECO, Statics.TYPE_FLOOR, Statics.TYPE_WALL, Statics.TYPE_VENDING, Statics.TYPE_F_SECONDFLOOR,
  Statics.TYPE_F_OUTWALL, Statics.TYPE_F_RAIL, Statics.TYPE_F_CARPET,
}

-- Only buys early designs, of which the player is likely to have some already.
local function buy()
  local type = any(TYPES)
  local design = any(GameData.getFurnitureDefList(type), function(one) return one.salesType and one.UnlockLv <= 6 end)
  UIHelp.showShop():buyGoods(type, design.Id)
end

local function putUp()
  local piece = any(record().storageFurnitureList, isStored)
  UIHelp.showStore()
  StoreInteface.getInstance():buyGoods(piece.type, piece.id)
end

-- ---- the whole room

local function press(button)
  begin()
  tap("FixUp/" .. button)
  answerIfAsked()
end

local function payIfAsked()
  local button = lists.first({ "ShopCart/botBar/Buy", "ShopCart/botBar/Confirm" }, reach)
  if button then tap(button) end
end

local function changeCart()
  need(map().configflag)
  tap("FixUp/ShopCar")
  wait(0.6)
  if find("ShopCart/ShopCartItem") then
    monkey.tapOneOf(function(target) return target.path:find("ShopCartItem") end)
  end
  answerIfAsked()
  if math.random(2) == 1 then payIfAsked() end
end

local function leave()
  need(map().configflag)
  if math.random(4) == 1 then back() else tap("FixUp/back") end
  answerIfAsked()
  payIfAsked()
  wait(1)
  if not map().configflag then arranging.checkRoom() end
end

local function enlarge()
  local size = arranging.nextSize()
  need(size and record():getRestaurantLevel() >= size.UnlockLv and record():getGpLimit() >= size.UnlockGPLimit)
  NetSender.sendBuyExpand(size, nil)
end

-- ---- in the open restaurant

local function sell()
  local piece = any(record().storageFurnitureList, isStored)
  local design = GameData.getFurnitureDef(piece.type, piece.id)
  need(design:isBoughtBack())
  UIHelp.showStoreSellDialog(UserBean.own():getFurnitureSet(piece.type, piece.id), design, nil)
  tap("StoreSellDialog/Confirm")
end

local function cook()
  local stove = any(map():getChuFangList(), function(one) return one.chufangdechushi and not one.nowevent end)
  map():zuocai(stove, UserBean.own():getDish(25))
end

local function changeJob()
  expert.giveJob(any(UserBean.own():getStaffList()), any({ "Job_Cook0", "Job_Server1", "Job_Rest3" }))
end

-- After a visit, the restaurant is built anew from the player's record.
local function spendTime()
  if math.random(3) > 1 then return wait(15) end
  visits.go(expert.otherPlayer())
  visits.goHome()
  arranging.checkRoom()
end

-- ---- blueprints

local function own() return record().blueprintBlock end

local function saveBlueprint()
  need(#own().mineIdList < BlueprintLimitDef.getLimitCount(own().level))
  begin()
  tap("FixUp/BluePrint")
  wait(1.5)
  need(find("BluePrintDetailsDialog"))  -- it doesn't open while the piece in the hand can't be put down
  tap("BluePrintDetailsDialog/" .. any({ "Upload", "Upload", "Cancel" }))
  answerIfAsked()
end

local function fits(blueprint)
  local own = Layouts.blankOf(record(), blueprint.type == PomBlueprint.BLUEPRINT_TYPE_STAFFROOM)
  return blueprint.area_x == own.area_x and blueprint.area_y == own.area_y
end

-- Fetches a blueprint that the player has saved, or a public one.
local function fetchBlueprint()
  local found
  if math.random(2) == 1 and #own().mineIdList > 0 then
    PomBluePrintManager.getInstance():getMineBluePrint(any(own().mineIdList), function(one) found = { one } end)
  else
    NetSender.send_BluePrint_Pull(math.random(0, 1), math.random(0, 1), math.random(3), function(page) found = page end)
  end
  waitFor(function() return found end, 10)
  return any(found, fits)
end

local function furnish()
  UIHelp.showBluePrintDetailsDialog(fetchBlueprint(), BluePrintDetailsDialog.TYPE_SEE, nil)
  wait(0.8)
  tap("Bottom/button")
  answerIfAsked()
  if not find("ShopCart") then return end
  payIfAsked()
  waitFor(function() return not find("ShopCart") end)
  tap("Bottom/button")
  answerIfAsked()
end

local function touchBlueprints()
  blueprints.open()
  blueprints.showTab(any({ 0, 2, 2, 2, 3 }))
  monkey.tapOneOf(function(target) return target.path:find("ScrollView_") end)
  answerIfAsked()
end

local function unlockSlot()
  local place, prices = BlueprintLimitDef.getLimitCount(own().level), BlueprintLimitDef.getLimitBean(own().level + 1)
  need(prices and #prices.beans > 0 and prices.beans[1].type == Statics.TYPE_COINS)
  expert.pay(expert.coins, function()
    blueprints.open()
    blueprints.showTab(2)
    if place >= 6 then blueprints.turn("Right") end
    tap(blueprints.card(place % 6))
    wait(0.6)
    local price = tonumber(textOf("BlueUnlockDialog/textbg"):match("x(%d+)"))
    tap("BlueUnlockDialog/Coins")
    wait(0.6)
    return price
  end)
end

expert.neverRefuse(X10911Request)  -- what is on the stoves, after some were put away
table.insert(expert.sameFields, "blueprintBlock")

expert.play(function(data)
  for _, size in ipairs(Expand_Restaurant.datas) do size.UnlockGPLimit = 0 end
  for _, girl in ipairs(data.staffList) do girl.freeCook = 300 end
end, {
  { "unlocks a slot for a blueprint", atHome(unlockSlot) },
  { "furnishes a floor by a blueprint", atHome(furnish) },
  { "looks at blueprints", atHome(touchBlueprints) },
  { "cooks", atHome(cook) },
  { "gives a girl another job", atHome(changeJob) },
  { "sells pieces", atHome(sell) },
  { "watches or visits somebody", atHome(spendTime) },
  { "takes a piece", take },
  { "moves pieces", several(move) },
  { "presses a button of the piece in the hand", pressButton },
  { "buys pieces", several(buy) },
  { "puts pieces up", several(putUp) },
  { "changes the view or clears a floor", function() press(any({ "Mode", "Mode", "Mode", "AllClear" })) end },
  { "changes the cart", changeCart },
  { "leaves", leave },
  { "enlarges the house", enlarge },
  { "saves a blueprint", saveBlueprint },
}, function() return map() and map().configflag end)
