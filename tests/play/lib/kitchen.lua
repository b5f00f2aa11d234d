-- Steps at the stoves.
local steps, fingers = require("steps"), require("fingers")
local kitchen = { CAKE = 0, FLOUR = 0, STRAWBERRY = 5, HOURGLASS = 47 }

function kitchen.stove(place) return MapLayer.getInstance():getChuFangList()[place or 1] end
function kitchen.step(stove) return stove.nowevent and stove.nowevent.runsta or -1 end
function kitchen.waitForStep(stove, step, seconds)
  waitFor(function() return kitchen.step(stove) == step end, seconds or 10)
end
function kitchen.portions(dishId) return NetSender.fill_OrderMenu(Statics.TYPE_STORAGE_DISH, dishId) end

-- Returns the card of a dish, after turning to its tab and scrolling to it.
function kitchen.card(dishId)
  local screen = MenuTakeInteface.getInstance()
  tap("TopTable/item" .. MenuDef.datas[dishId + 1].FoodType - 1)
  return steps.row(screen.nowShowGrid, function(entry) return entry.dishBean:getDishId() == dishId end):get(MenuTakeItem)
end

function kitchen.tapCard(dishId, part)
  local card = kitchen.card(dishId)
  steps.tapNode(part and card[part] or card.node)
end

function kitchen.choose(place) steps.tapNode(MenuTakeInteface.getInstance().menuViewer.grid:getTransList()[place].node) end
function kitchen.press(button) steps.tapNode(TakeTempeDialog.getInstance()[button].node) end

-- Taps the bubble above a stove.
function kitchen.tapStove(stove)
  waitFor(function() return stove.paovisible end, 20)
  wait(0.5)
  fingers.tap(stove.paopaintnode.node)
end

-- Waits until the open dialog has counted the portions, and collects them; returns their number.
function kitchen.collect(stove)
  waitFor("TakeTempeDialog/Item/Progress")
  waitFor(function() return not TakeTempeDialog.getInstance().isCollectMenuing end, 15)
  wait(0.2)
  local portions = tonumber(textOf("TakeTempeDialog/Item/Progress/Count"):match("^%d+"))
  kitchen.press("but_Contrim")
  kitchen.waitForStep(stove, -1)
  return portions
end

return kitchen
