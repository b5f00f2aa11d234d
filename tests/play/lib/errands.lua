-- Steps on the screens of take-out and exploration.
local steps, lists = require("steps"), require("lists")
local errands = {}

-- Chooses the first girl in the dialog whom `suits` accepts.
function errands.pick(suits)
  waitFor(function() return StaffListGiven.getInstance() and StaffListGiven.getInstance():isReadyFlag() end)
  local girl
  local cell = steps.row(StaffListGiven.getInstance().grid, function(entry)
    girl = entry.bean
    return girl and suits(girl)
  end)
  if not cell then error("no girl in the dialog suits") end
  steps.tapNode(cell)
  wait(0.4)
  return girl
end

function errands.closeReward()
  waitFor("Reward")
  wait(1)
  back()
  waitFor(function() return not find("Reward") end)
  -- Sometimes help makes a painting drop, whose card opens after the reward.
  if find("ArtShow") then tap("ArtShow/Close") end
end

-- ---- take-out

function errands.openOrders()
  tap("Normal/order")
  waitFor(function() return TakeOutInteface.getInstance() and TakeOutInteface.getInstance():isReadyFlag() end)
  wait(0.5)
  return TakeOutInteface.getInstance()
end

function errands.chooseOrder(place)
  local screen = TakeOutInteface.getInstance()
  wait(0.6)  -- a reply may rebuild the list just after it has opened
  steps.tapNode(screen.siteItemGrid:getTransList()[place].node)
  return screen.curBean
end

-- Chooses the first order that isn't being delivered, and gives the player all that it needs.
function errands.chooseOpenOrder()
  local order
  for row = 1, 4 do
    order = errands.chooseOrder(row)
    if order:isOrdertaking() then break end
  end
  for _, item in ipairs(order.items) do errands.setStock(item, item.sum) end
end

function errands.itemRow(place) return TakeOutInteface.getInstance().menuGrid:getTransList()[place].node end

-- Gives the player exactly this number of an order's item, on both sides.
function errands.setStock(item, count)
  steps.onBothSides(function(data)
    local store = data.storageBlock
    if item.type == Statics.TYPE_DISH_MATERIAL then
      store:getMaterial(item.id).sum = count
      return
    end
    for _, stack in ipairs(store.container) do
      if stack.id == item.id then stack.sum = 0 end
    end
    if not store:getStorageDish(item.id) then
      local dish = StorageDish()
      dish.id, dish.sum = item.id, 1
      store:addStorageDish(dish)
    end
    store:getStorageDish(item.id).sum = count
  end)
end

-- ---- exploration

-- Lets the player explore the first three areas.
function errands.unlockAreas(data)
  for id = 0, 1 do
    local known = ExploreMap()
    known.mapId, known.mapExp = id, 20000
    if not lists.first(data.exploreMapExp, function(one) return one.mapId == id end) then data.exploreMapExp:add(known) end
  end
end

-- Returns the exploration in this area, or nil.
function errands.runAt(area)
  for _, run in ipairs(UserBean.own().gameData.exploreSequenceList) do
    if run.placeId == area then return run end
  end
end

function errands.openAreas()
  tap("Normal/publicity")
  waitFor("Publicity/Zone")
  wait(0.5)
end

function errands.openArea(id)
  tap("Zone/ZoneItem" .. id .. "/BG")
  waitFor("PublicityReady")
  wait(0.5)
  return PublicityReadyInteface.getInstance()
end

-- Opens an area from anywhere. If an exploration has ended there, this takes what was found.
function errands.showArea(id)
  UIHelp.showPublicity()
  wait(0.6)
  tap("Zone/ZoneItem" .. id .. "/BG")
  wait(0.6)
  return PublicityReadyInteface.getInstance()
end

-- Sends a girl to a free area. `pick` chooses her in the open list. Questions are left to the caller.
function errands.explore(area, pick)
  local dialog = errands.showArea(area)
  tap("StaffItems/Item0")
  pick()
  steps.tapNode(dialog.but_Go.node)
end

return errands
